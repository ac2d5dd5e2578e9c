import { bumps } from "./bumps.ts";

const HILL = 15;

/** How high the land lies around the castle, which stands on the origin. */
export const hillHeight = (x: number, z: number): number => {
  const away = Math.hypot(x * 0.8, z);
  const rise = Math.max(0, 1 - away / 58);
  return HILL * rise ** 1.5 * 1.35 + bumps(x, z, 150, 5) * (away > 16 ? 1 : away / 16) - 1.4;
};
