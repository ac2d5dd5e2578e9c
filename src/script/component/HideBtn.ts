import { HideBtnUI } from "../../ui/item/HideBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Button to enter the hide point within reach. */
export class HideBtn extends shiningButton(HideBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/HideBtn": HideBtn;
  }
}
