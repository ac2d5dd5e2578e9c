import { UIManager } from "../../core/UIManager.ts";
import { CurrencyItemUI } from "../../ui/item/CurrencyItemUI.ts";

const SOURCES_TEXT = "在对局、任务和签到中都可以获得";
const UNAVAILABLE_TEXT = "暂未开放，敬请期待！";

/** Bar with the player's currencies at the upper edge. */
export class CurrencyItem extends CurrencyItemUI {
  protected override onAwake(): void {
    super.onAwake();
    // Stays at the right edge of a wide stage.
    this.right = 0;
    this.regClick(this.goldBox, () => UIManager.showTips(SOURCES_TEXT));
    this.regClick(this.diamondBox, () => UIManager.showTips(SOURCES_TEXT));
    this.regClick(this.passBox, () => UIManager.showTips(UNAVAILABLE_TEXT));
  }
}
