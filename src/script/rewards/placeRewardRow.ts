import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Distance in pixels and scale of the cells, by their number. */
const steps = [
  { most: 6, step: 200, scale: 1 },
  { most: 9, step: 140, scale: 0.7 },
  { most: Infinity, step: 100, scale: 0.5 },
];

/** Lines cells up in the middle of their box. */
export function placeRewardRow(cells: readonly Node2D[]): void {
  const { step, scale } = steps.find(({ most }) => cells.length <= most)!;
  for (const [index, cell] of cells.entries()) {
    cell.scaleX = cell.scaleY = scale;
    cell.centerX = step * (index - (cells.length - 1) / 2);
  }
}
