import { StageReport } from "../account/StageReport.ts";
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { debugLog } from "../core/debugLog.ts";
import type { ReportedAction } from "../core/ReportedAction.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { BTNode } from "../framework/tree/BTNode.ts";
import { BTStatus } from "../framework/tree/BTStatus.ts";

export const ActionRunState = { Idle: 0, Running: 1 } as const;
export type ActionRunState = (typeof ActionRunState)[keyof typeof ActionRunState];

/**
 * A leaf that does something, for one or more ticks. At its end `exit` runs once, and its timers and waits are
 * cancelled.
 */
export abstract class ActionNode extends BTNode {
  private _status: ActionRunState = ActionRunState.Idle;
  /** Number of times that the node has ended. It identifies outdated answers. */
  private ends = 0;

  /** Called at the start. */
  enter(): void {}

  /** Called in each tick, including the first one. */
  execute(): BTStatus {
    return BTStatus.Running;
  }

  /** Called at the end, and on an interruption. */
  exit(): void {}

  override tick(): BTStatus {
    if (this._status === ActionRunState.Idle) {
      this._status = ActionRunState.Running;
      this.log("进入");
      this.enter();
    }
    // `enter` may have reset the whole tree, which also ends this node.
    const status = this.isRunning ? this.execute() : BTStatus.Fail;
    if (status !== BTStatus.Running) this.clear();
    return status;
  }

  override clear(): void {
    if (!this.isRunning) return;
    this._status = ActionRunState.Idle;
    this.log("离开");
    this.exit();
    this.release();
  }

  /** Actions have no children. */
  override addChild(): void {}
  override removeChild(): void {}

  /** Reports what a character did to the analytics service. `result` is 0 for a failure, and -1 if there is none. */
  trackEvent(kind: ReportedAction, skinId: number, result = -1): void {
    UmengPlatform.trackEvent("action", StageReport.getActionData(kind, undefined, skinId, result));
  }

  /**
   * Releases what all actions of a kind hold. Base classes override it, so that their subclasses can override `exit`.
   */
  protected release(): void {
    this.ends++;
    matchTimer.clearAll(this);
  }

  /** Resolves after a time, unless the node ends before. */
  protected wait(ms: number): Promise<void> {
    return this.until(matchTimer.wait(ms, this));
  }

  /** Resolves with the answer, unless the node ends before. */
  protected until<T>(answer: Promise<T>): Promise<T> {
    const { ends } = this;
    return new Promise((resolve, reject) => {
      answer.then((value) => {
        if (ends === this.ends) resolve(value);
      }, reject);
    });
  }

  /** Logs the beginning and the end of the action for developers. */
  private log(word: string): void {
    if (AppConfig.DebugLog)
      debugLog(this.database.getDataByName("SelfEntity")?.roleData.getName(), word, this.constructor.name);
  }

  private get isRunning(): boolean {
    return this._status === ActionRunState.Running;
  }
}
