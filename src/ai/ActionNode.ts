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
 * A node that does something, for one tick or many. Whatever ends it, `exit` runs once, and no timer of the node and
 * none of its waits goes on afterwards.
 */
export abstract class ActionNode extends BTNode {
  private _status: ActionRunState = ActionRunState.Idle;
  /** Grows with each end, so that late answers find out that they are late. */
  private ends = 0;

  /** Called when it starts. */
  enter(): void {}

  /** Called in each tick, the first one included. */
  execute(): BTStatus {
    return BTStatus.Running;
  }

  /** Called when it has finished or was interrupted. */
  exit(): void {}

  override tick(): BTStatus {
    if (this._status === ActionRunState.Idle) {
      this._status = ActionRunState.Running;
      this.log("进入");
      this.enter();
    }
    // Who resets the whole tree in `enter` has ended this node as well.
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

  /** Actions are leaves. */
  override addChild(): void {}
  override removeChild(): void {}

  /** Tells the analytics service what a character did. `result`: 0 for a failure, -1 when there is none to tell. */
  trackEvent(kind: ReportedAction, skinId: number, result = -1): void {
    UmengPlatform.trackEvent("action", StageReport.getActionData(kind, undefined, skinId, result));
  }

  /** Takes back what every action of this kind holds. Base classes extend it, so that `exit` is free for the others. */
  protected release(): void {
    this.ends++;
    matchTimer.clearAll(this);
  }

  /** Never goes on when the node ends meanwhile. */
  protected wait(ms: number): Promise<void> {
    return this.until(matchTimer.wait(ms, this));
  }

  /** Passes an answer on; never, when the node ends before it comes. */
  protected until<T>(answer: Promise<T>): Promise<T> {
    const { ends } = this;
    return new Promise((resolve, reject) => {
      answer.then((value) => {
        if (ends === this.ends) resolve(value);
      }, reject);
    });
  }

  /** Tells developers who begins or ends what. */
  private log(word: string): void {
    if (AppConfig.DebugLog)
      debugLog(this.database.getDataByName("SelfEntity")?.roleData.getName(), word, this.constructor.name);
  }

  private get isRunning(): boolean {
    return this._status === ActionRunState.Running;
  }
}
