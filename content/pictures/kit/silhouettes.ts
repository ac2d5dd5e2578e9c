import { type Canvas, createCanvas, loadImage } from "@napi-rs/canvas";
import { readFile } from "node:fs/promises";

/** The glow round a portrait is less opaque. */
const SOLID = 245;

async function silhouetteOf(catcher: number): Promise<Canvas> {
  const image = await loadImage(await readFile(new URL(`../../../public/headIconiii/vs_${catcher}.png`, import.meta.url)));
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext("2d");
  context.drawImage(image, 0, 0);
  const pixels = context.getImageData(0, 0, image.width, image.height);
  for (let i = 3; i < pixels.data.length; i += 4) pixels.data[i] = pixels.data[i] > SOLID ? 255 : 0;
  context.putImageData(pixels, 0, 0);
  return canvas;
}

const [hangman, joker, gambler] = await Promise.all([2001, 2003, 2004].map(silhouetteOf));

/** Catchers from head to hips, as they stand before a light. */
export const silhouettes = { hangman, joker, gambler };
