import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { TakePropTipUI } from "../../ui/item/TakePropTipUI.ts";
import { bindMainButton } from "../buttons/bindMainButton.ts";

/** Asks whether to start a match without props. `fuc` is called with false if the player wants to choose some first. */
export class TakePropTip extends TakePropTipUI {
  declare dataSource: { fuc?: (enter: boolean) => void } | undefined;

  protected override onAwake(): void {
    super.onAwake();
    bindMainButton(this, this.enterGame, () => this.answer(true));
    bindMainButton(this, this.selectProp, () => this.answer(false));
  }

  private answer(enter: boolean): void {
    this.dataSource?.fuc?.(enter);
    UIManager.closeUI(ScreenTable.TakePropTip);
  }
}
