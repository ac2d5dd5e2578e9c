import { applyInverse, type Matrix, RADIANS } from "../matrix.ts";

/** A sector in coordinates of its own, which `matrix` takes to those of the box that it cuts. Angles are degrees. */
export interface Pie {
  matrix: Matrix;
  x: number;
  y: number;
  radius: number;
  from: number;
  to: number;
}

/** So many straight pieces stand for the arc: those of a full circle 100 wide are a seventh of a pixel off. */
const PIECES = 60;
/** Points on a pie's rim: the ends of all pieces, and the box's corners. */
export const RIM = PIECES + 1 + 4;

const angles = new Float64Array(RIM);

/** The share of a way that lies between 0 and `length`. */
function reach(start: number, way: number, length: number): number {
  return way ? Math.min(1, ((way > 0 ? length : 0) - start) / way) : 1;
}

/** Writes the outline of the pie's part in a box that holds its middle: that middle, then its rim, x and y in turn. */
export function cutPie(
  { matrix: m, x, y, radius, from, to }: Pie,
  width: number,
  height: number,
  outline: Float32Array,
): void {
  for (let i = 0; i <= PIECES; i++) angles[i] = from + ((to - from) * i) / PIECES;
  for (let i = 0; i < 4; i++) {
    const corner = applyInverse(m, { x: i % 2 ? width : 0, y: i < 2 ? 0 : height }) ?? { x, y };
    const turn = (((Math.atan2(corner.y - y, corner.x - x) / RADIANS - from) % 360) + 360) % 360;
    angles[PIECES + 1 + i] = Math.min(from + turn, to);
  }
  angles.sort();
  const middleX = (outline[0] = m.a * x + m.c * y + m.tx);
  const middleY = (outline[1] = m.b * x + m.d * y + m.ty);
  for (let i = 0; i < RIM; i++) {
    const along = Math.cos(angles[i] * RADIANS) * radius;
    const down = Math.sin(angles[i] * RADIANS) * radius;
    const wayX = m.a * along + m.c * down;
    const wayY = m.b * along + m.d * down;
    const share = Math.min(reach(middleX, wayX, width), reach(middleY, wayY, height));
    outline[i * 2 + 2] = middleX + wayX * share;
    outline[i * 2 + 3] = middleY + wayY * share;
  }
}
