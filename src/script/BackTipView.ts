import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { BackTipViewUI } from "../ui/view/BackTipViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import type { BackpackSlot } from "./lobby/BackpackSlot.ts";
import { showRewards } from "./rewards/showRewards.ts";

/** Purposes of the dialog. @agreed */
export const DisposeWay = { Composite: 1, Sell: 2, Open: 3, prop: 5 } as const;

/** Least time between two presses of plus or minus, in ms. */
const COUNT_INTERVAL = 100;
/** Vertical offset that keeps the content above the channel's bar, in pixels. */
const BAR_OFFSET = 86;

/** Dialog that sells a part of a stack. */
export class BackTipView extends BackTipViewUI {
  declare dataSource: { data: BackpackSlot; disposeWays: number };
  private sellNum = 1;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    if (platform.isQuellin) this.contentBox.centerY = -BAR_OFFSET;
    if (this.dataSource.disposeWays === DisposeWay.Sell) {
      this.icon.skin = ConfigMgr.instance.getGoodsImageUrlById(this.dataSource.data.propId);
    }
    this.refreshSellTexts();
    for (const button of [this.minusBtn, this.plusBtn]) widenTouch(button);
    this.regClick(this.minusBtn, () => this.onChangeSellNum(0), false, COUNT_INTERVAL);
    this.regClick(this.plusBtn, () => this.onChangeSellNum(1), false, COUNT_INTERVAL);
    bindMainButton(this, this.confirmBtn, this.onAccept);
    CommonUtils.showDialog(this.contentBox);
    bindCloseButton(this, this.exitBtn, ScreenTable.BackTipView);
  }

  /** Price of one unit: goods and number. */
  private get gains(): readonly (readonly [id: number, num: number])[] {
    return this.dataSource.data.goodsCfg?.recycleGain ?? [];
  }

  private refreshSellTexts(): void {
    const [id, price] = this.gains[0] ?? [1, 0];
    this.sellCountLabel.text = ` ${this.sellNum}`;
    this.priceIcon.skin = this.sellIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(id);
    this.price.text = `×${price}`;
    this.sell.text = `×${price * this.sellNum}`;
  }

  /** `direction`: 0 decreases the count, 1 increases it. */
  private onChangeSellNum(direction: number): void {
    const wanted = this.sellNum + (direction ? 1 : -1);
    this.sellNum = Math.min(this.dataSource.data.total, Math.max(1, wanted));
    this.refreshSellTexts();
  }

  /** Sells nothing if the goods are gone, for example in another tab. */
  private onAccept(): void {
    const { propId } = this.dataSource.data;
    const sold = Math.min(this.sellNum, UserData.instance.getPropNum(propId));
    if (sold && this.dataSource.disposeWays === DisposeWay.Sell) {
      UserData.instance.reduceProp(propId, sold);
      showRewards({ arr: this.gains.map(([id, num]) => ({ id, num: num * sold })) });
    }
    UIManager.closeUI(ScreenTable.BackTipView);
  }
}
