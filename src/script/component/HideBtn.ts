import { HideBtnUI } from "../../ui/item/HideBtnUI.ts";
import { shiningButton } from "../hud/shiningButton.ts";

/** Hide. */
export class HideBtn extends shiningButton(HideBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/HideBtn": HideBtn;
  }
}
