import { TransferBtnUI } from "../../ui/item/TransferBtnUI.ts";
import { coolDownButton } from "../hud/coolDownButton.ts";

/** Go through the portal. */
export class TransferBtn extends coolDownButton(TransferBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TransferBtn": TransferBtn;
  }
}
