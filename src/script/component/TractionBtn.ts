import { TimerBtnUI } from "../../ui/item/TimerBtnUI.ts";
import { coolDownButton } from "./coolDownButton.ts";

/** Pull a hider closer. */
export class TractionBtn extends coolDownButton(TimerBtnUI, { pie: { middle: 43, radius: 50 } }) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TractionBtn": TractionBtn;
  }
}
