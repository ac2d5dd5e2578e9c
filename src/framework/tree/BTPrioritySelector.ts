import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Runs the first child that can run; an earlier one takes over from a later one at any time. */
export class BTPrioritySelector extends BTNode {
  private _activeChild: BTNode | undefined;

  getactiveChild(): BTNode | undefined {
    return this._activeChild;
  }

  override doEvaluate(): boolean {
    const winner = this.firstThatCan();
    if (this._activeChild !== winner) this._activeChild?.clear();
    this._activeChild = winner;
    return winner !== undefined;
  }

  override tick(): BTStatus {
    const child = this._activeChild;
    if (!child) return BTStatus.Fail;
    const status = child.tick();
    if (status !== BTStatus.Running) this.clear();
    return status;
  }

  /** A plain loop: this runs some hundred times a tick. */
  private firstThatCan(): BTNode | undefined {
    for (const child of this._children) if (child.evaluate()) return child;
    return undefined;
  }

  override clear(): void {
    this._activeChild?.clear();
    this._activeChild = undefined;
  }
}
