import { reportError } from "../engine/base/reportError.ts";
import { BTStatus } from "../framework/tree/BTStatus.ts";
import { RoleActionNode } from "./RoleActionNode.ts";

/** An action written as one tale, with waits between its steps. It succeeds when the tale is over. */
export abstract class StagedAction extends RoleActionNode {
  private done = false;

  /** Waits only by `wait` and `until`: then nothing of it happens once the node has ended. */
  protected abstract act(): Promise<void>;

  override enter(): void {
    this.done = false;
    const tale = this.act().catch((error: unknown) => reportError(this, error));
    void this.until(tale).then(() => (this.done = true));
  }

  override execute(): BTStatus {
    return this.done ? BTStatus.Success : BTStatus.Running;
  }
}
