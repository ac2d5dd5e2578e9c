import { createCanvas } from "@napi-rs/canvas";
import { SURFACES, type Surface, type SurfaceName } from "./surfaces.ts";

const COLUMNS = 4;
const ROWS = 6;
/** Pixels of one square, with a rim that repeats the far side, so that small versions of the picture don't mix neighbours. */
const SQUARE = 512;
const RIM = 16;
const INNER = SQUARE - 2 * RIM;
const QUALITY = 82;
const RELIEF_QUALITY = 84;
/** The game lights the relief by itself; this much of it is in the colours, too, for painted backgrounds and weak phones. */
const PAINTED_LIGHT = 0.55;

const wrap = (value: number): number => ((value % 1) + 1) % 1;

/** Where a surface lies in the picture: left, top, width and height as shares of it. */
export function squareOf(name: SurfaceName): [left: number, top: number, width: number, height: number] {
  const index = Object.keys(SURFACES).indexOf(name);
  const [width, height] = [SQUARE * COLUMNS, SQUARE * ROWS];
  const [column, row] = [index % COLUMNS, Math.floor(index / COLUMNS)];
  return [(column * SQUARE + RIM) / width, (row * SQUARE + RIM) / height, INNER / width, INNER / height];
}

/** What one pixel of the two pictures shows. */
interface Pixel {
  colour: readonly number[];
  /** How far it stands out, 0 to 1. */
  height: number;
}

function paintSquare(surface: Surface, put: (x: number, y: number, pixel: Pixel) => void): void {
  const { relief = 1 } = surface;
  const heights = new Float32Array(INNER * INNER);
  for (let y = 0; y < INNER; y += 1) {
    for (let x = 0; x < INNER; x += 1) heights[y * INNER + x] = surface.height((x + 0.5) / INNER, (y + 0.5) / INNER);
  }
  const at = (x: number, y: number): number => heights[((y + INNER) % INNER) * INNER + ((x + INNER) % INNER)] ?? 0;
  for (let y = -RIM; y < INNER + RIM; y += 1) {
    for (let x = -RIM; x < INNER + RIM; x += 1) {
      const slope = at(x + 1, y) - at(x - 1, y) + (at(x, y + 1) - at(x, y - 1)) * 1.4;
      const light = Math.min(1.5, Math.max(0.5, 1 + slope * relief * PAINTED_LIGHT));
      const height = at(x, y);
      const colour = surface.colour(wrap((x + 0.5) / INNER), wrap((y + 0.5) / INNER), height).map((part) => part * light);
      put(x + RIM, y + RIM, { colour, height: 1 - Math.min(1, relief) * (1 - height) });
    }
  }
}

/** The two pictures that the whole castle wears, in WebP. */
export interface Atlas {
  colours: Uint8Array;
  /** Green: how far the surface stands out; blue: how well it mirrors lamps. Half as large. */
  relief: Uint8Array;
}

export function paintAtlas(): Atlas {
  const [width, height] = [SQUARE * COLUMNS, SQUARE * ROWS];
  const [colours, relief, small] = [createCanvas(width, height), createCanvas(width, height), createCanvas(width / 2, height / 2)];
  Object.values(SURFACES).forEach((surface: Surface, index) => {
    const [seen, felt] = [colours, relief].map((canvas) => canvas.getContext("2d").createImageData(SQUARE, SQUARE));
    paintSquare(surface, (x, y, { colour: [red = 0, green = 0, blue = 0], height }) => {
      const at = (y * SQUARE + x) * 4;
      seen?.data.set([red, green, blue, 255], at);
      felt?.data.set([height * 255, height * 255, (surface.polish ?? 0.15) * height * 255, 255], at);
    });
    const [left, top] = [(index % COLUMNS) * SQUARE, Math.floor(index / COLUMNS) * SQUARE];
    if (seen) colours.getContext("2d").putImageData(seen, left, top);
    if (felt) relief.getContext("2d").putImageData(felt, left, top);
  });
  small.getContext("2d").drawImage(relief, 0, 0, width / 2, height / 2);
  return { colours: colours.toBuffer("image/webp", QUALITY), relief: small.toBuffer("image/webp", RELIEF_QUALITY) };
}
