import { UseBtnShineUI } from "../../ui/item/UseBtnShineUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Button to help a fallen hider up. */
export class TreatBtn extends shiningButton(UseBtnShineUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TreatBtn": TreatBtn;
  }
}
