import type { BTDatabase } from "./BTDatabase.ts";
import type { BTDataKey } from "./BTDataKey.ts";
import type { BTPrecondition } from "./BTPrecondition.ts";
import { BTSlot } from "./BTSlot.ts";
import { BTStatus } from "./BTStatus.ts";

/** A node of a behaviour tree. Add all nodes before the tree is activated: later ones never run. */
export class BTNode {
  active = false;
  parentNode: BTNode | undefined;
  /** Index among the parent's children when it was added; -1 without a parent. */
  index = -1;
  /** Set by `activate`. */
  database!: BTDatabase;
  protected readonly _children: BTNode[] = [];

  constructor(readonly precondition?: BTPrecondition | null) {}

  get children(): readonly BTNode[] {
    return this._children;
  }

  /** Whether the node can run. Called once before each tick. */
  evaluate(): boolean {
    return this.active && (this.precondition?.check() ?? true) && this.doEvaluate();
  }

  /** The node's own part of `evaluate`, without the precondition. */
  doEvaluate(): boolean {
    return true;
  }

  tick(): BTStatus {
    return BTStatus.Fail;
  }

  /** Aborts the node. */
  clear(): void {}

  /** Connects the node and its children to the blackboard. Does nothing the second time. */
  activate(database: BTDatabase): void {
    if (this.active) return;
    this.database = database;
    this.precondition?.activate(database);
    for (const child of this._children) child.activate(database);
    this.active = true;
  }

  addChild(node: BTNode | null | undefined): void {
    if (!node) return;
    node.index = this._children.length;
    node.parentNode = this;
    this._children.push(node);
  }

  removeChild(node: BTNode | null | undefined): void {
    const place = node ? this._children.indexOf(node) : -1;
    if (place >= 0) this._children.splice(place, 1);
  }

  removeChildById(index: number): void {
    const node = this._children[index];
    if (!node) return;
    this._children.splice(index, 1);
    node.parentNode = undefined;
    node.index = -1;
  }

  removeSelf(): void {
    // `index` is wrong after an earlier sibling was removed.
    this.parentNode?.removeChildById(this.parentNode.children.indexOf(this));
  }

  /** Access to a slot of the blackboard, for a field of the node. Works once the node is active. */
  protected slot<Name extends BTDataKey>(name: Name): BTSlot<Name> {
    return new BTSlot(this, name);
  }
}
