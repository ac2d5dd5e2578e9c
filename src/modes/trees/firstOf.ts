import type { BTNode } from "../../framework/tree/BTNode.ts";
import type { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";

/** What stands first and can run takes over from what stands later. */
export function firstOf(condition: BTPrecondition | null, children: readonly BTNode[]): BTPrioritySelector {
  const selector = new BTPrioritySelector(condition);
  for (const child of children) selector.addChild(child);
  return selector;
}
