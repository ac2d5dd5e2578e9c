/*
 * Hooks the `no` button up to close the screen, after the inherited `onAwake` has run.
 */
import { ScreenTable } from "../../core/ScreenTable.ts";
import { ageTipUI } from "../../ui/item/ageTipUI.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";

/** Age rating of the game. */
export class ageTip extends ageTipUI {
  protected override onAwake(): void {
    super.onAwake();
    bindCloseButton(this, this.no, ScreenTable.ageTip);
  }
}
