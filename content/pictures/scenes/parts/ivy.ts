import type { Zone } from "../../../castle/Zone.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { dice } from "../../../noise.ts";

/** Metres between its shoots, from one leaf to the next on each, and the size of a leaf. */
const APART = 0.17;
const NEXT = 0.075;
const LEAF = 0.2;
/** Share of a shoot from which on leaves grow fewer, and how thick its wood is. */
const BARE = 0.6;
const WOOD = 0.018;
const GREENS = ["#3c4a3a", "#2c3a30", "#4a5240", "#34463a"] as const;

/** Creepers on a wall that looks towards +z: each shoot winds up its own way, dense with leaves but for its tip. `x` is their middle. */
export function ivy({ mesh }: Zone, [x, y, z]: readonly [number, number, number], width: number, height: number, seed: number): void {
  for (let shoot = 0; shoot < width / APART; shoot += 1) {
    const aside = (shoot * APART) / width - 0.5;
    const tall = height * (1 - 2.6 * aside * aside) * (0.45 + 0.55 * dice(shoot, 1, seed));
    const at = (up: number): Point => [x + aside * width + Math.sin(up * 1.3 + seed) * 0.22 + Math.sin(up * 3.1 + shoot * 2.4) * 0.1, y + up, z + 0.04];
    mesh.wear("plain", "#2a241e").tube(Array.from({ length: 24 }, (_, i) => at((i / 23) * tall)), Array.from({ length: 24 }, (_, i) => WOOD * (1 - i / 30)), 4);
    for (let leaf = 0; leaf * NEXT < tall; leaf += 1) {
      const up = leaf * NEXT;
      const chance = (side: number): number => dice(shoot * 31 + side, leaf, seed + side) - 0.5;
      if (chance(1) + 0.5 < (up / tall - BARE) / (1 - BARE)) continue;
      const [middle, foot] = at(up);
      const [left, low, size] = [middle + chance(2) * 0.3, foot + chance(3) * 0.12, LEAF * (1 + chance(6) * 0.7) * (1.1 - (0.5 * up) / tall)];
      const [lean, out] = [chance(4) * size * 1.2, z + 0.06 + (chance(5) + 0.5) * 0.14];
      mesh.wear("plain", GREENS[Math.floor((chance(7) + 0.5) * GREENS.length)]);
      // Hangs with its tip down.
      mesh.face([left - size / 2, low + lean, out], [left + lean * 0.4, low - size * 0.7, out + 0.07], [left + size / 2, low - lean, out], [left, low + size * 0.3, out - 0.04]);
    }
  }
}
