import { bumps } from "./bumps.ts";

const HILL_HEIGHT = 15;

/** Height of the land round the castle, which stands on the origin, in metres. */
export const hillHeight = (x: number, z: number): number => {
  const away = Math.hypot(x * 0.8, z);
  const rise = Math.max(0, 1 - away / 58);
  return HILL_HEIGHT * rise ** 1.5 * 1.35 + bumps(x, z, 150, 5) * (away > 16 ? 1 : away / 16) - 1.4;
};
