import { grain } from "../../../noise.ts";

/** How uneven ground is at a place: `size` metres from bump to bump, `tall` metres from the lowest to the highest. */
export const bumps = (x: number, z: number, size: number, tall: number): number =>
  (grain((x / size + 100) % 1, (z / size + 100) % 1, 5, 12, 4) - 0.5) * tall;
