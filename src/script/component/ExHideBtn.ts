import { ExHideBtnUI } from "../../ui/item/ExHideBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Button to leave the hide point. */
export class ExHideBtn extends shiningButton(ExHideBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/ExHideBtn": ExHideBtn;
  }
}
