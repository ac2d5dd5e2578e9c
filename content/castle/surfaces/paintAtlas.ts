import { createCanvas } from "@napi-rs/canvas";
import { SURFACES, type Surface, type SurfaceName } from "./surfaces.ts";

const SQUARES = 4;
/** Pixels of one square, with a rim that repeats the far side, so that small versions of the picture don't mix neighbours. */
const SQUARE = 512;
const RIM = 16;
const INNER = SQUARE - 2 * RIM;
const QUALITY = 84;

const wrap = (value: number): number => ((value % 1) + 1) % 1;

/** Where a surface lies in the picture: left, top, width and height as shares of it. */
export function squareOf(name: SurfaceName): [left: number, top: number, width: number, height: number] {
  const index = Object.keys(SURFACES).indexOf(name);
  const size = SQUARE * SQUARES;
  const [column, row] = [index % SQUARES, Math.floor(index / SQUARES)];
  return [(column * SQUARE + RIM) / size, (row * SQUARE + RIM) / size, INNER / size, INNER / size];
}

function paintSquare(surface: Surface, put: (x: number, y: number, pixel: readonly number[]) => void): void {
  const heights = new Float32Array(INNER * INNER);
  for (let y = 0; y < INNER; y += 1) {
    for (let x = 0; x < INNER; x += 1) heights[y * INNER + x] = surface.height((x + 0.5) / INNER, (y + 0.5) / INNER);
  }
  const at = (x: number, y: number): number => heights[((y + INNER) % INNER) * INNER + ((x + INNER) % INNER)] ?? 0;
  for (let y = -RIM; y < INNER + RIM; y += 1) {
    for (let x = -RIM; x < INNER + RIM; x += 1) {
      const slope = at(x + 1, y) - at(x - 1, y) + (at(x, y + 1) - at(x, y - 1)) * 1.4;
      const light = Math.min(1.7, Math.max(0.4, 1 + slope * (surface.relief ?? 1)));
      put(
        x + RIM,
        y + RIM,
        surface.colour(wrap((x + 0.5) / INNER), wrap((y + 0.5) / INNER), at(x, y)).map((part) => part * light),
      );
    }
  }
}

/** The one picture that the whole castle wears, as a JPEG. */
export function paintAtlas(): Uint8Array {
  const canvas = createCanvas(SQUARE * SQUARES, SQUARE * SQUARES);
  const brush = canvas.getContext("2d");
  Object.values(SURFACES).forEach((surface: Surface, index) => {
    const square = brush.createImageData(SQUARE, SQUARE);
    paintSquare(surface, (x, y, [red = 0, green = 0, blue = 0]) => {
      square.data.set([red, green, blue, 255], (y * SQUARE + x) * 4);
    });
    brush.putImageData(square, (index % SQUARES) * SQUARE, Math.floor(index / SQUARES) * SQUARE);
  });
  return canvas.toBuffer("image/jpeg", QUALITY);
}
