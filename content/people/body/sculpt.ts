import { createCanvas } from "@napi-rs/canvas";
import type { Paint } from "./Skin.ts";

/** How far a surface stands out at a place of its picture, both 0 to 1 from the upper left, as a share of the picture's width. */
export type Relief = (x: number, y: number) => number;

export interface Clay {
  /** "r,g,b" of what lies in shadow, and of what catches light. */
  shadow: string;
  light: string;
  /** How much slopes and hollows show; 1 is ordinary. */
  slopes?: number;
  hollows?: number;
}

/** Pixels for each unit of the picture. */
const DETAIL = 2;
const MARGIN = 3;
/** Pixels round a place that decide whether it is a hollow: wrinkles, and sockets. */
const NEAR = [4, 16] as const;
/** Where the light comes from: above, and the viewer. */
const ABOVE = 0.8;
const AHEAD = 0.6;

/** The mean of what lies round each place. */
function blurred(heights: Float32Array, wide: number, tall: number, reach: number): Float32Array {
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

/** Light from above on forms that are too fine for a body's triangles: folds, hollows, planes of bone. */
export const sculpt =
  (relief: Relief, { shadow, light, slopes = 1, hollows = 1 }: Clay): Paint =>
  (brush, width, height) => {
    const [wide, tall] = [(width + 2 * MARGIN) * DETAIL, (height + 2 * MARGIN) * DETAIL];
    const heights = new Float32Array(wide * tall);
    const pixel = width * DETAIL;
    for (let i = 0; i < heights.length; i += 1) {
      const [x, y] = [(i % wide) / DETAIL - MARGIN, Math.floor(i / wide) / DETAIL - MARGIN];
      heights[i] = relief(x / width, y / height) * pixel;
    }
    const around = NEAR.map((reach) => blurred(heights, wide, tall, reach));
    const canvas = createCanvas(wide, tall);
    const pen = canvas.getContext("2d");
    const pixels = pen.createImageData(wide, tall);
    const [dark, bright] = [shadow, light].map((colour) => colour.split(",").map(Number));
    for (let i = 0; i < heights.length; i += 1) {
      const [left = 0, right = 0, above = 0, below = 0] = [i - 1, i + 1, i - wide, i + wide].map((at) => heights[at] ?? heights[i]);
      const [across, down] = [(right - left) / 2, (below - above) / 2];
      const facing = (ABOVE * down + AHEAD) / Math.hypot(across, down, 1) / AHEAD - 1;
      const [fine = 0, coarse = 0] = around.map((mean, k) => ((mean[i] ?? 0) - (heights[i] ?? 0)) / (NEAR[k] ?? 1));
      const lit = facing * 0.5 * slopes - (fine * 1.6 + coarse * 1.5) * hollows;
      const [red = 0, green = 0, blue = 0] = (lit < 0 ? dark : bright) ?? [];
      pixels.data.set([red, green, blue, 255 * Math.min(lit < 0 ? 0.94 : 0.6, Math.abs(lit) * (lit < 0 ? 1 : 0.7))], i * 4);
    }
    pen.putImageData(pixels, 0, 0);
    brush.drawImage(canvas, -MARGIN, -MARGIN, width + 2 * MARGIN, height + 2 * MARGIN);
  };
