import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Runs its children one after the other, even if some fail. Returns the status of the last one. */
export class BTSequence extends BTNode {
  private _activeChild: BTNode | undefined;
  private _activeIndex = -1;

  getactiveChild(): BTNode | undefined {
    return this._activeChild;
  }

  override doEvaluate(): boolean {
    if (!this._activeChild) return this._children[0]?.evaluate() ?? false;
    if (this._activeChild.evaluate()) return true;
    this._activeChild.clear();
    this.goTo(-1);
    return false;
  }

  override tick(): BTStatus {
    if (!this._activeChild) this.goTo(0);
    const child = this._activeChild;
    if (!child) return BTStatus.Fail;
    const status = child.tick();
    if (status === BTStatus.Running) return status;
    const next = this._activeIndex + 1;
    child.clear();
    if (next < this._children.length) {
      this.goTo(next);
      return BTStatus.Running;
    }
    this.goTo(-1);
    return status;
  }

  override clear(): void {
    this.goTo(-1);
    for (const child of this._children) child.clear();
  }

  private goTo(index: number): void {
    this._activeIndex = index;
    this._activeChild = this._children[index];
  }
}
