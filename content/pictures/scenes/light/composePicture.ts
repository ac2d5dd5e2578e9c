/*
 * Turns the render buffers of a stage into a finished picture. The light, held in half resolution,
 * is smoothed first, then raised to full resolution pixel by pixel and multiplied by the surface
 * colour, with shine and blurred haze added. The glow is taken from this linear result, before the
 * tone curve squeezes it. The last loop adds the glow, darkens the corners, applies the curve and
 * tints.
 */
import { type Canvas, createCanvas } from "@napi-rs/canvas";
import { rgb } from "../../kit/Rgb.ts";
import type { RenderBuffers } from "./RenderBuffers.ts";
import type { RenderedStage } from "./renderStage.ts";

export interface Grading {
  /** Brightness factor. */
  exposure: number;
  /** Tint of dark areas, in sRGB. */
  shadows?: string;
  /** Tint of bright areas, in sRGB. */
  lights?: string;
  /** Darkness of the corners, 0 to 1. */
  vignette?: number;
  /** Strength of the glow round bright areas, 0 to 1. */
  bloom?: number;
}

const parts = [0, 1, 2] as const;

/**
 * `i` and `j` count pixels, not array elements.
 */
const dot = (a: Float32Array, i: number, b: Float32Array, j: number): number =>
  a[i * 3] * b[j * 3] + a[i * 3 + 1] * b[j * 3 + 1] + a[i * 3 + 2] * b[j * 3 + 2];

/**
 * Writes the mean light round a pixel, weighted by how similar normal, depth and brightness are. `apart`: distance
 * between the samples in pixels.
 */
function denoisePixel({ width, height, normal, depth }: RenderBuffers, from: Float32Array, to: Float32Array, x: number, y: number, apart: number): void {
  const i = y * width + x;
  const sum = [0, 0, 0];
  let total = 0;
  const here = (from[i * 3] + from[i * 3 + 1] + from[i * 3 + 2]) / 3;
  for (let dy = -2; dy <= 2; dy += 1) {
    for (let dx = -2; dx <= 2; dx += 1) {
      const [nx, ny] = [x + dx * apart, y + dy * apart];
      if (nx < 0 || ny < 0 || nx >= width || ny >= height) continue;
      const j = ny * width + nx;
      // The tolerance grows with depth and with the sample distance, as a sloping floor differs
      // more in depth between distant samples: at depth 10 it is 0.14 for `apart` 1 and 1.94 for
      // 16.
      const far = Math.abs(depth[i] - depth[j]) / (depth[i] * 0.012 * apart + 0.02);
      const there = (from[j * 3] + from[j * 3 + 1] + from[j * 3 + 2]) / 3;
      // Brightness works the other way: the tolerance falls from about 6 times the mean of both at
      // `apart` 1 to 0.375 times at 16, so the wide passes blur shadow edges less.
      const other = Math.abs(here - there) / (0.5 * (here + there) * (6 / apart) + 0.02);
      const weight = Math.max(0, dot(normal, i, normal, j)) ** 24 * Math.exp(-far - other - (dx * dx + dy * dy) * 0.25);
      total += weight;
      for (const part of parts) sum[part] += from[j * 3 + part] * weight;
    }
  }
  // A pixel with a zero normal, such as open sky, gives no weight even to itself and keeps its
  // value instead of dividing by zero.
  for (const part of parts) to[i * 3 + part] = total > 1e-6 ? sum[part] / total : from[i * 3 + part];
}

/** Removes the noise of the light with an edge-avoiding à-trous filter. */
function denoise(exposure: RenderBuffers): Float32Array {
  const { width, height, light } = exposure;
  let [from, to] = [Float32Array.from(light), new Float32Array(light.length)];
  for (const apart of [1, 2, 4, 8, 16]) {
    for (let y = 0; y < height; y += 1) for (let x = 0; x < width; x += 1) denoisePixel(exposure, from, to, x, y, apart);
    // Each pass reads the result of the one before, so after the swap `from` holds the newest.
    [from, to] = [to, from];
  }
  return from;
}

/** Upsamples the light for a pixel of the full resolution, from neighbours with a similar normal and depth. */
function lightAt({ look, lit }: RenderedStage, light: Float32Array, x: number, y: number, out: number[]): void {
  const i = y * look.width + x;
  const [left, top] = [Math.floor((x - 0.5) / 2), Math.floor((y - 0.5) / 2)];
  let total = 1e-9;
  out.fill(0);
  for (let dy = 0; dy < 2; dy += 1) {
    for (let dx = 0; dx < 2; dx += 1) {
      // At the border two samples may clamp to the same pixel, which then counts twice; the
      // division by `total` evens this out.
      const [nx, ny] = [Math.min(lit.width - 1, Math.max(0, left + dx)), Math.min(lit.height - 1, Math.max(0, top + dy))];
      const j = ny * lit.width + nx;
      // For x = 5 the place is 2.25, so columns 2 and 3 get shares of 0.75 and 0.25.
      const near = Math.max(0, 1 - Math.abs((x - 0.5) / 2 - nx)) * Math.max(0, 1 - Math.abs((y - 0.5) / 2 - ny)) + 0.01;
      const turned = dot(look.normal, i, lit.normal, j);
      const weight =
        near * (Math.max(0, turned) ** 8 + 0.001) * Math.exp(-Math.abs(look.depth[i] - lit.depth[j]) / (look.depth[i] * 0.04 + 0.02));
      total += weight;
      for (const part of parts) out[part] += light[j * 3 + part] * weight;
    }
  }
  for (const part of parts) out[part] /= total;
}

