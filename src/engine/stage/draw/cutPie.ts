import { applyInverse, type Matrix, RADIANS } from "../matrix.ts";

/** A sector in local coordinates; `matrix` converts them to those of the masked box. Angles in degrees. */
export interface Pie {
  matrix: Matrix;
  x: number;
  y: number;
  radius: number;
  from: number;
  to: number;
}

/** Segments of the arc. With a radius of 100 they deviate by a seventh of a pixel. */
const ARC_SEGMENTS = 60;
/** Points on the rim: the ends of the segments and the corners of the box. */
export const RIM_POINTS = ARC_SEGMENTS + 1 + 4;

const angles = new Float64Array(RIM_POINTS);

/** Share of a line from `start` along `way` that lies between 0 and `length`. */
function shareInside(start: number, way: number, length: number): number {
  return way ? Math.min(1, ((way > 0 ? length : 0) - start) / way) : 1;
}

/**
 * Clips a pie to a box that contains its centre. Writes the centre and the rim to `outline`, as alternating x and y.
 */
export function cutPie(
  { matrix: m, x, y, radius, from, to }: Pie,
  width: number,
  height: number,
  outline: Float32Array,
): void {
  for (let i = 0; i <= ARC_SEGMENTS; i++) angles[i] = from + ((to - from) * i) / ARC_SEGMENTS;
  for (let i = 0; i < 4; i++) {
    const corner = applyInverse(m, { x: i % 2 ? width : 0, y: i < 2 ? 0 : height }) ?? { x, y };
    const turn = (((Math.atan2(corner.y - y, corner.x - x) / RADIANS - from) % 360) + 360) % 360;
    angles[ARC_SEGMENTS + 1 + i] = Math.min(from + turn, to);
  }
  angles.sort();
  const middleX = (outline[0] = m.a * x + m.c * y + m.tx);
  const middleY = (outline[1] = m.b * x + m.d * y + m.ty);
  for (let i = 0; i < RIM_POINTS; i++) {
    const along = Math.cos(angles[i] * RADIANS) * radius;
    const down = Math.sin(angles[i] * RADIANS) * radius;
    const wayX = m.a * along + m.c * down;
    const wayY = m.b * along + m.d * down;
    const share = Math.min(shareInside(middleX, wayX, width), shareInside(middleY, wayY, height));
    outline[i * 2 + 2] = middleX + wayX * share;
    outline[i * 2 + 3] = middleY + wayY * share;
  }
}
