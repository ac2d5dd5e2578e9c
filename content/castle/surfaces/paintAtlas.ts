import { createCanvas } from "@napi-rs/canvas";
import { SURFACES, type Surface, type SurfaceName } from "./surfaces.ts";

const COLUMNS = 4;
const ROWS = 6;
/** Pixels of a square with its rim. */
const SQUARE_PIXELS = 512;
/** Rim that repeats the opposite side, so that mipmaps don't mix neighbouring squares. */
const RIM_PIXELS = 16;
const INNER_PIXELS = SQUARE_PIXELS - 2 * RIM_PIXELS;
const COLOUR_QUALITY = 82;
const RELIEF_QUALITY = 84;
/**
 * Share of the relief's shading that is painted into the colours, for rendered backgrounds and slow phones. The game
 * adds its own.
 */
const PAINTED_LIGHT = 0.55;

const wrap = (value: number): number => ((value % 1) + 1) % 1;

/** Area of a surface in the texture: left, top, width and height as shares of it. */
export function squareOf(name: SurfaceName): [left: number, top: number, width: number, height: number] {
  const index = Object.keys(SURFACES).indexOf(name);
  const [width, height] = [SQUARE_PIXELS * COLUMNS, SQUARE_PIXELS * ROWS];
  const [column, row] = [index % COLUMNS, Math.floor(index / COLUMNS)];
  return [(column * SQUARE_PIXELS + RIM_PIXELS) / width, (row * SQUARE_PIXELS + RIM_PIXELS) / height, INNER_PIXELS / width, INNER_PIXELS / height];
}

/** A pixel of both textures. */
interface Pixel {
  colour: readonly number[];
  /** Height of the relief, 0 to 1. */
  height: number;
}

function paintSquare(surface: Surface, put: (x: number, y: number, pixel: Pixel) => void): void {
  const { relief = 1 } = surface;
  const heights = new Float32Array(INNER_PIXELS * INNER_PIXELS);
  for (let y = 0; y < INNER_PIXELS; y += 1) {
    for (let x = 0; x < INNER_PIXELS; x += 1) heights[y * INNER_PIXELS + x] = surface.height((x + 0.5) / INNER_PIXELS, (y + 0.5) / INNER_PIXELS);
  }
  const at = (x: number, y: number): number => heights[((y + INNER_PIXELS) % INNER_PIXELS) * INNER_PIXELS + ((x + INNER_PIXELS) % INNER_PIXELS)] ?? 0;
  for (let y = -RIM_PIXELS; y < INNER_PIXELS + RIM_PIXELS; y += 1) {
    for (let x = -RIM_PIXELS; x < INNER_PIXELS + RIM_PIXELS; x += 1) {
      const slope = at(x + 1, y) - at(x - 1, y) + (at(x, y + 1) - at(x, y - 1)) * 1.4;
      const light = Math.min(1.5, Math.max(0.5, 1 + slope * relief * PAINTED_LIGHT));
      const height = at(x, y);
      const colour = surface.colour(wrap((x + 0.5) / INNER_PIXELS), wrap((y + 0.5) / INNER_PIXELS), height).map((part) => part * light);
      put(x + RIM_PIXELS, y + RIM_PIXELS, { colour, height: 1 - Math.min(1, relief) * (1 - height) });
    }
  }
}

/** The castle's textures, as WebP. */
export interface Atlas {
  colours: Uint8Array;
  /** Green: height of the relief; blue: how strongly it reflects lamps. Half the resolution. */
  relief: Uint8Array;
}

export function paintAtlas(): Atlas {
  const [width, height] = [SQUARE_PIXELS * COLUMNS, SQUARE_PIXELS * ROWS];
  const [colours, relief, small] = [createCanvas(width, height), createCanvas(width, height), createCanvas(width / 2, height / 2)];
  Object.values(SURFACES).forEach((surface: Surface, index) => {
    const [seen, felt] = [colours, relief].map((canvas) => canvas.getContext("2d").createImageData(SQUARE_PIXELS, SQUARE_PIXELS));
    paintSquare(surface, (x, y, { colour: [red = 0, green = 0, blue = 0], height }) => {
      const at = (y * SQUARE_PIXELS + x) * 4;
      seen?.data.set([red, green, blue, 255], at);
      felt?.data.set([height * 255, height * 255, (surface.polish ?? 0.15) * height * 255, 255], at);
    });
    const [left, top] = [(index % COLUMNS) * SQUARE_PIXELS, Math.floor(index / COLUMNS) * SQUARE_PIXELS];
    if (seen) colours.getContext("2d").putImageData(seen, left, top);
    if (felt) relief.getContext("2d").putImageData(felt, left, top);
  });
  small.getContext("2d").drawImage(relief, 0, 0, width / 2, height / 2);
  return { colours: colours.toBuffer("image/webp", COLOUR_QUALITY), relief: small.toBuffer("image/webp", RELIEF_QUALITY) };
}
