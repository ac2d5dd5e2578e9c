import { PickBtnUI } from "../../ui/item/PickBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Pick up what lies here. */
export class PickBtn extends shiningButton(PickBtnUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/PickBtn": PickBtn;
  }
}
