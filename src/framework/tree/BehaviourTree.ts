import { BTDatabase } from "./BTDatabase.ts";
import { BTDataKey } from "./BTDataKey.ts";
import type { BTNode } from "./BTNode.ts";

/** Behaviour tree of a character, with its blackboard. */
export class BehaviourTree {
  _root: BTNode | undefined;
  readonly database = new BTDatabase();
  private readonly resetId = this.database.setData(BTDataKey.Reset, false);

  /** Call once, after setting the root and the first values of the blackboard. */
  activate(): void {
    if (this.database.getDataById(this.resetId)) {
      this.reset();
      this.database.setDataById(this.resetId, false);
    }
    this._root?.activate(this.database);
  }

  update(): void {
    if (this._root?.evaluate()) this._root.tick();
  }

  /** Aborts the running nodes. The next update starts from the root. */
  reset(): void {
    this._root?.clear();
  }
}
