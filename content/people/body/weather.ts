import type { SKRSContext2D } from "@napi-rs/canvas";
import { grain, noise } from "../../castle/surfaces/noise.ts";

/** Pixels of a bump in cloth or leather, of a stain, and of a streak that ran down. */
const SIZES = { bump: 11, stain: 95, streak: 9 };
/** How much the light on a bump differs from that beside it, and how dark stains and streaks are; 0 to 1. */
const [ROUGH, DIRTY, STREAKED] = [1.5, 0.6, 0.16];
/** What is left of red, green and blue where dirt is thick. */
const DIRT = [0.4, 0.33, 0.32] as const;

const within = (from: number, to: number, value: number): number => Math.max(0, Math.min(1, (value - from) / (to - from)));

/**
 * Ages an area of a picture: cloth and leather get pores that catch light from above, stains, and streaks that ran down. It fits
 * together at its sides, which meet at the back of a body.
 */
export function weather(brush: SKRSContext2D, x: number, y: number, width: number, height: number, seed: number): void {
  const pixels = brush.getImageData(x, y, width, height);
  const cells = (size: number): number => Math.max(1, Math.round(width / size));
  const bump = (u: number, v: number): number => grain(u, v, cells(SIZES.bump), seed, 3);
  for (let row = 0; row < height; row += 1) {
    for (let column = 0; column < width; column += 1) {
      const [u, v] = [column / width, row / width];
      const lit = 1 + ROUGH * (bump(u, v + 1.5 / width) - bump(u, v));
      const stain = within(0.48, 0.72, grain(u, v, cells(SIZES.stain), seed + 7, 4)) * DIRTY;
      const streak = 1 - STREAKED * noise(u, v * 0.08, cells(SIZES.streak), seed + 13);
      const at = (row * width + column) * 4;
      DIRT.forEach((left, i) => {
        pixels.data[at + i] *= lit * streak * (1 - stain * (1 - left));
      });
    }
  }
  brush.putImageData(pixels, x, y);
}
