import type { BTDatabase } from "./BTDatabase.ts";
import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

interface Choice {
  node: BTNode;
  check: () => boolean;
}

const always = (): boolean => true;

/** Runs the first child that can run. An earlier child can interrupt a later one at any time. */
export class BTPrioritySelector extends BTNode {
  private _activeChild: BTNode | undefined;
  /** The children with their bound checks, which are faster to call than the methods of many classes. */
  private choices: readonly Choice[] = [];

  getactiveChild(): BTNode | undefined {
    return this._activeChild;
  }

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.choices = this._children.map((node) => ({
      node,
      check: node.precondition?.check.bind(node.precondition) ?? always,
    }));
  }

  override doEvaluate(): boolean {
    const next = this.findRunnable();
    if (this._activeChild !== next) this._activeChild?.clear();
    this._activeChild = next;
    return next !== undefined;
  }

  override tick(): BTStatus {
    const child = this._activeChild;
    if (!child) return BTStatus.Fail;
    const status = child.tick();
    if (status !== BTStatus.Running) this.clear();
    return status;
  }

  /** Hot path: runs some hundred times per tick. */
  private findRunnable(): BTNode | undefined {
    if (this.choices.length > this._children.length)
      this.choices = this.choices.filter(({ node }) => this._children.includes(node));
    for (const { node, check } of this.choices) if (check() && node.doEvaluate()) return node;
    return undefined;
  }

  override clear(): void {
    this._activeChild?.clear();
    this._activeChild = undefined;
  }
}
