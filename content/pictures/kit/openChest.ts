import type { Brush } from "./Brush.ts";
import type { MaterialName } from "./materials.ts";
import { box, DARK, disc, polygon } from "./parts.ts";

/** Positions of coins: share of the width, and pixels above the chest's edge. */
const coins = [[0.36, 14], [0.47, 22], [0.58, 20], [0.67, 11], [0.22, 2], [0.31, 5], [0.41, 8], [0.52, 9], [0.62, 5], [0.72, 3], [0.79, 0]] as const;

/**
 * The chest of `chest` with an open lid and shining gold, in a taller picture. `closedHeight`: height of the picture of
 * the shut chest.
 */
export function openChest(brush: Brush, wood: MaterialName, metal: MaterialName, closedHeight: number): void {
  const { width: w, height } = brush;
  const [left, right] = [w * 0.12, w * 0.88];
  const [edge, foot, top] = [height - closedHeight * 0.52, height - closedHeight * 0.12, height - closedHeight * 1.1];
  const line = { outline: [DARK, w * 0.014] as const, shadow: w * 0.02 };
  const lid = (grow: number) => polygon(left + 4 - grow, edge, left - 8 - grow, top + 26, left + 12 - grow, top - grow, right - 12 + grow, top - grow, right + 8 + grow, top + 26, right - 4 + grow, edge);
  brush.fill(metal, lid(5), line);
  brush.fill("darkRed", lid(-4), { outline: [DARK, w * 0.008] });
  brush.glow(w / 2, edge - 8, w * 0.42, "#ffb347", 1, 0.7);
  brush.glow(w / 2, edge - 8, w * 0.3, "#fff0b8", 1, 0.5);
  for (const [x, y] of coins) brush.fill("paleGold", disc(w * x, edge - y, w * 0.05), { outline: [DARK, 1.2] });
  brush.fill(wood, box(left, edge, right - left, foot - edge, w * 0.03), line);
  for (const share of [0.16, 0.5, 0.84]) {
    const x = left + (right - left) * share;
    brush.fill(metal, box(x - w * 0.035, edge, w * 0.07, foot - edge, 1), { outline: [DARK, w * 0.008] });
  }
  brush.fill(metal, box(left, edge - 2, right - left, closedHeight * 0.06, 1), { outline: [DARK, w * 0.008] });
}
