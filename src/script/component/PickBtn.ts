import { PickBtnUI } from "../../ui/item/PickBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Button to pick up a prop. */
export class PickBtn extends shiningButton(PickBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/PickBtn": PickBtn;
  }
}
