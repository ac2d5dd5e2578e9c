import type { Brush } from "./Brush.ts";

/** A dark strip that fades out to both sides, with thin lines along its edges. */
export function fadingStrip({ context, width, height }: Brush, colour: string, line: string): void {
  const across = (middle: string) => {
    const shade = context.createLinearGradient(0, 0, width, 0);
    const clear = middle.replace(/[\d.]+\)$/, "0)");
    shade.addColorStop(0, clear);
    shade.addColorStop(0.38, middle);
    shade.addColorStop(0.62, middle);
    shade.addColorStop(1, clear);
    return shade;
  };
  context.fillStyle = across(colour);
  context.fillRect(0, 3, width, height - 6);
  context.fillStyle = across(line);
  context.fillRect(0, 4, width, 1.5);
  context.fillRect(0, height - 5.5, width, 1.5);
}
