import type { Brush } from "./Brush.ts";

/** Opacity along the strip: [share of the width, opacity]. */
const OPACITY_STOPS = [
  [0, 0],
  [0.11, 0.75],
  [0.3, 1],
  [0.7, 1],
  [0.89, 0.75],
  [1, 0],
] as const;

/** A dark strip that fades out to both sides, with thin lines along its edges. */
export function fadingStrip({ context, width, height }: Brush, colour: string, line: string): void {
  const across = (middle: string) => {
    const shade = context.createLinearGradient(0, 0, width, 0);
    for (const [place, opacity] of OPACITY_STOPS) {
      shade.addColorStop(place, middle.replace(/[\d.]+(?=\)$)/, (full) => String(Number(full) * opacity)));
    }
    return shade;
  };
  context.fillStyle = across(colour);
  context.fillRect(0, 3, width, height - 6);
  context.fillStyle = across(line);
  context.fillRect(0, 4, width, 1.5);
  context.fillRect(0, height - 5.5, width, 1.5);
}
