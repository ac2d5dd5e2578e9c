import { List } from "../../src/engine/stage/List.ts";
import type { Node2D } from "../../src/engine/stage/Node2D.ts";

/** Fills each list with empty cells, since layouts by themselves have none. */
export function fillLists(node: Node2D): void {
  if (node instanceof List) node.array = Array.from({ length: (node.repeatX || 1) * (node.repeatY || 1) }, () => ({}));
  for (const child of node.children) fillLists(child);
}
