import { placed } from "../../../gltf/placed.ts";
import { archCorners, archFrame } from "../../../castle/openings.ts";
import { Zone } from "../../../castle/Zone.ts";
import { randomAt } from "../../../noise.ts";
import { UP } from "../../../gltf/up.ts";
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";


/**
 * Three niches in the wall of a laboratory, in a picture of 1800 × 750. Their middles are at x = 525, 940 and 1349,
 * their goods at y = 430.
 */
export async function niches(): Promise<Stage> {
  const zone = new Zone("laboratory");
  const { mesh } = zone;
  const scale = 190;
  const [eye, away] = [2, 8];
  const across = (x: number): number => (x - 900) / scale;
  const high = (y: number): number => eye + (375 - y) / scale;
  const [wide, foot, top, deep] = [1.66, high(566), high(208), 0.7];
  const middles = [525, 940, 1349].map(across);
  let from = -7;
  mesh.surface("rubble", "#a89ca0");
  for (const x of [...middles, 99]) {
    const to = Math.min(7, x - wide / 2);
    mesh.sheet([from, -1, 0], [1, 0, 0], UP, to - from, 6, [from, 0]);
    if (x < 99) {
      mesh.sheet([to, top, 0], [1, 0, 0], UP, wide, 5 - top, [to, top]).sheet([to, -1, 0], [1, 0, 0], UP, wide, foot + 1, [to, -1]);
      mesh.sheet([to, foot, 0], [0, 0, -1], UP, deep, top - foot).sheet([to + wide, foot, -deep], [0, 0, 1], UP, deep, top - foot);
      mesh.sheet([to, foot, -deep], [1, 0, 0], UP, wide, top - foot, [to, 1]).sheet([to, top, 0], [1, 0, 0], [0, 0, -1], wide, deep);
      mesh
        .surface("planks", "#a08468")
        .box([x, foot - 0.05, -0.2], [wide + 0.3, 0.12, 1.1]);
      mesh.within(placed([x, foot, 0], [0, 180, 0]), (it) => {
        const opening = { width: wide, height: top - foot };
        archCorners(it, opening, -0.01, -1, "rubble", 0, "#a89ca0");
        archFrame(it, { ...opening, front: -0.14, back: 0.1, projection: 0.14 });
      });
      mesh.surface("rubble", "#a89ca0");
    }
    from = x + wide / 2;
  }
  const bottles = ["#7a2a3a", "#2a6a5a", "#6a4a8a", "#8a7a3a", "#3a5a8a"];
  const shelf = (x: number, y: number, length: number, seed: number): void => {
    mesh.surface("planks", "#8a6a50").box([x, y, 0.16], [length, 0.06, 0.34]);
    for (let i = 0; i < length / 0.24 - 1; i += 1) {
      const tall = 0.2 + randomAt(i, seed) * 0.26;
      if (randomAt(i, seed + 1) > 0.25)
        mesh
          .surface("plain", bottles[Math.floor(randomAt(i, seed + 2) * 5)])
          .within(placed([x - length / 2 + 0.16 + i * 0.24, y + 0.03, 0.17]), (it) =>
            it.lathe(
              [
                [0.07, 0],
                [0.085, tall * 0.45],
                [0.025, tall * 0.7],
                [0.03, tall],
                [0, tall],
              ],
              10,
            ),
          );
    }
  };
  shelf(-3.7, 2.5, 1.7, 3);
  shelf(-3.7, 1.6, 1.7, 7);
  shelf(3.95, 2.5, 1.5, 11);
  shelf(3.95, 1.6, 1.5, 15);
  shelf(0, 3.72, 8.4, 19);
  mesh.surface("planks", "#8a6a50").box([0, 0.32, 0.5], [12, 0.12, 1.2]);
  for (const [i, colour] of ["#5ae04a", "#ffb04a", "#9a6cff"].entries()) zone.lamp([middles[i], foot + 1.2, -0.35], colour, 0.5, 4);
  for (const x of [-3.35, -0.98, 1.2, 3.5]) zone.furnish("candelabra", [x, -0.9, 0.75], 0);
  zone.furnish("cauldron", [-4.6, 0.36, 0.5], 0);
  return {
    zones: [zone],
    camera: { at: [0, eye, away], towards: [0, eye, 0], fieldOfView: (Math.atan(375 / scale / away) * 360) / Math.PI },
    ambient: NIGHT,
    air: { density: 0.01 },
  };
}
