import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Centre and radius of a sector, in pixels of its node. */
export interface PieShape {
  x: number;
  y: number;
  radius: number;
}

/** Radius in pixels up to which sectors are drawn in steps of two degrees instead of one. */
const SMALL_RADIUS = 40;

/** Draws a sector into a mask node, from one angle to another in degrees. */
export function drawPie({ graphics }: Node2D, { x, y, radius }: PieShape, from: number, to: number): void {
  // Skip invisible changes: each new drawing costs time.
  const step = radius < SMALL_RADIUS ? 2 : 1;
  const [start, end] = [from, to].map((angle) => Math.round(angle / step) * step);
  const [present] = graphics.shapes;
  if (present?.kind === "sector" && present.from === start && present.to === end) return;
  if (present?.kind === "circle" && end - start >= 360) return;
  graphics.clear();
  graphics.fillSector(x, y, radius, start, end, "#000000");
}
