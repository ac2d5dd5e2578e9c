import type { Zone } from "../../../castle/Zone.ts";
import { dice } from "../../../noise.ts";

/** Metres between its shoots, and the size of a leaf. */
const APART = 0.16;
const LEAF = 0.24;
const GREENS = ["#3c4a3a", "#2c3a30", "#4a5240"] as const;

/** Creepers on a wall that looks towards +z: dense at the foot, thin at the tips. `x` is their middle. */
export function ivy({ mesh }: Zone, [x, y, z]: readonly [number, number, number], width: number, height: number, seed: number): void {
  for (let shoot = 0; shoot < width / APART; shoot += 1) {
    const aside = (shoot * APART) / width - 0.5;
    const tall = height * (1 - 4 * aside * aside * 0.8) * (0.45 + 0.55 * dice(shoot >> 1, 1, seed));
    for (let up = 0; up < tall; up += 0.13) {
      if (dice(shoot, Math.round(up * 20), seed) < 0.25 + 0.5 * (up / tall)) continue;
      const chance = (side: number): number => dice(shoot * 31 + side, Math.round(up * 50), seed + side) - 0.5;
      const [left, foot] = [x + aside * width + chance(2) * 0.3 + Math.sin(up * 1.3 + seed) * 0.25, y + up + chance(3) * 0.2];
      const [lean, out] = [chance(4) * LEAF, z + 0.05 + Math.abs(chance(5)) * 0.16];
      mesh.wear("plain", GREENS[shoot % GREENS.length]);
      mesh.face(
        [left - LEAF / 2, foot + lean, out],
        [left, foot - LEAF / 2, out + 0.08],
        [left + LEAF / 2, foot - lean, out],
        [left, foot + LEAF / 2, out - 0.05],
      );
    }
  }
}
