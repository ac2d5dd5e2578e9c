import { hits } from "./HitArea.ts";
import { applyInverse, matrixOf } from "./matrix.ts";
import type { Node2D } from "./Node2D.ts";

/** Topmost node that takes a touch at a point, given in the coordinates of the node's parent. */
export function hitTest(node: Node2D, x: number, y: number): Node2D | undefined {
  if (!node.takesTouches) return undefined;
  const point = applyInverse(matrixOf(node), { x, y });
  if (!point) return undefined;
  const within = isWithin(node, point.x, point.y);
  if (node.hitArea && !within) return undefined;
  if (within || !node.clips) {
    const order = node.drawingOrder;
    for (let i = order.length - 1; i >= 0; i--) {
      const hit = hitTest(order[i], point.x - node.innerX, point.y - node.innerY);
      if (hit) return hit;
    }
  }
  return within && !node.mouseThrough ? node : undefined;
}

/** Whether a point in local coordinates is inside the node's touch area. */
export function isWithin(node: Node2D, x: number, y: number): boolean {
  return node.hitArea ? hits(node.hitArea, x, y) : x >= 0 && y >= 0 && x < node.width && y < node.height;
}
