import { reportError } from "../engine/base/reportError.ts";
import { BTStatus } from "../framework/tree/BTStatus.ts";
import { RoleActionNode } from "./RoleActionNode.ts";

/** Base class of actions that consist of several steps with waits in between. They succeed after the last step. */
export abstract class StagedAction extends RoleActionNode {
  private done = false;

  /** The steps. Only `wait` and `until` may be awaited, since they stop at the end of the node. */
  protected abstract act(): Promise<void>;

  override enter(): void {
    this.done = false;
    const steps = this.act().catch((error: unknown) => reportError(this, error));
    void this.until(steps).then(() => (this.done = true));
  }

  override execute(): BTStatus {
    return this.done ? BTStatus.Success : BTStatus.Running;
  }
}
