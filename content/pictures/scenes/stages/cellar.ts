/*
 * Furnishes a room, then adds three wall shelves with bottles and jars. What stands in each place
 * is drawn from `randomAt` by place and shelf, with a different offset for each question, so that
 * size, gaps and kind don't follow one another.
 */
import { placed } from "../../../gltf/placed.ts";
import { randomAt } from "../../../noise.ts";
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";

/** A cellar full of shelves. The right half is dim, since a page is drawn over it. */
export async function cellar(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-8, -3, 8, 8], ceiling: 3.9, walls: "rubble", floor: "slabs", roof: "planks" }, [
    ["barrel", -6.4, -1.6, 0],
    ["barrel", -5.5, -1.9, 40],
    ["barrel", -6, -1.7, 0, 1.05],
    ["crates", -3.9, -1.9, 180],
    ["chest", -2.2, -1.6, 190],
    ["lowBookcase", 0.4, -2.3, 180],
    ["crates", 5.8, -1.8, 180],
    ["barrel", 3.6, -1.8, 10],
    ["barrel", 4.4, -1.4, 0],
    ["candelabra", -4.9, -0.6, 0],
    ["sconce", -7.66, 1.8, 270],
    ["weapons", 2.6, -2.3, 180],
  ]);
  const { mesh } = zone;
  const bottles = ["#7a2a3a", "#2a6a5a", "#6a4a8a", "#8a7a3a", "#3a5a8a"];
  for (const [row, y] of [1.5, 2.15, 2.8].entries()) {
    mesh.surface("planks", "#8a6a50").box([-3.6, y, -2.48], [5.6, 0.07, 0.44]);
    for (let i = 0; i < 17; i += 1) {
      // Places are 0.32 m apart with a small shift. The last one starts at x = -1.08, short of the
      // board's end at -0.8.
      const [x, tall] = [-6.2 + i * 0.32 + randomAt(i, row) * 0.1, 0.26 + randomAt(i, row + 9) * 0.22];
      // Leaves gaps in the row, as if some bottles had been taken.
      if (randomAt(i, row + 20) < 0.2) continue;
      if (randomAt(i, row + 40) > 0.75)
        mesh.surface("plain", "#c8b890").within(placed([x, y + 0.03, -2.46]), (it) =>
          it.lathe(
            [
              [0.1, 0],
              [0.12, 0.12],
              [0.07, 0.22],
              [0.09, 0.25],
              [0, 0.25],
            ],
            9,
          ),
        );
      else
        mesh.surface("plain", bottles[i % 5]).within(placed([x, y + 0.03, -2.46]), (it) =>
          it.lathe(
            [
              [0.07, 0],
              [0.08, tall * 0.5],
              [0.025, tall * 0.7],
              [0.025, tall],
              [0, tall],
            ],
            9,
          ),
        );
    }
  }
  return { zones: [zone], camera: { at: [0, 1.7, 6.4], towards: [0, 1.6, -2], fieldOfView: 34 }, ambient: NIGHT, air: { density: 0.012 } };
}
