import type { Point } from "./Point.ts";

/** x' = a x + c y + tx, y' = b x + d y + ty */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

interface Transformed {
  x: number;
  y: number;
  pivotX: number;
  pivotY: number;
  scaleX: number;
  scaleY: number;
  rotation: number;
  skewX: number;
  skewY: number;
}

/** Radians per degree. */
export const RADIANS = Math.PI / 180;

/** Converts local coordinates to those of the parent. */
export function matrixOf(node: Transformed): Matrix {
  const { scaleX, scaleY, pivotX, pivotY } = node;
  let [a, b, c, d] = [scaleX, 0, 0, scaleY];
  if (node.rotation || node.skewX || node.skewY) {
    const ofX = (node.rotation + node.skewY) * RADIANS;
    const ofY = (node.rotation - node.skewX) * RADIANS;
    a = Math.cos(ofX) * scaleX;
    b = Math.sin(ofX) * scaleX;
    c = -Math.sin(ofY) * scaleY;
    d = Math.cos(ofY) * scaleY;
  }
  return { a, b, c, d, tx: node.x - a * pivotX - c * pivotY, ty: node.y - b * pivotX - d * pivotY };
}

export function apply(m: Matrix, { x, y }: Point): Point {
  return { x: m.a * x + m.c * y + m.tx, y: m.b * x + m.d * y + m.ty };
}

/** Undefined if the node has no area. */
export function applyInverse(m: Matrix, point: Point): Point | undefined {
  const area = m.a * m.d - m.b * m.c;
  if (!area) return undefined;
  const x = point.x - m.tx;
  const y = point.y - m.ty;
  return { x: (m.d * x - m.c * y) / area, y: (m.a * y - m.b * x) / area };
}
