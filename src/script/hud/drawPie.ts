import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Where a pie's middle lies in its node, and its radius. */
export interface PieShape {
  x: number;
  y: number;
  radius: number;
}

/** Pixels of a pie's radius up to which two degrees can't be seen. */
const SMALL = 40;

/** Fills a mask between two angles: what it covers shows there. Colours don't matter in a mask. */
export function drawPie({ graphics }: Node2D, { x, y, radius }: PieShape, from: number, to: number): void {
  // Less than a degree can't be seen, and every new drawing costs time.
  const step = radius < SMALL ? 2 : 1;
  const [start, end] = [from, to].map((angle) => Math.round(angle / step) * step);
  const [present] = graphics.shapes;
  if (present?.kind === "sector" && present.from === start && present.to === end) return;
  if (present?.kind === "circle" && end - start >= 360) return;
  graphics.clear();
  graphics.fillSector(x, y, radius, start, end, "#000000");
}
