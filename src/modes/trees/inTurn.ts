import type { BTNode } from "../../framework/tree/BTNode.ts";
import type { BTPrecondition } from "../../framework/tree/BTPrecondition.ts";
import { BTSequence } from "../../framework/tree/BTSequence.ts";

/** Runs the children one after the other while the condition is true. */
export function inTurn(condition: BTPrecondition | null, children: readonly BTNode[]): BTSequence {
  const sequence = new BTSequence(condition);
  for (const child of children) sequence.addChild(child);
  return sequence;
}
