import { type Canvas, createCanvas, type Image, loadImage } from "@napi-rs/canvas";
import { readFile } from "node:fs/promises";

/** Opacity from which a pixel belongs to the figure. The glow round it is less opaque. */
const FIGURE_ALPHA = 245;

const portraitOf = async (catcher: number): Promise<Image> =>
  loadImage(await readFile(new URL(`../../../public/headIconiii/vs_${catcher}.png`, import.meta.url)));

const [hangman, joker, gambler, doll] = await Promise.all([2001, 2003, 2004, 2005].map(portraitOf));

/** Portraits of hunters from head to hips. */
export const catchers = { hangman, joker, gambler, doll };

/** A portrait without its glow, as an opaque shape. */
export function silhouette(portrait: Image): Canvas {
  const canvas = createCanvas(portrait.width, portrait.height);
  const context = canvas.getContext("2d");
  context.drawImage(portrait, 0, 0);
  const pixels = context.getImageData(0, 0, canvas.width, canvas.height);
  for (let i = 3; i < pixels.data.length; i += 4) pixels.data[i] = pixels.data[i] > FIGURE_ALPHA ? 255 : 0;
  context.putImageData(pixels, 0, 0);
  return canvas;
}
