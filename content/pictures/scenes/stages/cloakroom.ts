/*
 * Furnishes a room and hangs a row of coats on its back wall, some with hats, above a bench with
 * shoes. Each coat is put together from a hook, a body turned on a lathe and two sleeves, placed
 * by its index in `tints`. A surface stays in force until the next one is chosen, so the order of
 * the calls decides which part gets which colour.
 */
import { placed } from "../../../gltf/placed.ts";
import { randomAt } from "../../../noise.ts";
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { furnishedRoom } from "../parts/furnishedRoom.ts";

/** Coats on hooks, by candlelight. */
export async function cloakroom(): Promise<Stage> {
  const zone = furnishedRoom({ area: [-7, -3, 7, 7], ceiling: 4.2, walls: "green", panels: "panelling", floor: "parquet" }, [
    ["candelabra", -5.3, -1.4, 0],
    ["candelabra", 5.4, -1.2, 0],
    ["closet", -4.2, -2.1, 180],
    ["mirror", 3.7, -2.2, 180],
    ["carpet", -1.4, 1.2, 0],
    ["carpet", 1.4, 1.2, 0],
    ["chest", 1.9, -1.9, 180],
    ["sconce", 0.5, -2.66, 180],
    ["bookcase", 6.3, 2, 90],
    ["screen", -6, 2, 250],
  ]);
  const { mesh } = zone;
  mesh.surface("planks", "#8a6a50").box([0, 2.25, -2.62], [4.6, 0.2, 0.1]);
  const tints = ["#9a3a48", "#4a6480", "#8a6a40", "#5a704e", "#6a4a80", "#b09a70", "#5a5a70"];
  tints.forEach((tint, i) => {
    // Hooks run from x = -2.1 to 2.1, within the board, which reaches 2.3 to either side.
    const x = -2.1 + i * 0.7;
    // One place stays empty. Skipping it by index, rather than taking its tint out of the list,
    // keeps the others where they are.
    if (i === 4) return;
    mesh.surface("plain", "#a8803c").tube(
      [
        [x, 2.25, -2.56],
        [x, 2.2, -2.42],
        [x, 2.3, -2.38],
      ],
      [0.02, 0.02, 0.03],
      5,
    );
    // The body's height varies a little from coat to coat, so that the hems don't form a straight
    // line.
    mesh.surface("plaster", tint).within(placed([x, 0.75 + randomAt(i, 2) * 0.3, -2.36]), (it) =>
      it.lathe(
        [
          [0.27, 0],
          [0.23, 0.3],
          [0.2, 0.85],
          [0.24, 1.15],
          [0.1, 1.38],
          [0.03, 1.44],
        ],
        11,
      ),
    );
    // The sleeves take the coat's tint from the surface chosen above, so they must come before the
    // hat, which changes it.
    for (const side of [-1, 1])
      mesh.tube(
        [
          [x + side * 0.2, 1.98, -2.36],
          [x + side * 0.27, 1.6, -2.34],
          [x + side * 0.25, 1.2, -2.3],
        ],
        [0.08, 0.07, 0.08],
        7,
      );
    // Odd places get a hat: a flat brim of radius 0.24 and a crown half as wide.
    if (i % 2)
      mesh.surface("plain", "#1c1820").within(placed([x, 2.34, -2.36]), (it) =>
        it.lathe(
          [
            [0.24, 0],
            [0.24, 0.02],
            [0.13, 0.03],
            [0.12, 0.2],
            [0, 0.21],
          ],
          12,
        ),
      );
  });
  // The legs reach up to 0.4 m and the seat's underside is at 0.38, so they overlap without a gap.
  mesh
    .surface("planks", "#7a5a44")
    .box([-0.4, 0.42, -2], [2.6, 0.08, 0.5])
    .box([-1.5, 0.2, -2], [0.1, 0.4, 0.4])
    .box([0.7, 0.2, -2], [0.1, 0.4, 0.4]);
  // Two pairs of shoes. Their lowest point, at 0.45 m, is just inside the seat, whose top is at
  // 0.46.
  for (const x of [-1.1, -0.2])
    for (const side of [0, 0.2]) mesh.surface("plain", "#30201a").sphere([x + side, 0.54, -1.98], [0.07, 0.09, 0.15], 8, 5);
  zone.lamp([-0.8, 2.7, 0.6], "#ffa552", 1.6, 10);
  zone.lamp([2.6, 2.6, 2], "#ff9a4a", 0.9, 10);
  return {
    zones: [zone],
    camera: { at: [0, 1.75, 5.6], towards: [0, 1.62, -2], fieldOfView: 34 },
    ambient: NIGHT,
    air: { density: 0.008 },
  };
}
