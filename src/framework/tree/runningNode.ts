import type { BTNode } from "./BTNode.ts";

type Parent = BTNode & { getactiveChild?(): BTNode | undefined };

/** The innermost running node below `root`; undefined without one. */
export function runningNode(root: BTNode | undefined): BTNode | undefined {
  let node: Parent | undefined = root;
  while (node?.getactiveChild) node = node.getactiveChild();
  return node;
}
