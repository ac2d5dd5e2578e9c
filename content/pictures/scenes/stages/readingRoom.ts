import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";
import { times } from "../parts/times.ts";

/** Bookshelves on both sides, and moonlight between them. */
export async function readingRoom(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-8, -4, 8, 9], ceiling: 5.2, walls: "green", panels: "panelling", floor: "parquet", windows: true }, [
    ...times(4, (i) => ["bookcase", -6.1, -2 + i * 3.05, 270] as const),
    ...times(4, (i) => ["bookcase", 6.1, -2 + i * 3.05, 90] as const),
    ["bookcase", -3.7, -3.2, 180],
    ["bookcase", 3.7, -3.2, 180],
    ["candelabra", -4.9, 0.2, 0],
    ["candelabra", 4.9, 0.2, 0],
    ["globe", -4.7, 2.6, 0],
    ["table", 4.6, 3, 90],
    ["carpet", -1.4, 0, 0],
    ["carpet", 1.4, 0, 0],
    ["carpet", -1.4, 3, 0],
    ["carpet", 1.4, 3, 0],
    ["chandelier", 0, 8, 0, 3.4],
  ]);
  return { zones: [zone], camera: { at: [0, 1.8, 8.3], towards: [0, 1.65, -3], fieldOfView: 38 }, ambient: NIGHT, air: { density: 0.004 } };
}
