import type { BTDatabase } from "./BTDatabase.ts";
import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** A child, and whether its precondition holds. */
interface Choice {
  node: BTNode;
  check: () => boolean;
}

const always = (): boolean => true;

/** Runs the first child that can run; an earlier one takes over from a later one at any time. */
export class BTPrioritySelector extends BTNode {
  private _activeChild: BTNode | undefined;
  /** The children that were there when the tree was activated, without those taken out since. Asking them goes quicker than asking nodes of fifty kinds. */
  private choices: readonly Choice[] = [];

  getactiveChild(): BTNode | undefined {
    return this._activeChild;
  }

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.choices = this._children.map((node) => ({ node, check: node.precondition?.check.bind(node.precondition) ?? always }));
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
    if (this.choices.length > this._children.length) this.choices = this.choices.filter(({ node }) => this._children.includes(node));
    for (const { node, check } of this.choices) if (check() && node.doEvaluate()) return node;
    return undefined;
  }

  override clear(): void {
    this._activeChild?.clear();
    this._activeChild = undefined;
  }
}
