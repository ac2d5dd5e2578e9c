import { placed } from "../../../gltf/placed.ts";
import { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import { UP } from "../../../gltf/up.ts";
import type { Stage } from "../Stage.ts";


/** Old boards with nails, darker towards the edges. */
export async function noticeBoard(): Promise<Stage> {
  const zone = new Zone("board");
  const { mesh } = zone;
  mesh.surface("planks", "#a8907c").within(placed([0, 0, 0], [0, 0, 90]), (it) => it.sheet([-3, -5, 0], [1, 0, 0], UP, 6, 10));
  for (const y of [-1.95, 1.95]) mesh.surface("planks", "#7a5e4a").box([0, y, 0.06], [10, 0.3, 0.16]);
  // Iron straps with rivets.
  for (const x of [-3.05, 0.1, 3.2]) {
    mesh.surface("metal", "#4c4858").box([x, 0, 0.03], [0.2, 4, 0.05]);
    for (let y = -1.6; y < 1.8; y += 0.4) mesh.sphere([x, y, 0.06], [0.045, 0.045, 0.035], 8, 5);
  }
  for (let i = 0; i < 26; i += 1)
    mesh.surface("plain", "#3a3640").sphere([-4.6 + randomAt(i, 1) * 9.2, -1.6 + randomAt(i, 2) * 3.2, 0.02], [0.035, 0.035, 0.04], 7, 5);
  for (let i = 0; i < 9; i += 1) {
    const [x, y] = [(i % 2 ? 1 : -1) * (3 + randomAt(i, 3) * 1.6), -1.4 + randomAt(i, 4) * 2.8];
    mesh
      .surface("plaster", "#c8b48c")
      .within(placed([x, y, 0.02], [0, 0, randomAt(i, 5) * 30 - 15]), (it) =>
        it.box([0, 0, 0], [0.5 + randomAt(i, 6) * 0.4, 0.6 + randomAt(i, 7) * 0.4, 0.008]),
      );
    mesh.surface("plain", "#8a2a2a").sphere([x, y + 0.24, 0.05], 0.035, 7, 5);
  }
  zone.lamp([-2.6, 2.2, 2.4], "#ffcf9a", 3, 10);
  zone.lamp([2.8, 1.8, 3], "#ffc08a", 1.4, 9);
  return { zones: [zone], camera: { at: [0, 0, 6], towards: [0, 0, 0], fieldOfView: 38 }, ambient: [0.03, 0.026, 0.05] };
}
