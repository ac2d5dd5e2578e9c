import { createCanvas, type ImageData, loadImage } from "@napi-rs/canvas";

/** Pixels along each side of the squares whose mean colours are compared: what only an encoder has changed cancels out in them. */
const SQUARE = 16;
/** How far two colours may lie apart, of 255. */
const UNSEEN = 3;

async function read(file: Buffer): Promise<ImageData> {
  const picture = await loadImage(file);
  const context = createCanvas(picture.width, picture.height).getContext("2d");
  context.drawImage(picture, 0, 0);
  return context.getImageData(0, 0, picture.width, picture.height);
}

/** Red, green and blue as far as they are seen, and how opaque a pixel is. */
const seen = ({ data }: ImageData, i: number): number => (i % 4 === 3 ? data[i] : (data[i] * data[i | 3]) / 255);

/** Whether nobody could tell two pictures apart. */
export async function looksSame(one: Buffer, other: Buffer): Promise<boolean> {
  const [a, b] = [await read(one), await read(other)];
  const { width, height } = a;
  if (b.width !== width || b.height !== height) return false;
  const columns = Math.ceil(width / SQUARE);
  const apart = new Float32Array(columns * Math.ceil(height / SQUARE) * 4);
  for (let i = 0; i < a.data.length; i += 1) {
    const pixel = i >> 2;
    const square = Math.floor(Math.floor(pixel / width) / SQUARE) * columns + Math.floor((pixel % width) / SQUARE);
    apart[square * 4 + (i & 3)] += seen(a, i) - seen(b, i);
  }
  return apart.every((sum) => Math.abs(sum) < UNSEEN * SQUARE ** 2);
}
