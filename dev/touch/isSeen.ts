import type { Node2D } from "../../src/engine/stage/Node2D.ts";

/** Whether the node and all its parents are visible. */
export function isSeen(node: Node2D): boolean {
  return node.visible && node.alpha > 0 && (!node.parent || isSeen(node.parent));
}
