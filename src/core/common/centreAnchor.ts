import { apply, matrixOf } from "../../engine/stage/matrix.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Moves a node's anchor to its centre without moving the node. */
export function centreAnchor(node: Node2D): void {
  const [noX, noY] = [Number.isNaN(node.anchorX), Number.isNaN(node.anchorY)];
  if (!noX && !noY) return;
  const pivot = { x: noX ? node.width / 2 : node.pivotX, y: noY ? node.height / 2 : node.pivotY };
  const place = apply(matrixOf(node), pivot);
  if (noX) node.anchorX = 0.5;
  if (noY) node.anchorY = 0.5;
  node.x = place.x;
  node.y = place.y;
}
