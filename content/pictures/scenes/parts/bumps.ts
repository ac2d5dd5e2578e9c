import { fractalNoise } from "../../../noise.ts";

/**
 * Height of uneven ground. `size`: distance between bumps; `tall`: difference between lowest and highest point. Metres.
 */
export const bumps = (x: number, z: number, size: number, tall: number): number =>
  (fractalNoise((x / size + 100) % 1, (z / size + 100) % 1, 5, 12, 4) - 0.5) * tall;
