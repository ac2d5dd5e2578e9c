import { AttkBtnUI } from "../../ui/item/AttkBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";
import { showWithShine } from "../hud/buttons/showWithShine.ts";

/** How large it is while a blow would land. */
const SWOLLEN = 1.2;

/** Strike. */
export class AttkBtn extends coolDownButton(AttkBtnUI, { pie: { x: 89, y: 89, radius: 100 }, alwaysRests: true }) {
  lastState = false;

  override showBtn(show: boolean): void {
    showWithShine(this, show);
  }

  swell(wouldLand: boolean): void {
    this.btn.scaleX = this.btn.scaleY = wouldLand ? SWOLLEN : 1;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/AttkBtn": AttkBtn;
  }
}
