import type { Node2D } from "./Node2D.ts";

/** Applies the margins and centre offsets of a node in a parent of this size. Unset ones are NaN. */
export function place(node: Node2D, parentWidth: number, parentHeight: number): void {
  const { left, right, top, bottom, centerX, centerY } = node;
  if (isSet(left) || isSet(right) || isSet(centerX)) {
    if (isSet(left) && isSet(right)) node.width = Math.max(0, (parentWidth - left - right) / span(node.scaleX));
    const x = start(left, right, centerX, parentWidth, node.width * node.scaleX);
    node.x = x + origin(node.pivotX, node.width, node.scaleX);
  }
  if (isSet(top) || isSet(bottom) || isSet(centerY)) {
    if (isSet(top) && isSet(bottom)) node.height = Math.max(0, (parentHeight - top - bottom) / span(node.scaleY));
    const y = start(top, bottom, centerY, parentHeight, node.height * node.scaleY);
    node.y = y + origin(node.pivotY, node.height, node.scaleY);
  }
}

const isSet = (value: number) => !Number.isNaN(value);
const span = (scale: number) => Math.abs(scale) || 1;

/** Start of the node's box in its parent. */
function start(near: number, far: number, centre: number, room: number, size: number): number {
  const length = Math.abs(size);
  if (isSet(near)) return near;
  if (isSet(far)) return room - far - length;
  return (room - length) / 2 + centre;
}

/** Distance from the start of the box to the pivot. Negative scales mirror the box. */
function origin(pivot: number, size: number, scale: number): number {
  return scale < 0 ? (pivot - size) * scale : pivot * scale;
}
