import type { Brush } from "./Skin.ts";

const clear = (colour: string): string => colour.replace(/[\d.]+\)$/, "0)");

/** A soft spot. `colour`: "rgba(…)" with the opacity of its centre; `tall`: vertical scale. */
export function spot(brush: Brush, x: number, y: number, radius: number, colour: string, tall = 1): void {
  brush.save();
  brush.translate(x, y);
  brush.scale(1, tall);
  const soft = brush.createRadialGradient(0, 0, 0, 0, 0, radius);
  soft.addColorStop(0, colour);
  soft.addColorStop(1, clear(colour));
  brush.fillStyle = soft;
  brush.fillRect(-radius, -radius, 2 * radius, 2 * radius);
  brush.restore();
}
