import type { Zone } from "../../../castle/Zone.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { randomAt } from "../../../noise.ts";

/** Distance between shoots, in metres. */
const SHOOT_DISTANCE = 0.17;
/** Distance between leaves on a shoot, in metres. */
const LEAF_DISTANCE = 0.075;
/** Size of a leaf, in metres. */
const LEAF_SIZE = 0.2;
/** Share of a shoot from which on its leaves thin out. */
const THINNING_SHARE = 0.6;
/** Thickness of a shoot, in metres. */
const SHOOT_THICKNESS = 0.018;
const LEAF_COLOURS = ["#3c4a3a", "#2c3a30", "#4a5240", "#34463a"] as const;

/** Ivy on a wall that faces +z. `x`: its middle. */
export function ivy({ mesh }: Zone, [x, y, z]: readonly [number, number, number], width: number, height: number, seed: number): void {
  for (let shoot = 0; shoot < width / SHOOT_DISTANCE; shoot += 1) {
    const aside = (shoot * SHOOT_DISTANCE) / width - 0.5;
    const tall = height * (1 - 2.6 * aside * aside) * (0.45 + 0.55 * randomAt(shoot, 1, seed));
    const at = (up: number): Point => [x + aside * width + Math.sin(up * 1.3 + seed) * 0.22 + Math.sin(up * 3.1 + shoot * 2.4) * 0.1, y + up, z + 0.04];
    mesh.surface("plain", "#2a241e").tube(Array.from({ length: 24 }, (_, i) => at((i / 23) * tall)), Array.from({ length: 24 }, (_, i) => SHOOT_THICKNESS * (1 - i / 30)), 4);
    for (let leaf = 0; leaf * LEAF_DISTANCE < tall; leaf += 1) {
      const up = leaf * LEAF_DISTANCE;
      const chance = (side: number): number => randomAt(shoot * 31 + side, leaf, seed + side) - 0.5;
      if (chance(1) + 0.5 < (up / tall - THINNING_SHARE) / (1 - THINNING_SHARE)) continue;
      const [middle, foot] = at(up);
      const [left, low, size] = [middle + chance(2) * 0.3, foot + chance(3) * 0.12, LEAF_SIZE * (1 + chance(6) * 0.7) * (1.1 - (0.5 * up) / tall)];
      const [lean, out] = [chance(4) * size * 1.2, z + 0.06 + (chance(5) + 0.5) * 0.14];
      mesh.surface("plain", LEAF_COLOURS[Math.floor((chance(7) + 0.5) * LEAF_COLOURS.length)]);
      // The tip of a leaf hangs down.
      mesh.face([left - size / 2, low + lean, out], [left + lean * 0.4, low - size * 0.7, out + 0.07], [left + size / 2, low - lean, out], [left, low + size * 0.3, out - 0.04]);
    }
  }
}
