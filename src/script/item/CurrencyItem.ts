import { UIManager } from "../../core/UIManager.ts";
import { CurrencyItemUI } from "../../ui/item/CurrencyItemUI.ts";

const HOW_TO_GET = "在对局、任务和签到中都可以获得";
const NOT_OPEN = "暂未开放，敬请期待！";

/** The player's currencies along a screen's upper edge. */
export class CurrencyItem extends CurrencyItemUI {
  protected override onAwake(): void {
    super.onAwake();
    // On a wide stage it keeps to the right.
    this.right = 0;
    this.regClick(this.goldBox, () => UIManager.showTips(HOW_TO_GET));
    this.regClick(this.diamondBox, () => UIManager.showTips(HOW_TO_GET));
    this.regClick(this.passBox, () => UIManager.showTips(NOT_OPEN));
  }
}
