/*
 * Paints relief on bare skin in two passes. Soft furrows and lights come first, one pair for each
 * entry of the table, drawn in a frame scaled so that the entry becomes a unit circle. Curved
 * veins with a light line beside them then go on top. Both passes take their opacity from `depth`.
 */
import type { Paint } from "./Skin.ts";

/** Muscles: position round and along the part, half width and half length, as shares. */
const MUSCLES = [
  [0.5, 0.36, 0.15, 0.16],
  [0.2, 0.3, 0.13, 0.2],
  [0.8, 0.3, 0.13, 0.2],
  [0, 0.4, 0.12, 0.16],
  [1, 0.4, 0.12, 0.16],
  [0.36, 0.72, 0.13, 0.2],
  [0.68, 0.7, 0.12, 0.2],
] as const;

/** Muscles with furrows between them and branching veins, for bare arms and necks. */
export const sinews =
  (furrow: string, vein: string, light: string, depth = 0.5): Paint =>
  (brush, width, height) => {
    for (const [u, v, wide, long] of MUSCLES) {
      brush.save();
      brush.translate(u * width, v * height);
      brush.scale(wide * width, long * height);
      for (const [colour, from, to, down] of [[furrow, 0.6, 1.25, 0.12], [light, 0, 0.85, -0.1]] as const) {
        const swell = brush.createRadialGradient(0, down, from, 0, down, to);
        // Each gradient fades to its own hue, made by appending "00", so `furrow` and `light` have
        // to be six-digit hex colours; an "rgba(…)" string would become an invalid stop.
        const [inner, outer] = colour === light ? [colour, `${colour}00`] : [`${colour}00`, colour];
        swell.addColorStop(0, inner);
        swell.addColorStop(1, outer);
        brush.globalAlpha = depth * (colour === light ? 0.7 : 0.8);
        brush.fillStyle = swell;
        brush.beginPath();
        brush.ellipse(0, down, to, to, 0, 0, Math.PI * 2);
        brush.fill();
      }
      brush.restore();
    }
    brush.lineCap = "round";
    for (let i = 0; i < 7; i += 1) {
      // The fractional steps scatter the veins without a visible grid. The lowest is i = 5: it
      // starts at 0.12 + 0.5 × 0.91, about 0.57 of the height, and ends near 0.85.
      const x = ((i * 0.618034 + 0.2) % 1) * width;
      const y = height * (0.12 + 0.5 * ((i * 0.381966) % 1));
      const bend = width * 0.06 * (i % 2 ? 1 : -1);
      for (const [colour, aside, line] of [[vein, 0, 1.5], [light, -0.9, 0.7]] as const) {
        brush.strokeStyle = colour;
        brush.lineWidth = line;
        brush.globalAlpha = depth * 0.9;
        brush.beginPath();
        brush.moveTo(x + aside, y);
        brush.bezierCurveTo(x + bend + aside, y + height * 0.1, x - bend + aside, y + height * 0.16, x + aside, y + height * 0.28);
        brush.moveTo(x + aside, y + height * 0.12);
        brush.quadraticCurveTo(x + bend * 1.6 + aside, y + height * 0.16, x + bend * 1.8 + aside, y + height * 0.26);
        brush.stroke();
      }
    }
    brush.globalAlpha = 1;
  };
