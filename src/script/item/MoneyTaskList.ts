/*
 * Lists bounty tasks whose claims add crystals to a balance in `UserData`, and lets the player
 * exchange that balance for diamonds phase by phase. Claiming a finished task raises
 * `collectMoney` and fires REFRESH_PANEL_ITEMS, whose handler rebuilds both the task list and the
 * phase list. Receiving a phase marks it in `UserData`, lowers the balance and redraws only the
 * phases. The open phases are worked out anew from the config table and the received marks at each
 * use, so the selected index is a position among the phases still open, not a phase id.
 */
import { CurrencyId } from "../../account/CurrencyId.ts";
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { BountyTaskRow } from "../../core/tables/bountyTask.ts";
import type { BountyTaskReceivePhaseRow } from "../../core/tables/bountyTaskReceivePhase.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { MoneyTaskListUI } from "../../ui/item/MoneyTaskListUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { partsOf } from "../cells/partsOf.ts";
import { getSortTaskList } from "../lobby/getSortTaskList.ts";
import { showTask } from "../lobby/showTask.ts";
import { showRewards } from "../rewards/showRewards.ts";

const VISIBLE_PHASES = 3;
/** Width of a full progress bar in pixels, and least time between two presses in ms. */
const BAR_WIDTH = 253;
const PRESS_INTERVAL = 100;
const COLLECT_ALL_TEXT = "一键所有额度";
const RESTORE_ALL_TEXT = "恢复所有额度";

/** Bounty tasks. Their crystals are paid out in phases. */
export class MoneyTaskList extends MoneyTaskListUI {
  /** Index of the selected phase among the visible ones; -1 for none. */
  private collectSelect = -1;

  /**
   * The handlers are in place before the first refresh assigns the arrays, so the lists have what
   * they need to draw their cells.
   */
  protected override onAwake(): void {
    super.onAwake();
    this.taskList.renderHandler = this.onRenderHandler.bind(this);
    this.taskList.on("scroll", this, this.showScroll);
    this.collectList.selectEnable = true;
    this.collectList.renderHandler = this.onCollectRenderHandler.bind(this);
    this.collectList.selectHandler = this.onCollectSelectHandler.bind(this);
    this.regClick(this.btn_OK, this.receive);
    this.regClick(this.getallCollect, this.getAllCollect);
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.refreshSortedListMoneyTask);
    this.refreshSortedListMoneyTask();
  }

  private refreshSortedListMoneyTask(): void {
    this.taskList.array = getSortTaskList(ConfigMgr.instance.getbountyTaskArr(), "bounty");
    this.refreshCollecList();
  }

  private get openPhases(): BountyTaskReceivePhaseRow[] {
    const phases = Object.values(ConfigMgr.instance.getbountyTaskReceivePhaseCfg());
    // Received phases drop out and later ones move up: if the table yields ids 1 to 5 and 1 is
    // received, the three visible ones are 2, 3 and 4, and index 0 now means phase 2.
    return phases.filter(({ id }) => !UserData.instance.isMoneyReceivePhase(id));
  }

  private refreshCollecList(): void {
    const open = this.openPhases;
    this.collectMoney.text = `×${UserData.instance.collectMoney}`;
    // Keep the selected index, or select the last phase if there are fewer now.
    this.collectSelect = Math.min(this.collectSelect, open.length - 1);
    this.collectList.array = open.slice(0, VISIBLE_PHASES);
    (this.getallCollect.getChildAt(0) as Label).text = open.length ? COLLECT_ALL_TEXT : RESTORE_ALL_TEXT;
  }

  private onRenderHandler(cell: Node2D, index: number): void {
    const task = this.taskList.array[index] as BountyTaskRow;
    const part = partsOf(cell);
    const claimed = UserData.instance.isGetMoneyTaskRw(task.id as number);
    showTask(cell, task, { reward: task.rewardNum, claimed, bar: BAR_WIDTH });
    part<Picture>("icon").skin = ConfigMgr.instance.getGoodsImageUrlById(task.rewardId);
    part("iconMask").visible = claimed;
    // The closure holds the task row rather than the index, because a new sort can put another
    // task at that index.
    this.regClick(part("btn_ok"), () => this.onOK(task), false, PRESS_INTERVAL);
  }

  /**
   * An unfinished task leads to the screen where it can be done and changes nothing. The claimed
   * check keeps a second press from adding the crystals again. The event comes last, so that the
   * rebuilt lists show the new balance and mark.
   */
  private onOK({ id, typeField, relatedValue, rewardNum, gainPathway }: BountyTaskRow): void {
    const player = UserData.instance;
    if (player.getTaskNum(typeField) < relatedValue) return void GameMgr.instance.openViewByName(gainPathway);
    if (!player.isGetMoneyTaskRw(id as number)) {
      player.addMoneyTaskRw(id as number);
      player.collectMoney += rewardNum;
      UIManager.showTips("灵魂结晶积累增加");
    }
    GlobalEvents.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  /** Moves the scroll thumb. */
  private showScroll(): void {
    const { scrollY, maxScrollY } = this.taskList;
    // A list too short to scroll has a `maxScrollY` of 0, which would make the division NaN, so
    // the thumb stays at the top. Scrolled 150 of 300 with a track of 400 and a thumb of 100, the
    // share is 0.5 and y is 150.
    const share = maxScrollY ? Math.min(1, Math.max(0, scrollY / maxScrollY)) : 0;
    this.progress.y = share * (this.progressbg.height - this.progress.height);
  }

  private onCollectRenderHandler(cell: Node2D, index: number): void {
    const phase = this.collectList.array[index] as BountyTaskReceivePhaseRow;
    cell.getChildByName<Label>("quota")!.text = String(phase.bountyReceiveQuota);
    cell.getChildByName("select")!.visible = index === this.collectSelect;
  }

  private onCollectSelectHandler(index: number): void {
    this.collectSelect = index;
    // The cells compare their index with `collectSelect` when drawn, so a redraw moves the mark
    // from the old cell to the new one.
    this.collectList.refresh();
  }

  private receive(): void {
    const player = UserData.instance;
    const open = this.openPhases;
    if (!open.length) return UIManager.showTips("所有额度都已领取");
    // An index of -1 gives undefined here, which the next check turns into a request to select a
    // phase.
    const phase = open[this.collectSelect];
    if (!phase) return UIManager.showTips("请先选择一个额度");
    const { id, bountyReceiveQuota: quota } = phase;
    // A quota equal to the balance passes, so the subtraction below can't make the balance
    // negative: 500 crystals and a quota of 300 leave 200.
    if (quota > player.collectMoney) return UIManager.showTips("积累的灵魂结晶还不够");
    player.setMoneyReceivePhase(id);
    player.collectMoney -= quota;
    showRewards({ arr: [{ id: CurrencyId.diamond, num: quota }] });
    this.refreshCollecList();
  }

  /** Debug switch: marks all phases as received, or none, without a reward. */
  private getAllCollect(): void {
    // The getter returns a fresh array, so marking phases inside the loop doesn't disturb the
    // iteration.
    const open = this.openPhases;
    if (open.length) for (const { id } of open) UserData.instance.setMoneyReceivePhase(id);
    else UserData.instance.moneyReceivePhase = [];
    this.refreshCollecList();
  }
}
