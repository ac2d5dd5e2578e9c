import { TransferBtnUI } from "../../ui/item/TransferBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";

/** Lay the circle that turns who lies in it into a puppet. */
export class TransferBtn extends coolDownButton(TransferBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TransferBtn": TransferBtn;
  }
}
