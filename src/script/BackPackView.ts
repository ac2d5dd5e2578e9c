/*
 * Shows the owned goods as a grid of stacks, with details and actions for the selected one.
 * Choosing a tab or a change of the goods rebuilds the list from the player's data, then settles
 * the selection, then redraws grid and details. The selected slot is the state shared by all of
 * this: cells compare themselves with it, and the buttons act on it. Using goods or following a
 * way to gain them leaves for another screen, while selling opens a dialog whose closing rebuilds
 * the list.
 */
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { Folder } from "../core/Folder.ts";
import { GoodsType } from "../core/GoodsType.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import type { GoodsRow } from "../core/tables/goods.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { BackPackViewUI } from "../ui/view/BackPackViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { DisposeWay } from "./BackTipView.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { bindWayBack } from "./buttons/bindWayBack.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import { partsOf } from "./cells/partsOf.ts";
import { keepOffNotch } from "./fitting/keepOffNotch.ts";
import type { BackpackSlot } from "./lobby/BackpackSlot.ts";
import { stackGoods } from "./lobby/stackGoods.ts";

const NOTCH_MARGIN = 50;
const BACKGROUND = "#120b0e";
/** Least time between two presses of a tab, in ms. */
const TAB_INTERVAL = 100;

/** Goods of each tab: all, or the classes with the same hundreds digit. */
const tabs = {
  0: { caption: "warehouse_all", filter: 0 },
  2: { caption: "warehouse_card", filter: 200 },
  3: { caption: "warehouse_prop", filter: 300 },
} as const;
type Tab = keyof typeof tabs;

const FRAGMENTS = new Set<number>([GoodsType.hiderFragment, GoodsType.catcherFragment]);
/** Colours of the caption for fragments: skin missing, and skin owned. */
const OPEN_COLOUR = "#312c21";
const OWNED_COLOUR = "#8a8272";

/** The backpack: owned goods, and buttons to use or sell them. */
export class BackPackView extends BackPackViewUI {
  /**
   * Undefined until the first `selTab`, so that choosing tab 0 on opening isn't taken for a
   * repeated press.
   */
  private tab: Tab | undefined;
  /**
   * Has to be an object from the current list, because cells find their frame by identity. It is
   * undefined when the list has no goods.
   */
  private checkBPData: BackpackSlot | undefined;

  static morePictures(): string[] {
    // Entries without an icon add nothing to the list.
    return stackGoods(() => true).flatMap(({ iconUrl }) => iconUrl || []);
  }

  get contentRoot() {
    return this.contentView;
  }

  protected override onAwake(): void {
    super.onAwake();
    // The background contains the paper of the details, so it must not be scaled.
    this.bgColor = BACKGROUND;
    keepOffNotch(this, this.contentView, NOTCH_MARGIN);
    this.propList.renderHandler = this.showCell.bind(this);
    this.accessList.renderHandler = this.showWay.bind(this);
    // Fills the grid for the first time, so the render handlers are set before it.
    this.selTab(0);
    this.addEvent();
    UmengPlatform.trackEvent("outside", { outside_in: "4" });
  }

  private addEvent(): void {
    bindWayBack(this, this.headBackBtn, ScreenTable.BackPackView);
    for (const [tab, box] of this.tabBoxes) {
      widenTouch(box, 0);
      this.regClick(box, () => this.selTab(tab), false, TAB_INTERVAL);
    }
    bindMainButton(this, this.useBtn, this.onUse);
    bindMainButton(this, this.sellButton, this.onSellBtn);
    // Goods can change while the screen is open. The refresh keeps the tab and the scroll
    // position.
    this.regEvent(EventName.RED_POINT_REFRESH, this.onShowProp);
  }

  private get tabBoxes(): [Tab, Node2D][] {
    return [
      [0, this.allTabBox],
      [2, this.cardTabBox],
      [3, this.propbtnbox],
    ];
  }

  private selTab(chosen: Tab): void {
    if (chosen === this.tab) return;
    this.tab = chosen;
    for (const [tab, box] of this.tabBoxes) {
      const isChosen = tab === chosen;
      box.children[0].visible = isChosen;
      // The ending 1 is the chosen look and 2 the other: with tab 2 chosen, its caption is
      // `warehouse_card_1.png` and that of tab 3 `warehouse_prop_2.png`.
      (box.getChildAt(1) as Picture).skin = `${Folder.commercializeIV}${tabs[tab].caption}_${isChosen ? 1 : 2}.png`;
    }
    this.propList.scrollY = 0;
    this.onShowProp();
  }

  /** Keeps the selection while the same goods are at its index. */
  private onShowProp(): void {
    this.refreshAllPropList();
    const slots = this.propList.array as readonly BackpackSlot[];
    const before = this.checkBPData;
    const same = before && slots[before.index];
    // Rebuilding makes new slots, so the old object is exchanged for the one now at its index.
    // `choose` is skipped here, which leaves the ways to gain the goods scrolled as they were.
    if (same && !same.isEmpty && same.propId === before.propId) this.checkBPData = same;
    else this.choose(slots[0]?.isEmpty ? undefined : slots[0]);
    this.showDetail();
  }

