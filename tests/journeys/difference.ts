import { createCanvas, loadImage } from "@napi-rs/canvas";

/** Squares of a picture from left to right, and from top to bottom. */
const [COLUMNS, ROWS] = [84, 47];

/** A picture as one sees it from far away, where edges of letters and a flame's next moment are no difference. */
async function fromAfar(file: string): Promise<Uint8ClampedArray> {
  const context = createCanvas(COLUMNS, ROWS).getContext("2d");
  context.imageSmoothingQuality = "high";
  context.drawImage(await loadImage(file), 0, 0, COLUMNS, ROWS);
  return context.getImageData(0, 0, COLUMNS, ROWS).data;
}

/** How much two pictures differ from afar: 0 for the same, 1 for black and white. */
export async function difference(one: string, other: string): Promise<number> {
  const [a, b] = await Promise.all([fromAfar(one), fromAfar(other)]);
  return a.reduce((sum, value, i) => sum + Math.abs(value - b[i]), 0) / (255 * 3 * COLUMNS * ROWS);
}
