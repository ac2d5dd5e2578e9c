/*
 * Builds four outdoor stages, each from a fresh zone that is filled with geometry and figures or
 * furnishings and returned with a camera and its light. Trees, graves and runners get their height
 * from their position, so moving one sideways also sets it at the right level. Nothing here draws
 * random numbers: scatter comes from fixed lists and counters.
 */
import { Zone } from "../../castle/Zone.ts";
import { addFigure } from "./figure.ts";
import { castleOnHill, hillHeight, hillside } from "./far.ts";
import { bumps, grave, land, litWindow } from "./outside.ts";
import { skyOf } from "./sky.ts";
import type { Stage } from "./Stage.ts";

/** The castle on its hill under a violet moon, far away: the middle above and below stays calm. */
export async function underTheMoon(): Promise<Stage> {
  const zone = new Zone("hill");
  castleOnHill(zone);
  hillside(zone, 150, 186);
  // The last argument comes from x, so no two trees here share it, yet it stays the same between
  // runs.
  for (const [x, z] of [[-9.4, 162], [-12.8, 158], [10.4, 163], [13.6, 157], [-16, 152], [17.5, 151], [-8.2, 168], [8.6, 169]]) zone.furnish("deadTree", [x, hillHeight(x, z), z], x * 7);
  return {
    zones: [zone],
    camera: { at: [0, hillHeight(0, 182) + 1.6, 182], towards: [0, 27, 0], fieldOfView: 37 },
    sky: skyOf({ zenith: [0.008, 0.004, 0.03], horizon: [0.1, 0.045, 0.21], clouds: [0.035, 0.018, 0.085], cover: 0.75, stars: true, disc: { at: [0.47, 0.24, -1], size: 3.2, light: [1, 0.72, 1.7], halo: 1 } }),
    sun: { from: [0.35, 0.5, -0.9], light: [0.7, 0.55, 1.3], soft: 0.06 },
    ambient: [0.02, 0.014, 0.045],
    air: { density: 0.0016, height: 14 },
  };
}

/** Dawn over the castle; five small figures run from it. */
export async function escape(): Promise<Stage> {
  const zone = new Zone("hill");
  castleOnHill(zone);
  hillside(zone, 110, 74);
  // The last number is the moment of the running clip; different ones keep the five out of step.
  const runners = [["r_1001", -13.2, 61, 0.1], ["r_1004", -14.6, 62.6, 0.35], ["r_1002", -16.2, 60.4, 0.55], ["r_1010", -11.8, 59, 0.7], ["r_1007", -17.6, 62.8, 0.2]] as const;
  for (const [name, x, z, time] of runners) await addFigure(zone, name, { clip: "run", time, at: [x, hillHeight(x, z), z], turn: -18 });
  for (const [x, z] of [[-29, 56], [2, 56], [7, 50], [-36, 50], [-2.5, 63]]) zone.furnish("deadTree", [x, hillHeight(x, z) - 0.1, z], x * 9);
  [[-6, 63], [-4.4, 61], [-7.6, 59.4], [-22, 61], [-24, 63]].forEach(([x, z], i) => grave(zone, [x, hillHeight(x, z), z], i));
  return {
    zones: [zone],
    camera: { at: [-13, hillHeight(-13, 74) + 1.5, 73], towards: [-20, 13.6, 20], fieldOfView: 56 },
    sky: skyOf({ zenith: [0.1, 0.12, 0.3], horizon: [1.25, 0.55, 0.3], clouds: [0.34, 0.2, 0.3], cover: 0.7, disc: { at: [-0.72, 0.13, -1], size: 2.2, light: [3, 1.9, 0.9], halo: 1.3 } }),
    sun: { from: [-0.7, 0.28, -0.75], light: [2.2, 1.15, 0.55], soft: 0.04 },
    ambient: [0.07, 0.06, 0.1],
    air: { density: 0.003, height: 9 },
  };
}

