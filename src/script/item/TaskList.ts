/*
 * Lists daily tasks that give points when claimed, and five chests that open at rising totals of
 * these points. Claiming a task fires REFRESH_PANEL_ITEMS, whose handler sorts the tasks again,
 * redraws the chests and then asks for new red points; opening a chest calls that handler
 * directly. `UserData` holds the points and the claimed marks, which prevent a second payout.
 * Opening a chest doesn't spend points, so one total can unlock several.
 */
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { DailyTaskRow } from "../../core/tables/dailyTask.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { TaskListUI } from "../../ui/item/TaskListUI.ts";
import { bindMainButton } from "../buttons/bindMainButton.ts";
import { partsOf } from "../cells/partsOf.ts";
import { countTo } from "../lobby/countTo.ts";
import { getSortTaskList } from "../lobby/getSortTaskList.ts";
import { CHEST_STEP } from "../lobby/redPoints.ts";
import { showTask } from "../lobby/showTask.ts";
import { taskButtons } from "../lobby/taskButtons.ts";
import { showRewards } from "../rewards/showRewards.ts";
import { taskTip } from "./taskTip.ts";

/**
 * Each number is at once the key of the reward row, the factor for the points needed and the
 * ending of member names such as `btn1`.
 */
const CHESTS = [1, 2, 3, 4, 5] as const;
/** Width of a full progress bar in pixels. */
const BAR_WIDTH = 321;

/** Hint above a chest: position in pixels and time in ms. */
const BUBBLE = { x: 200, y: 14, time: 1500 };

/** Daily tasks, and the chests that are opened with their points. */
export class TaskList extends TaskListUI {
  /**
   * One hint serves all the chests and is moved to the one that was pressed.
   */
  private readonly bubble = createView(taskTip);

  protected override onAwake(): void {
    super.onAwake();
    this.panel.addChild(this.bubble);
    this.taskList.renderHandler = this.onRenderHandler.bind(this);
    this.refreshSortedListDailyTask();
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.refreshSortedListDailyTask);
  }

  private refreshSortedListDailyTask(): void {
    this.taskList.array = getSortTaskList(ConfigMgr.instance.getDailyTaskArr(), "daily");
    this.initLeftBox();
    // A different event from the one this method is registered for, so sending it doesn't start
    // the same refresh again.
    GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
  }

  private initLeftBox(): void {
    countTo(this.points_txt, UserData.instance.dailyTaskExp);
    for (const chest of CHESTS) this.showChest(chest);
  }

  private showChest(chest: (typeof CHESTS)[number]): void {
    const { goodsID, goodsName, goodsNum, needActivation } = ConfigMgr.instance.getDailyTaskRewardCfg()[chest];
    this[`icon${chest}`].skin = ConfigMgr.instance.getGoodsImageUrlById(goodsID);
    this[`goods_name${chest}`].text = `${goodsName}×${goodsNum}`;
    this[`need${chest}`].text = String(needActivation);
    this[`grade${chest}`].text = String(goodsNum);
    this[`lv_num${chest}`].visible = false;
    const claimed = UserData.instance.isGetdailyTaksExpRw(chest);
    const button = this[`btn${chest}`];
    // Claimed is tested first, because a claimed chest also still counts as reached.
    button.skin = taskButtons[claimed ? "claimed" : this.isReached(chest) ? "claim" : "locked"];
    // A locked chest stays pressable, so that a press can tell how many points it needs.
    button.mouseEnabled = !claimed;
    bindMainButton(this, button, () => this.openChest(chest));
  }

  private isReached(chest: number): boolean {
    // The total needed grows evenly: if the step were 20, chest 3 would open at 60 points, and
    // exactly 60 would do.
    return UserData.instance.dailyTaskExp >= CHEST_STEP * chest;
  }

  private openChest(chest: (typeof CHESTS)[number]): void {
    const player = UserData.instance;
    if (!this.isReached(chest)) return this.showMissing(chest);
    if (player.isGetdailyTaksExpRw(chest)) return;
    // The mark is set before the reward is shown and the list refreshed, so the redrawn button is
    // already the claimed one.
    player.addDailyTaksExpRw(chest);
    const { goodsID, goodsNum } = ConfigMgr.instance.getDailyTaskRewardCfg()[chest];
    showRewards({ arr: [{ id: goodsID, num: goodsNum }] });
    this.refreshSortedListDailyTask();
  }

  private showMissing(chest: (typeof CHESTS)[number]): void {
    UIManager.showTips(`领取需要${CHEST_STEP * chest}积分`);
    // The position is that of the box around the button, since the button's own x and y are
    // relative to that box. A box at (100, 300) puts the hint at (300, 314).
    const { x, y } = this[`btn${chest}`].parent!;
    assign(this.bubble, { x: x + BUBBLE.x, y: y + BUBBLE.y, visible: true });
    timer.once(BUBBLE.time, this, () => (this.bubble.visible = false));
  }

  private onRenderHandler(cell: Node2D, index: number): void {
    const task = this.taskList.array[index] as DailyTaskRow;
    const part = partsOf(cell);
    const claimed = UserData.instance.isGetDailyTaskRw(task.id);
    showTask(cell, task, { reward: task.dailyActivity, claimed, bar: BAR_WIDTH });
    part("getMark").visible = claimed;
    const button = part("btn_ok");
    button.mouseEnabled = !claimed;
    bindMainButton(this, button, () => this.OnOK(task));
  }

  /** Claims a finished task, or leads to the screen where it can be done. */
  private OnOK({ id, typeField, relatedValue, dailyActivity }: DailyTaskRow): void {
    const player = UserData.instance;
    if (player.getTaskNum(typeField) < relatedValue) return UIManager.closeUI(ScreenTable.TaskMgrView);
    // Guards the points against a second claim, in case a press still arrives for a task already
    // marked.
    if (player.isGetDailyTaskRw(id)) return;
    player.addDailyTaskRw(id);
    player.dailyTaskExp += dailyActivity;
    UIManager.showTips(`获得${dailyActivity}积分`);
    SoundMgr.instance.playSoundByName("taskClaim");
    // Sent after the mark and the points are stored, because the handler reads both: with 40
    // points and a task worth 10, the chests are redrawn for 50.
    GlobalEvents.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }
}
