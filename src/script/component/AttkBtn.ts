import { AttkBtnUI } from "../../ui/item/AttkBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";
import { showWithShine } from "../hud/buttons/showWithShine.ts";

/** Attack button. */
export class AttkBtn extends coolDownButton(AttkBtnUI, { pie: { x: 89, y: 89, radius: 100 }, alwaysRests: true }) {
  lastState = false;

  override showBtn(show: boolean): void {
    showWithShine(this, show);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/AttkBtn": AttkBtn;
  }
}