/** The castle's windows at night, one of them lit. */
export async function windows(): Promise<Stage> {
  const zone = new Zone("front");
  const { mesh } = zone;
  mesh.wear("ashlar", "#a09aa8").sheet([-24, -12, 0], [1, 0, 0], [0, 1, 0], 48, 26, [0, 0]);
  for (const [row, y] of [-6.4, -1.2, 4].entries()) {
    for (let i = 0; i < 8; i += 1) {
      const x = -15.4 + i * 4.4;
      // Row 1, window 5 is at x = -15.4 + 5 * 4.4 = 6.6 and y = -1.2. The lamp and the figure
      // below repeat this place by hand and must follow when the grid changes.
      litWindow(zone, [x, y, 0.1], 1.5, 3.4, 0, row === 1 && i === 5 ? 1 : 0);
      mesh.wear("ashlar", "#b4aebc").box([x, y - 0.14, 0.25], [2.3, 0.28, 0.6]);
    }
    mesh.wear("ashlar", "#8f8998").box([0, y - 0.8, 0.14], [48, 0.3, 0.4]);
  }
  // These stand 8.8 apart, twice the window spacing, so they fall midway between windows and leave
  // two in each gap.
  for (const x of [-17.6, -8.8, 0, 8.8, 17.6]) mesh.wear("ashlar", "#8f8998").box([x, 0, 0.4], [0.9, 26, 0.9]);
  zone.lamp([6.6, 0.6, 0.9], "#ffa552", 1.8, 8, [0, 0, 1]);
  await addFigure(zone, "r_1005", { clip: "stand", time: 0.4, at: [6.6, -1.1, 0.12], turn: 0, scale: 1.25 });
  return {
    zones: [zone],
    camera: { at: [-2, -4, 24], towards: [0.4, 0.3, 0], fieldOfView: 34 },
    sun: { from: [-0.8, 0.7, 0.42], light: [0.5, 0.58, 1.15], soft: 0.04 },
    ambient: [0.012, 0.011, 0.03],
    air: { density: 0.0012 },
  };
}

/** A road through a graveyard, seen from its side. */
export async function graveyard(): Promise<Stage> {
  const zone = new Zone("graveyard");
  const { mesh } = zone;
  // Bumps fade to nothing at z = 1.5, the middle of the road, and reach full height 3 away from
  // it. Behind z = -6 the land climbs by 0.12 per unit: 1.2 at z = -16.
  land(zone, [-30, -26, 30, 9], 1, (x, z) => bumps(x, z, 26, 1.1) * Math.min(1, Math.abs(z - 1.5) / 3) + Math.max(0, -z - 6) * 0.12);
  mesh.wear("slabs", "#b0a8b4").sheet([-30, 0.06, 3], [1, 0, 0], [0, 0, -1], 60, 3);
  for (let i = 0; i < 46; i += 1) {
    // The fractions of i * 0.618 and i * 0.7549 spread the graves without clumps or visible rows.
    // i = 1 gives x = 5.19 and z = -13.07.
    const [x, z] = [-22 + ((i * 0.618) % 1) * 44, -2.5 - ((i * 0.7549) % 1) * 14];
    // Repeats the slope of the land but not its bumps; the two formulas, and the one for the trees
    // below, have to change together.
    grave(zone, [x, Math.max(0, -z - 6) * 0.12, z], i);
  }
  for (const [x, z] of [[-16, -7], [-6, -11], [4.5, -6], [13, -12], [19, -5]]) zone.furnish("deadTree", [x, Math.max(0, -z - 6) * 0.12, z], x * 30);
  for (const x of [-15, -7.5, 0, 7.5, 15]) zone.furnish("brazier", [x, 0, -0.6], 0);
  return {
    zones: [zone],
    camera: { at: [0, 3.4, 13], towards: [0, 1.5, 0], fieldOfView: 30 },
    sky: skyOf({ zenith: [0.01, 0.006, 0.035], horizon: [0.05, 0.028, 0.12], clouds: [0.03, 0.015, 0.07], cover: 0.7 }),
    sun: { from: [-0.6, 0.7, 0.1], light: [0.6, 0.64, 1.3], soft: 0.05 },
    ambient: [0.016, 0.014, 0.04],
    air: { density: 0.004, height: 2 },
  };
}
