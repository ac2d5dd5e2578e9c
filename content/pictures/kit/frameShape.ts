import type { Brush } from "./Brush.ts";
import { all } from "./parts.ts";

/** The outline of the picture as a rounded frame. */
export function frameShape({ width, height }: Brush, thick: number, radius = 7) {
  return all((context) => {
    context.lineWidth = thick;
    context.strokeStyle = "white";
    context.beginPath();
    context.roundRect(thick / 2 + 2, thick / 2 + 2, width - thick - 4, height - thick - 4, radius);
    context.stroke();
  });
}
