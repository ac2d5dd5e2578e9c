import type { BTNode } from "./BTNode.ts";

type Parent = BTNode & { getactiveChild?(): BTNode | undefined };

/** The innermost node that runs below `root`; undefined while none does. */
export function runningNode(root: BTNode | undefined): BTNode | undefined {
  let node: Parent | undefined = root;
  while (node?.getactiveChild) node = node.getactiveChild();
  return node;
}
