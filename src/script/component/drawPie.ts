import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Where the middle of a pie lies in its node, both ways, and its radius. */
export interface PieShape {
  middle: number;
  radius: number;
}

/** Fills a mask between two angles: what it covers shows there. Colours don't matter in a mask. */
export function drawPie({ graphics }: Node2D, { middle, radius }: PieShape, from: number, to: number): void {
  const [start, end] = [Math.round(from), Math.round(to)];
  const [present] = graphics.shapes;
  if (present?.kind === "sector" && present.from === start && present.to === end) return;
  graphics.clear();
  graphics.fillSector(middle, middle, radius, start, end, "#000000");
}
