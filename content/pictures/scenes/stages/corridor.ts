import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { many } from "../parts/many.ts";
import { pointedRibs } from "../parts/pointedRibs.ts";

/** Candles far apart, and a door at the end. */
export async function corridor(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-2.3, -2, 2.3, 46], ceiling: 4.4, walls: "ashlar", panels: "panelling" }, [
    ...many(5, (i) => ["sconce", i % 2 ? 1.98 : -1.98, 7 + i * 8.4, i % 2 ? 90 : 270] as const),
    ...many(5, (i) => ["portrait", i % 2 ? -1.98 : 1.98, 8 + i * 8.4, i % 2 ? 270 : 90] as const),
    ["armour", -1.6, 12.6, 270],
    ["armour", 1.6, 20.6, 90],
    ["armour", -1.6, 29, 270],
    ["statue", 0, 44.4, 0],
    ...many(12, (i) => ["carpet", 0, 2 + i * 4, 90] as const),
  ]);
  // In the eye's hand.
  zone.lamp([0.4, 2.2, 1], "#ffa552", 0.35, 9);
  pointedRibs(zone, 2, many(11, (i) => 2.9 + i * 4.2), 2.5, 4.2);
  return { zones: [zone], camera: { at: [0, 1.75, 0], towards: [0, 1.35, 20], fieldOfView: 46 }, ambient: NIGHT, air: { density: 0.014 } };
}
