import { createCanvas } from "@napi-rs/canvas";
import { Color } from "three";
import { randomAt } from "../noise.ts";

/** Faces round a crystal, and rows of faces from its root to its tip. */
const [SIDES, EDGES] = [6, 3];
/** Width and height of the texture of one face, in pixels. */
const [FACE_WIDTH, FACE_HEIGHT] = [32, 64];
/** Intensity of the inner light at root, middle and tip, and at the upper end of the tip's faces. */
const LIGHT_LEVELS = [0.95, 0.3, 0.35, 0.9] as const;
const CRACK_COUNT = 3;

/** Area of the texture for a face: left, top, width and height. */
export const facetArea = (side: number, edge: number): [number, number, number, number] => [side / SIDES, (EDGES - 1 - edge) / EDGES, 1 / SIDES, 1 / EDGES];

/**
 * Texture of the light inside a crystal: it rises from the root, and is brighter at cracks and edges. The faces differ
 * in brightness.
 */
export function paintGem(colour: string): Uint8Array {
  const canvas = createCanvas(SIDES * FACE_WIDTH, EDGES * FACE_HEIGHT);
  const pen = canvas.getContext("2d");
  const shade = (light: number) => `#${new Color(colour).multiplyScalar(Math.min(1, light)).lerp(new Color("#ffffff"), Math.max(0, light - 0.7)).getHexString()}`;
  for (let side = 0; side < SIDES; side += 1) {
    for (let edge = 0; edge < EDGES; edge += 1) {
      const [left, top] = [side * FACE_WIDTH, (EDGES - 1 - edge) * FACE_HEIGHT];
      const share = 0.15 + 1.1 * randomAt(side, edge, 3);
      const fill = pen.createLinearGradient(0, top + FACE_HEIGHT, 0, top);
      fill.addColorStop(0, shade(LIGHT_LEVELS[edge] * share));
      fill.addColorStop(1, shade(LIGHT_LEVELS[edge + 1] * share));
      pen.save();
      pen.beginPath();
      pen.rect(left, top, FACE_WIDTH, FACE_HEIGHT);
      pen.clip();
      pen.fillStyle = fill;
      pen.fillRect(left, top, FACE_WIDTH, FACE_HEIGHT);
      for (let i = 0; i < CRACK_COUNT; i += 1) {
        const [x, y, lean] = [randomAt(side, edge, i) * FACE_WIDTH, randomAt(edge, i, side) * FACE_HEIGHT, (randomAt(i, side, edge) - 0.5) * FACE_WIDTH];
        pen.strokeStyle = shade(0.9 * share);
        pen.globalAlpha = 0.35;
        pen.lineWidth = 1 + i * 2;
        pen.beginPath();
        pen.moveTo(left + x, top + y);
        pen.lineTo(left + x + lean, top + y + FACE_HEIGHT * 0.5);
        pen.stroke();
      }
      pen.globalAlpha = 0.6;
      pen.strokeStyle = shade(0.95);
      pen.lineWidth = 2;
      pen.strokeRect(left, top, FACE_WIDTH, FACE_HEIGHT);
      pen.restore();
    }
  }
  return canvas.toBuffer("image/png");
}
