/*
 * Paints a chest from back to front: wooden body, curved lid, three metal straps, the band over
 * the lid's seam, and the lock with its dark spot. The order matters, since each fill covers the
 * ones before it. Nearly all measures are shares of the picture's width or height, so the chest
 * follows its proportions.
 */
import type { Brush } from "./Brush.ts";
import type { MaterialName } from "./materials.ts";
import { box, DARK, disc, polygon } from "./parts.ts";

/** A shut chest at the foot of the picture. */
export function chest(brush: Brush, wood: MaterialName, metal: MaterialName): void {
  const { width: w, height: h } = brush;
  const [left, right, top, lid, foot] = [w * 0.12, w * 0.88, h * 0.2, h * 0.48, h * 0.88];
  const line = { outline: [DARK, w * 0.014] as const, shadow: w * 0.02 };
  brush.fill(wood, box(left, lid, right - left, foot - lid, w * 0.03), line);
  brush.fill(
    wood,
    (context) => {
      context.beginPath();
      context.moveTo(left, lid);
      context.bezierCurveTo(left, top - h * 0.04, right, top - h * 0.04, right, lid);
      context.fill();
    },
    line,
  );
  for (const share of [0.16, 0.5, 0.84]) {
    const x = left + (right - left) * share;
    brush.fill(metal, box(x - w * 0.035, lid, w * 0.07, foot - lid, 1), { outline: [DARK, w * 0.008] });
    // The lid's curve peaks 0.24 of the height above its seam and is lower at the sides, so the
    // middle strap can rise further than the outer ones without sticking out.
    const rise = h * (share === 0.5 ? 0.225 : 0.155);
    brush.fill(metal, polygon(x - w * 0.035, lid, x - w * 0.03, lid - rise, x + w * 0.03, lid - rise, x + w * 0.035, lid), {
      outline: [DARK, w * 0.008],
    });
  }
  brush.fill(metal, box(left, lid - h * 0.035, right - left, h * 0.07, 1), { outline: [DARK, w * 0.008] });
  brush.fill(metal, box(w * 0.43, lid - h * 0.03, w * 0.14, h * 0.17, w * 0.02), { outline: [DARK, w * 0.012] });
  brush.fill("ink", disc(w * 0.5, lid + h * 0.04, w * 0.025));
}