  private refreshAllPropList(): void {
    const { filter } = tabs[this.tab ?? 0];
    // A class of 215 gives floor(2.15) * 100 = 200 and so belongs to the tab with filter 200. A
    // filter of 0 lets every class through.
    this.propList.array = stackGoods((sort) => !filter || Math.floor(sort / 100) * 100 === filter);
  }

  /**
   * Changes the selection without drawing it in the grid; callers go on to `showDetail`. The slot
   * is stored before the list of ways is filled, because `showWay` reads its pictures from the
   * selection.
   */
  private choose(slot: BackpackSlot | undefined): void {
    this.checkBPData = slot;
    this.accessList.array = slot?.goodsCfg?.gainPathway ?? [];
    this.accessTitle.visible = this.accessList.array.length > 0;
    this.accessList.scrollX = 0;
  }

  private selectSlot(slot: BackpackSlot): void {
    this.choose(slot);
    this.showDetail();
  }

  /**
   * Sets each part for both cases, since the same cell may have shown another slot before. An
   * empty slot also drops the click handler left from earlier goods.
   */
  private showCell(cell: Node2D, index: number): void {
    const slot = this.propList.array[index] as BackpackSlot;
    const part = partsOf(cell);
    part("bg").visible = part("propNum").visible = !slot.isEmpty;
    part("emptyFrame").visible = slot.isEmpty;
    part("selectFrame").visible = slot === this.checkBPData;
    part<Picture>("itemIcon").skin = slot.iconUrl;
    part<Label>("propNum").text = String(slot.total);
    if (slot.isEmpty) cell.offAll();
    else this.regClick(cell, () => this.selectSlot(slot));
  }

  private showDetail(): void {
    // Comes before the early return, so that the grid is redrawn even when nothing is selected.
    this.propList.refresh();
    const { goodsCfg, iconUrl, total } = this.checkBPData ?? {};
    this.detail_box.visible = goodsCfg !== undefined;
    this.emptyHint.visible = !goodsCfg;
    if (!goodsCfg) return;
    this.itemIcon.skin = iconUrl!;
    this.propName.text = goodsCfg.goodsName;
    this.countLabel.text = String(total);
    this.descLabel.text = `  ${goodsCfg.goodsDescription}`;
    this.ondispose(goodsCfg);
    // Grey buttons still explain themselves.
    this.useBtn.gray = !goodsCfg.jumpToUI.length;
    this.sellButton.gray = !goodsCfg.ifSell;
  }

  /** Updates the label of the use button, which the layout hides. */
  private ondispose({ id, goodType }: GoodsRow): void {
    // Only fragments are looked up. Other goods, and fragments without a row, leave `skin`
    // undefined and get the caption for plain use.
    const skin = FRAGMENTS.has(goodType) ? ConfigMgr.instance.getSkinChipsById(id)?.roleID : undefined;
    this.useLabel.text = skin === undefined ? "使 用" : "合 成";
    this.useLabel.color = skin !== undefined && UserData.instance.hasSkin(skin) ? OWNED_COLOUR : OPEN_COLOUR;
  }

  private showWay(cell: Node2D, index: number): void {
    // Pictures and ways are parallel lists: the same index later selects the place to go to in
    // `onGainWay`.
    const picture = this.checkBPData?.goodsCfg?.gainWaySignImg[index];
    cell.getChildByName<Picture>("accessbg")!.skin = picture ? Folder.commercializeIV + picture : "";
    widenTouch(cell, 0);
    this.regClick(cell, () => this.onGainWay(index));
  }

  private onGainWay(index: number): void {
    // The last two digits of a fragment's id are cut off: 10010201 gives 100102. Without a
    // selection the result is 0, but then there is no place to go to either.
    const selectRoleId = Math.floor((this.checkBPData?.propId ?? 0) / 100);
    this.leaveFor(this.checkBPData?.goodsCfg?.gainPathway[index], selectRoleId);
  }

  private onUse(): void {
    // Only the first target counts. The defaults cover both an empty list and no selection, which
    // end in a tip.
    const { jumpToUI: [target] = [], goodType } = this.checkBPData?.goodsCfg ?? {};
    if (target) this.leaveFor(target);
    else UIManager.showTips(goodType === GoodsType.prop ? "扮演躲藏者时，开局前可以带上它" : "这件物品不能在这里使用");
  }

  /** Opens a screen and closes the backpack. `selectRoleId`: skin of the selected fragments. */
  private leaveFor(place: string | undefined, selectRoleId?: number): void {
    // Closing is handed over as a callback instead of being done here. Without a place the
    // backpack stays open.
    if (place)
      GameMgr.instance.openViewByName(place, () => UIManager.closeUI(ScreenTable.BackPackView), this, selectRoleId);
  }

  private onSellBtn(): void {
    // A grey button still gets here, so the rule is checked again and explained.
    if (!this.checkBPData?.goodsCfg?.ifSell) return UIManager.showTips("这件物品不能出售");
    const data = { data: this.checkBPData, disposeWays: DisposeWay.Sell };
    // The dialog may have used up the stack, so its closing rebuilds the list and settles the
    // selection anew.
    UIManager.openUI(ScreenTable.BackTipView, data)?.addCloseCall(this.onShowProp, this);
  }
}
