import { InstallBtnUI } from "../../ui/item/InstallBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Button to work on a crystal machine. */
export class InstallBtn extends shiningButton(InstallBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/InstallBtn": InstallBtn;
  }
}
