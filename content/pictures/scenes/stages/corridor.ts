import { archFrame } from "../../../castle/openings.ts";
import type { Zone } from "../../../castle/Zone.ts";
import { placed } from "../../../gltf/placed.ts";
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { times } from "../parts/times.ts";

/** Thickness of a rib along the corridor, in metres. */
const RIB_DEPTH = 0.5;

/**
 * Pointed arches across a corridor that runs along z, each on two piers. `half`: half width of the corridor in metres.
 */
function pointedRibs({ mesh }: Zone, half: number, places: readonly number[], spring: number, tip: number): void {
  const width = half * 2 - 0.6;
  for (const z of places) {
    mesh.within(placed([0, spring, z], [0, 180, 0]), (it) =>
      archFrame(it, { width, height: tip - spring, front: -RIB_DEPTH / 2, back: RIB_DEPTH / 2, bothSides: true, hasFeet: false }),
    );
    for (const side of [-1, 1]) {
      mesh.surface("ashlar", "#b0a8a8").box([side * (half - 0.1), spring / 2, z], [0.4, spring, RIB_DEPTH], "-y+y");
      mesh.surface("plaster", "#bcb0aa").box([side * (half - 0.14), spring - 0.08, z], [0.56, 0.16, RIB_DEPTH + 0.14]).box([side * (half - 0.14), 0.14, z], [0.52, 0.28, RIB_DEPTH + 0.1], "-y");
    }
  }
}

/** A corridor with few candles and a door at its end. */
export async function corridor(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-2.3, -2, 2.3, 46], ceiling: 4.4, walls: "ashlar", panels: "panelling" }, [
    ...times(5, (i) => ["sconce", i % 2 ? 1.98 : -1.98, 7 + i * 8.4, i % 2 ? 90 : 270] as const),
    ...times(5, (i) => ["portrait", i % 2 ? -1.98 : 1.98, 8 + i * 8.4, i % 2 ? 270 : 90] as const),
    ["armour", -1.6, 12.6, 270],
    ["armour", 1.6, 20.6, 90],
    ["armour", -1.6, 29, 270],
    ["statue", 0, 44.4, 0],
    ...times(12, (i) => ["carpet", 0, 2 + i * 4, 90] as const),
  ]);
  // A lamp in the viewer's hand.
  zone.lamp([0.4, 2.2, 1], "#ffa552", 0.35, 9);
  pointedRibs(zone, 2, times(11, (i) => 2.9 + i * 4.2), 2.5, 4.2);
  return { zones: [zone], camera: { at: [0, 1.75, 0], towards: [0, 1.35, 20], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.014 } };
}
