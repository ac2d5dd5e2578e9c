import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { buttress } from "../parts/buttress.ts";
import { ivy } from "../parts/ivy.ts";
import { litWindow } from "../parts/litWindow.ts";

/** The castle's windows at night, one of them lit. Without characters, since any of them may have played. */
export async function windows(): Promise<Stage> {
  const zone = new Zone("front");
  const { mesh } = zone;
  mesh.step = 4;
  mesh.surface("ashlar", "#a0a2ae").sheet([-24, -12, 0], [1, 0, 0], [0, 1, 0], 48, 26, [0, 0]);
  for (const [row, y] of [-6.4, -1.2, 4].entries()) {
    for (let i = 0; i < 8; i += 1) {
      const x = -15.4 + i * 4.4;
      litWindow(zone, [x, y, 0.1], 1.5, 3.4, 0, row === 1 && i === 5 ? 1 : 0);
      mesh.surface("ashlar", "#b4aebc").box([x, y - 0.14, 0.25], [2.3, 0.28, 0.6]);
    }
    mesh.surface("ashlar", "#8f8998").box([0, y - 0.8, 0.14], [48, 0.3, 0.4]);
  }
  for (const x of [-17.6, -8.8, 0, 8.8, 17.6]) buttress(zone, x, -12, 13);
  // Between the windows.
  ivy(zone, [-4.4, -12, 0.2], 2.2, 13, 4);
  ivy(zone, [-13.2, -12, 0.2], 2.2, 19, 5);
  ivy(zone, [13.2, -12, 0.2], 2.2, 16, 7);
  zone.lamp([6.6, 0.6, 0.9], "#ffa552", 1.8, 8, [0, 0, 1]);
  return {
    zones: [zone],
    camera: { at: [-2, -4, 24], towards: [0.4, 0.3, 0], fieldOfView: 34 },
    sun: { from: [-0.78, 0.6, 0.36], light: [0.62, 0.84, 1.7], soft: 0.04 },
    ambient: [0.006, 0.007, 0.02],
    air: { density: 0.0002 },
  };
}
