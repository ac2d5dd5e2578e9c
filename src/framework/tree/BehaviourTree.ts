import { BTDatabase } from "./BTDatabase.ts";
import { BTDataKey } from "./BTDataKey.ts";
import type { BTNode } from "./BTNode.ts";

/** Decides, frame by frame, what a character does. */
export class BehaviourTree {
  _root: BTNode | undefined;
  readonly database = new BTDatabase();
  private readonly resetId = this.database.setData(BTDataKey.Reset, false);

  /** Called once, when the root and the first values of the blackboard are set. */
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

  /** Whatever runs is abandoned; the next update starts from the root. */
  reset(): void {
    this._root?.clear();
  }
}
