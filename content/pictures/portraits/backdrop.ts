/*
 * Paints what lies behind a portrait and the shading that ties a picture together. The halo is
 * built from back to front: glow, rays, dark disc, coloured light, rings and symbols. The two
 * darkening functions work on pixels already present, so they belong after whatever they should
 * dim. All of them set the blending mode or fill style of the brush's shared context.
 */
import type { Brush } from "../kit/Brush.ts";
import { all, DARK, disc, polygon } from "../kit/parts.ts";
import type { Sitter } from "./sitters.ts";

/** Draws with additive blending. */
export function withAdditiveBlending(brush: Brush, draw: () => void): void {
  // `draw` has to finish synchronously, since the normal mode returns right after it.
  brush.context.globalCompositeOperation = "lighter";
  draw();
  brush.context.globalCompositeOperation = "source-over";
}

/** A disc of light behind a head, in a golden ring with the character's symbols. */
export function halo(brush: Brush, { colour, symbol }: Sitter, x: number, y: number, radius: number): void {
  const { context } = brush;
  withAdditiveBlending(brush, () => brush.glow(x, y, radius * 2, colour, 0.5));
  const rays = Array.from({ length: 24 }, (_, i) => {
    const angle = ((i + 0.5) / 24) * Math.PI * 2;
    // Rays stand 15 degrees apart, the even ones longer.
    const [near, far] = [radius * 1.05, radius * (i % 2 ? 1.2 : 1.34)];
    const at = (turn: number, reach: number) => [x + Math.cos(angle + turn) * reach, y + Math.sin(angle + turn) * reach];
    return polygon(...at(-0.05, near), ...at(0, far), ...at(0.05, near));
  });
  brush.fill("gold", all(...rays), { outline: [DARK, 0.6], opacity: 0.8 });

  const ground = context.createRadialGradient(x, y, radius * 0.2, x, y, radius);
  // Two hex digits of opacity are appended, so `colour` must have the form #rrggbb; `e0` is 224 of
  // 255, about 88%.
  ground.addColorStop(0, `${colour}e0`);
  ground.addColorStop(0.65, `${colour}70`);
  ground.addColorStop(1, `${colour}28`);
  brush.fill("night", disc(x, y, radius));
  context.fillStyle = ground;
  disc(x, y, radius)(context);
  brush.fill("gold", all(disc(x, y, radius * 1.04, radius * 0.99), disc(x, y, radius * 0.78, radius * 0.765)), { outline: [DARK, 0.8] });
  if (!symbol) return;
  const count = 14;
  for (let i = 0; i < count; i += 1) {
    const angle = ((i + 0.5) / count) * Math.PI * 2 - Math.PI / 2;
    // Halfway between the golden rings, whose facing edges lie at 0.78 and 0.99 of the radius.
    const reach = radius * 0.885;
    // The added 90 degrees point each symbol's foot at the centre: the first stands at about -77
    // degrees and is turned by 13.
    brush.symbol(symbol, "paleGold", x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, radius * 0.19, {
      turn: (angle * 180) / Math.PI + 90,
      opacity: 0.95,
    });
  }
}

/** Darkens the picture except for its middle. */
export function vignette({ context, width, height }: Brush, strength: number): void {
  const shade = context.createRadialGradient(width / 2, height * 0.42, height * 0.28, width / 2, height * 0.45, height * 0.68);
  shade.addColorStop(0, "rgba(5, 3, 10, 0)");
  shade.addColorStop(1, `rgba(5, 3, 10, ${strength})`);
  // Paints only where the picture already has pixels, so clear areas stay clear.
  context.globalCompositeOperation = "source-atop";
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);
  context.globalCompositeOperation = "source-over";
}

/** Darkens the picture below `top`. */
export function darkenBelow({ context, width, height }: Brush, top: number, strength: number): void {
  const shade = context.createLinearGradient(0, top, 0, height);
  // Starting from zero opacity avoids a visible edge at `top`.
  shade.addColorStop(0, "rgba(8, 5, 16, 0)");
  shade.addColorStop(1, `rgba(8, 5, 16, ${strength})`);
  context.globalCompositeOperation = "source-atop";
  context.fillStyle = shade;
  context.fillRect(0, top, width, height - top);
  context.globalCompositeOperation = "source-over";
}
