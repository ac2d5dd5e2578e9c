import { TimerBtnUI } from "../../ui/item/TimerBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";

/** Button to drag a fallen hider. */
export class TractionBtn extends coolDownButton(TimerBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TractionBtn": TractionBtn;
  }
}
