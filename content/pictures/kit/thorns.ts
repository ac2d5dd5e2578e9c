/*
 * Builds a rectangular frame with a row of spikes on each side and hands them to the brush as one
 * shape, so material, outline and shadow are applied in a single call. The sides are walked
 * clockwise from the upper left corner. That direction decides which way the spikes point.
 */
import type { Brush, Shape } from "./Brush.ts";
import type { MaterialName } from "./materials.ts";
import { all, DARK, polygon } from "./parts.ts";

/** Thorns along the edge of a frame. */
export function thorns(brush: Brush, inset: number, size: number, material: MaterialName = "iron"): void {
  const { width, height } = brush;
  const spikes: Shape[] = [];
  const along = (fromX: number, fromY: number, toX: number, toY: number): void => {
    const length = Math.hypot(toX - fromX, toY - fromY);
    // A side of 400 with a size of 10 gets 19 spikes, about 21 apart.
    const count = Math.round(length / (size * 2.1));
    const [dx, dy] = [(toX - fromX) / length, (toY - fromY) / length];
    for (let i = 0; i < count; i += 1) {
      const place = ((i + 0.5) / count) * length;
      const [x, y] = [fromX + dx * place, fromY + dy * place];
      // Long and short spikes alternate, while the lean repeats in threes, so the pattern recurs
      // after six.
      const reach = size * (i % 2 ? 1 : 0.62);
      const lean = (i % 3) - 1;
      spikes.push(
        polygon(
          x - dx * size * 0.34,
          y - dy * size * 0.34,
          x + dy * reach + dx * lean * size * 0.3,
          y - dx * reach + dy * lean * size * 0.3,
          x + dx * size * 0.34,
          y + dy * size * 0.34,
        ),
      );
    }
  };
  // Reversing a side would turn its spikes inwards. They reach up to `size` beyond the line, so a
  // smaller inset lets them leave the canvas.
  along(inset, inset, width - inset, inset);
  along(width - inset, inset, width - inset, height - inset);
  along(width - inset, height - inset, inset, height - inset);
  along(inset, height - inset, inset, inset);
  const frame: Shape = (context) => {
    context.lineWidth = size * 0.62;
    context.strokeStyle = "white";
    context.lineJoin = "round";
    context.strokeRect(inset, inset, width - inset * 2, height - inset * 2);
  };
  brush.fill(material, all(frame, ...spikes), { outline: [DARK, 1.6], shadow: 4 });
}
