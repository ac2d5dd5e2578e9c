import type { SKRSContext2D } from "@napi-rs/canvas";
import { fractalNoise, noise } from "../../noise.ts";

/** Sizes of bumps, stains, streaks and of the waves that distort their grid, in pixels. */
const PATTERN_SIZES = { bump: 12, stain: 95, streak: 14, wave: 30 };
/** Strength of the bumps, stains and streaks, 0 to 1. */
export interface Wear {
  rough: number;
  dirty: number;
  streaked: number;
}
/** Factors on red, green and blue where dirt is thickest. */
const DIRT_TINT = [0.4, 0.33, 0.32] as const;

const within = (from: number, to: number, value: number): number => Math.max(0, Math.min(1, (value - from) / (to - from)));

/**
 * Adds wear to an area of a picture: pores with light from above, stains, and streaks that ran down. Its left and right
 * edges match, since they meet at the back of a body.
 */
export function addWear(brush: SKRSContext2D, x: number, y: number, width: number, height: number, seed: number, { rough, dirty, streaked }: Wear): void {
  const pixels = brush.getImageData(x, y, width, height);
  const cells = (size: number): number => Math.max(1, Math.round(width / size));
  const bump = (u: number, v: number): number => fractalNoise(u, v, cells(PATTERN_SIZES.bump), seed, 3);
  const wave = (u: number, v: number, other: number): number => ((noise(u, v, cells(PATTERN_SIZES.wave), seed + other) - 0.5) * PATTERN_SIZES.wave) / width;
  for (let row = 0; row < height; row += 1) {
    for (let column = 0; column < width; column += 1) {
      const [x0, y0] = [column / width, row / width];
      const [u, v] = [x0 + wave(x0, y0, 21), y0 + wave(x0, y0, 22)];
      const lit = 1 + rough * (bump(u, v + 1.5 / width) - bump(u, v));
      const stain = within(0.48, 0.72, fractalNoise(u, v, cells(PATTERN_SIZES.stain), seed + 7, 4)) * dirty;
      const streak = 1 - streaked * fractalNoise(u, v * 0.12, cells(PATTERN_SIZES.streak), seed + 13, 2);
      const at = (row * width + column) * 4;
      DIRT_TINT.forEach((left, i) => {
        pixels.data[at + i] *= lit * streak * (1 - stain * (1 - left));
      });
    }
  }
  brush.putImageData(pixels, x, y);
}