/** Approximates a Gaussian blur of three channels by three box blurs. */
function blur(field: Float32Array, width: number, height: number, reach: number): Float32Array {
  let from = Float32Array.from(field);
  const pass = (length: number, lines: number, next: number, line: number): void => {
    const to = new Float32Array(from.length);
    for (let l = 0; l < lines; l += 1) {
      const sum = [0, 0, 0];
      let count = 0;
      // Starts before the line so that the window is filled when p reaches 0. With reach 2, p = 0
      // averages elements 0 to 2 and p = 3 averages 1 to 5; `count` follows the window, so the
      // ends don't darken.
      for (let p = -reach; p < length; p += 1) {
        for (const [at, sign] of [
          [p + reach, 1],
          [p - reach - 1, -1],
        ]) {
          if (at < 0 || at >= length) continue;
          count += sign;
          for (const part of parts) sum[part] += sign * from[(l * line + at * next) * 3 + part];
        }
        if (p >= 0) for (const part of parts) to[(l * line + p * next) * 3 + part] = sum[part] / count;
      }
    }
    from = to;
  };
  for (let round = 0; round < 3; round += 1) {
    pass(width, height, 1, width);
    pass(height, width, width, 1);
  }
  return from;
}

const channels = (colour: string): number[] => rgb(colour).map((part) => part / 255);

/** Combines the render buffers and applies tone mapping, bloom and vignette. */
export function composePicture(photograph: RenderedStage, mood: Grading): Canvas {
  const { look, lit } = photograph;
  const { width, height, colour, shine } = look;
  const light = denoise(lit);
  const haze = blur(lit.air, lit.width, lit.height, Math.round(lit.width / 75));
  const all = new Float32Array(colour.length);
  const here = [0, 0, 0];
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const i = (y * width + x) * 3;
      // Haze is blurred already, so the nearest pixel of the half resolution is enough.
      const j = (Math.min(lit.height - 1, y >> 1) * lit.width + Math.min(lit.width - 1, x >> 1)) * 3;
      lightAt(photograph, light, x, y, here);
      for (const part of parts) all[i + part] = (colour[i + part] * here[part] + shine[i + part] + haze[j + part]) * mood.exposure;
    }
  }
  // Only what exceeds 0.7 glows, and values above 6.7 add no more, so a tiny bright spot can't
  // flood its surroundings.
  const bright = all.map((value) => Math.min(6, Math.max(0, value - 0.7)));
  const near = blur(bright, width, height, Math.round(width / 220));
  const far = blur(bright, width, height, Math.round(width / 45));
  const bloom = mood.bloom ?? 0.5;
  const [shadows, lights] = [channels(mood.shadows ?? "#141024"), channels(mood.lights ?? "#fff2dc")];
  const canvas = createCanvas(width, height);
  const context = canvas.getContext("2d");
  const image = context.createImageData(width, height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const i = y * width + x;
      const [u, v] = [x / width - 0.5, y / height - 0.5];
      // In a corner the sum is 0.9 * 1.5 = 1.35, cut to 1, so a vignette of 0.5 halves the light
      // there.
      const edge = 1 - (mood.vignette ?? 0.5) * Math.min(1, (u * u * 1.9 + v * v * 1.7) * 1.5);
      for (const part of parts) {
        const value = (all[i * 3 + part] + (near[i * 3 + part] * 0.5 + far[i * 3 + part] * 0.7) * bloom) * edge;
        // A filmic curve: highlights approach white slowly.
        const film = (value * (2.51 * value + 0.03)) / (value * (2.43 * value + 0.59) + 0.14);
        // The curve tends to 2.51 / 2.43, slightly above 1, hence the cap before the gamma.
        const shown = Math.min(1, Math.max(0, film)) ** (1 / 2.2);
        // Black becomes the `shadows` colour and white the `lights` colour; the cube makes the
        // first tint fade quickly as a pixel brightens.
        image.data[i * 4 + part] = 255 * (shadows[part] * (1 - shown) ** 3 + shown * (lights[part] * shown + 1 - shown));
      }
      image.data[i * 4 + 3] = 255;
    }
  }
  context.putImageData(image, 0, 0);
  return canvas;
}
