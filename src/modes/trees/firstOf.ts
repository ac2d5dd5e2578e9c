import type { BTNode } from "../../framework/tree/BTNode.ts";
import type { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";

/** Runs the first child that can run. It interrupts later ones. */
export function firstOf(condition: BTPrecondition | null, children: readonly BTNode[]): BTPrioritySelector {
  const selector = new BTPrioritySelector(condition);
  for (const child of children) selector.addChild(child);
  return selector;
}
