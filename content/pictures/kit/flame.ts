import type { Brush } from "./Brush.ts";
import { all } from "./parts.ts";

/** A candle's flame round (x, y). `size`: distance from its middle to its tip. */
export function flame(brush: Brush, x: number, y: number, size: number): void {
  const drop = (share: number) =>
    all((context) => {
      const reach = size * share;
      context.beginPath();
      context.moveTo(x, y - reach * 1.25);
      context.bezierCurveTo(x + reach * 0.9, y - reach * 0.1, x + reach * 0.7, y + reach * 0.9, x, y + reach * 0.9);
      context.bezierCurveTo(x - reach * 0.7, y + reach * 0.9, x - reach * 0.9, y - reach * 0.1, x, y - reach * 1.25);
      context.fill();
    });
  brush.fill("fire", drop(1));
  brush.fill("paleGold", drop(0.6));
}
