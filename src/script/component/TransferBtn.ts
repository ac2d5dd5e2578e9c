import { TransferBtnUI } from "../../ui/item/TransferBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";

/** Button to lay the circle that turns a fallen hider into a puppet. */
export class TransferBtn extends coolDownButton(TransferBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TransferBtn": TransferBtn;
  }
}
