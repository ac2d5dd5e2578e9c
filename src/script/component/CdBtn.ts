import { CdBtnUI } from "../../ui/item/CdBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";
import { showWithShine } from "../hud/buttons/showWithShine.ts";

/** Button that summons the hunter's creature. */
export class CdBtn extends coolDownButton(CdBtnUI, { pie: { x: 43, y: 43, radius: 50 }, alwaysRests: true }) {
  lastState = false;

  override showBtn(show: boolean): void {
    showWithShine(this, show);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/CdBtn": CdBtn;
  }
}
