import { createCanvas } from "@napi-rs/canvas";
import { Color } from "three";
import { dice } from "../noise.ts";

/** Faces round a crystal, and from its root to its tip. */
const [SIDES, EDGES] = [6, 3];
/** Pixels of the picture of one face. */
const [WIDE, HIGH] = [32, 64];
/** How brightly light from within reaches root, middle and tip, and where these faces end. */
const LIGHT = [0.95, 0.3, 0.35, 0.9] as const;
const CRACKS = 3;

/** The part of the picture that a face wears. */
export const facetArea = (side: number, edge: number): [number, number, number, number] => [side / SIDES, (EDGES - 1 - edge) / EDGES, 1 / SIDES, 1 / EDGES];

/** Light inside a crystal: it rises from the root, catches on cracks and gathers along the edges. Each face lets through its own share. */
export function paintGem(colour: string): Uint8Array {
  const canvas = createCanvas(SIDES * WIDE, EDGES * HIGH);
  const pen = canvas.getContext("2d");
  const shade = (light: number) => `#${new Color(colour).multiplyScalar(Math.min(1, light)).lerp(new Color("#ffffff"), Math.max(0, light - 0.7)).getHexString()}`;
  for (let side = 0; side < SIDES; side += 1) {
    for (let edge = 0; edge < EDGES; edge += 1) {
      const [left, top] = [side * WIDE, (EDGES - 1 - edge) * HIGH];
      const share = 0.15 + 1.1 * dice(side, edge, 3);
      const fill = pen.createLinearGradient(0, top + HIGH, 0, top);
      fill.addColorStop(0, shade(LIGHT[edge] * share));
      fill.addColorStop(1, shade(LIGHT[edge + 1] * share));
      pen.save();
      pen.beginPath();
      pen.rect(left, top, WIDE, HIGH);
      pen.clip();
      pen.fillStyle = fill;
      pen.fillRect(left, top, WIDE, HIGH);
      for (let i = 0; i < CRACKS; i += 1) {
        const [x, y, lean] = [dice(side, edge, i) * WIDE, dice(edge, i, side) * HIGH, (dice(i, side, edge) - 0.5) * WIDE];
        pen.strokeStyle = shade(0.9 * share);
        pen.globalAlpha = 0.35;
        pen.lineWidth = 1 + i * 2;
        pen.beginPath();
        pen.moveTo(left + x, top + y);
        pen.lineTo(left + x + lean, top + y + HIGH * 0.5);
        pen.stroke();
      }
      pen.globalAlpha = 0.6;
      pen.strokeStyle = shade(0.95);
      pen.lineWidth = 2;
      pen.strokeRect(left, top, WIDE, HIGH);
      pen.restore();
    }
  }
  return canvas.toBuffer("image/png");
}
