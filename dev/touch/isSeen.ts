import type { Node2D } from "../../src/engine/stage/Node2D.ts";

/** The node and all that it lies in are shown. */
export function isSeen(node: Node2D): boolean {
  return node.visible && node.alpha > 0 && (!node.parent || isSeen(node.parent));
}
