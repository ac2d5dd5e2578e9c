import { createCanvas } from "@napi-rs/canvas";
import type { Paint } from "./Skin.ts";

/**
 * Height of a surface at a point of its picture, as a share of the picture's width. Both coordinates run from 0 to 1
 * from the upper left.
 */
export type Relief = (x: number, y: number) => number;

export interface Clay {
  /** Colour of the shadows: "r,g,b". */
  shadow: string;
  /** Colour of the highlights: "r,g,b". */
  light: string;
  /** Strength of the shading of slopes. */
  slopes?: number;
  /** Strength of the shading of hollows. */
  hollows?: number;
}

/** Pixels for each unit of the picture. */
const PIXELS_PER_UNIT = 2;
const AREA_MARGIN = 3;
/** Radii in pixels within which hollows are found: for wrinkles, and for sockets. */
const HOLLOW_RADII = [4, 16] as const;
/** Direction of the light, upwards and towards the viewer. */
const LIGHT = { up: 0.8, ahead: 0.6 };

/** A box blur. */
function blur(heights: Float32Array, wide: number, tall: number, reach: number): Float32Array {
  const along = (from: Float32Array, count: number, lines: number, step: number, next: number): Float32Array => {
    const to = new Float32Array(from.length);
    for (let line = 0; line < lines; line += 1) {
      const at = (i: number): number => from[line * next + Math.min(count - 1, Math.max(0, i)) * step] ?? 0;
      let sum = 0;
      for (let i = -reach; i <= reach; i += 1) sum += at(i);
      for (let i = 0; i < count; i += 1) {
        to[line * next + i * step] = sum / (2 * reach + 1);
        sum += at(i + reach + 1) - at(i - reach);
      }
    }
    return to;
  };
  return along(along(heights, wide, tall, 1, wide), tall, wide, wide, 1);
}

/** Shades a relief that is too fine for the mesh, such as wrinkles, with light from above. */
export const shadeRelief =
  (relief: Relief, { shadow, light, slopes = 1, hollows = 1 }: Clay): Paint =>
  (brush, width, height) => {
    const [wide, tall] = [(width + 2 * AREA_MARGIN) * PIXELS_PER_UNIT, (height + 2 * AREA_MARGIN) * PIXELS_PER_UNIT];
    const heights = new Float32Array(wide * tall);
    const pixel = width * PIXELS_PER_UNIT;
    for (let i = 0; i < heights.length; i += 1) {
      const [x, y] = [(i % wide) / PIXELS_PER_UNIT - AREA_MARGIN, Math.floor(i / wide) / PIXELS_PER_UNIT - AREA_MARGIN];
      heights[i] = relief(x / width, y / height) * pixel;
    }
    const around = HOLLOW_RADII.map((reach) => blur(heights, wide, tall, reach));
    const canvas = createCanvas(wide, tall);
    const pen = canvas.getContext("2d");
    const pixels = pen.createImageData(wide, tall);
    const [dark, bright] = [shadow, light].map((colour) => colour.split(",").map(Number));
    for (let i = 0; i < heights.length; i += 1) {
      const [left = 0, right = 0, above = 0, below = 0] = [i - 1, i + 1, i - wide, i + wide].map((at) => heights[at] ?? heights[i]);
      const [across, down] = [(right - left) / 2, (below - above) / 2];
      const facing = (LIGHT.up * down + LIGHT.ahead) / Math.hypot(across, down, 1) / LIGHT.ahead - 1;
      const [fine = 0, coarse = 0] = around.map((mean, k) => ((mean[i] ?? 0) - (heights[i] ?? 0)) / (HOLLOW_RADII[k] ?? 1));
      const lit = facing * 0.5 * slopes - (fine * 1.6 + coarse * 1.5) * hollows;
      const [red = 0, green = 0, blue = 0] = (lit < 0 ? dark : bright) ?? [];
      pixels.data.set([red, green, blue, 255 * Math.min(lit < 0 ? 0.94 : 0.6, Math.abs(lit) * (lit < 0 ? 1 : 0.7))], i * 4);
    }
    pen.putImageData(pixels, 0, 0);
    brush.drawImage(canvas, -AREA_MARGIN, -AREA_MARGIN, width + 2 * AREA_MARGIN, height + 2 * AREA_MARGIN);
  };
