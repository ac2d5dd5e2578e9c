import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { times } from "../parts/times.ts";

/** Wardrobes on both sides of a corridor. */
export async function wardrobes(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-3.4, -2, 3.4, 34], ceiling: 4, walls: "crimson", panels: "panelling", floor: "parquet" }, [
    ...times(7, (i) => ["wardrobe", -2.5, 7 + i * 3.2, 270] as const),
    ...times(7, (i) => ["wardrobe", 2.5, 7 + i * 3.2, 90] as const),
    ["candelabra", -1.9, 4.4, 0],
    ["candelabra", 1.9, 18.2, 0],
    ["sconce", 3.08, 4.4, 90],
    ...times(8, (i) => ["carpet", 0, 3 + i * 3.4, 90] as const),
  ]);
  zone.lamp([0, 2.4, 30.5], "#8fa8ff", 8, 18);
  for (const [z, power] of [
    [9, 0.8],
    [15, 0.9],
    [22, 0.9],
  ])
    zone.lamp([z === 15 ? -0.6 : 0.6, 2.9, z], "#ff9a4a", power, 8);
  return { zones: [zone], camera: { at: [0, 1.6, -1], towards: [0, 1.5, 20], fieldOfView: 42 }, ambient: NIGHT, air: { density: 0.009 } };
}
