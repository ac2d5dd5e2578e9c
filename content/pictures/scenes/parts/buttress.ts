/*
 * Builds a buttress from the bottom up as one or two blocks, each closed by a sloping top and two
 * side triangles.
 */
import type { Zone } from "../../../castle/Zone.ts";

const STONE = "#a8aab6";

/** A stepped pier with sloping tops before a wall that faces +z. */
export function buttress({ mesh }: Zone, x: number, foot: number, top: number): void {
  // Only a buttress that starts at 0 gets the deep lower step, and then `top` must exceed about
  // 5.4 to leave the upper block any height.
  const steps = foot ? [[top, 0.5]] : [[6.1, 1.15], [top, 0.5]];
  let low = foot;
  for (const [high, deep] of steps) {
    const [half, slope] = [0.29 + deep * 0.08, deep * 1.1];
    mesh.surface("ashlar", STONE).box([x, (low + high - slope) / 2, deep / 2], [half * 2, high - slope - low, deep], "-y+y-z");
    mesh.surface("slabs", "#d0d0dc").face([x - half, high - slope, deep + 0.06], [x + half, high - slope, deep + 0.06], [x + half, high, 0], [x - half, high, 0]);
    for (const side of [-1, 1]) {
      const edge: [number, number, number][] = [[x + side * half, high - slope, 0], [x + side * half, high - slope, deep], [x + side * half, high, 0]];
      mesh.surface("ashlar", STONE).face(...(side < 0 ? edge : edge.toReversed()));
    }
    // The next block starts where the slope begins, at 4.84 rather than 6.1 after the lower step,
    // so no gap shows behind it.
    low = high - slope;
  }
}
