import type { Zone } from "../../../castle/Zone.ts";
import { archFrame } from "../../../castle/openings.ts";
import { placed } from "../../../gltf/placed.ts";

/** Metres that a rib measures along the corridor. */
const DEEP = 0.5;

/** Pointed arches across a corridor that runs along z, each on two piers. `half`: metres from its middle to its walls. */
export function pointedRibs({ mesh }: Zone, half: number, places: readonly number[], spring: number, tip: number): void {
  const width = half * 2 - 0.6;
  for (const z of places) {
    mesh.within(placed([0, spring, z], [0, 180, 0]), (it) =>
      archFrame(it, { width, height: tip - spring, front: -DEEP / 2, back: DEEP / 2, bothSides: true, hasFeet: false }),
    );
    for (const side of [-1, 1]) {
      mesh.wear("ashlar", "#b0a8a8").box([side * (half - 0.1), spring / 2, z], [0.4, spring, DEEP], "-y+y");
      mesh.wear("plaster", "#bcb0aa").box([side * (half - 0.14), spring - 0.08, z], [0.56, 0.16, DEEP + 0.14]).box([side * (half - 0.14), 0.14, z], [0.52, 0.28, DEEP + 0.1], "-y");
    }
  }
}
