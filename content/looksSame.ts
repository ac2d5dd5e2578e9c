import { createCanvas, type ImageData, loadImage } from "@napi-rs/canvas";

/** Side in pixels of the squares whose mean colours are compared. Differences between encoders cancel out in them. */
const SQUARE_SIDE = 16;
/** Largest difference between two mean colours that counts as equal, of 255. */
const TOLERANCE = 3;

async function read(file: Buffer): Promise<ImageData> {
  const picture = await loadImage(file);
  const context = createCanvas(picture.width, picture.height).getContext("2d");
  context.drawImage(picture, 0, 0);
  return context.getImageData(0, 0, picture.width, picture.height);
}

/** A channel of the picture, with premultiplied alpha. */
const channel = ({ data }: ImageData, i: number): number => (i % 4 === 3 ? data[i] : (data[i] * data[i | 3]) / 255);

/** Whether two pictures differ only by their encoding. */
export async function looksSame(one: Buffer, other: Buffer): Promise<boolean> {
  const [a, b] = [await read(one), await read(other)];
  const { width, height } = a;
  if (b.width !== width || b.height !== height) return false;
  const columns = Math.ceil(width / SQUARE_SIDE);
  const apart = new Float32Array(columns * Math.ceil(height / SQUARE_SIDE) * 4);
  for (let i = 0; i < a.data.length; i += 1) {
    const pixel = i >> 2;
    const square = Math.floor(Math.floor(pixel / width) / SQUARE_SIDE) * columns + Math.floor((pixel % width) / SQUARE_SIDE);
    apart[square * 4 + (i & 3)] += channel(a, i) - channel(b, i);
  }
  return apart.every((sum) => Math.abs(sum) < TOLERANCE * SQUARE_SIDE ** 2);
}
