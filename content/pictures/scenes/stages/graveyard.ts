/*
 * Lays out uneven ground with a road along x, then scatters graves, trees and braziers beside it.
 * Graves and trees repeat the slope from the ground's height function, so a change to that slope
 * has to be made in all three places.
 */
import { Zone } from "../../../castle/Zone.ts";
import type { Stage } from "../Stage.ts";
import { bumps } from "../parts/bumps.ts";
import { grave } from "../parts/grave.ts";
import { land } from "../parts/land.ts";
import { skyOf } from "../parts/skyOf.ts";

/** A road through a graveyard, seen from the side. */
export async function graveyard(): Promise<Stage> {
  const zone = new Zone("graveyard");
  const { mesh } = zone;
  // The bumps vanish along the middle of the road at z = 1.5 and reach full height 3 m from it.
  // Beyond z = -6 the ground climbs 12 cm per metre.
  land(zone, [-30, -26, 30, 9], 1, (x, z) => bumps(x, z, 26, 1.1) * Math.min(1, Math.abs(z - 1.5) / 3) + Math.max(0, -z - 6) * 0.12);
  mesh.surface("slabs", "#b0a8b4").sheet([-30, 0.06, 3], [1, 0, 0], [0, 0, -1], 60, 3);
  for (let i = 0; i < 46; i += 1) {
    // Multiples of two fractions, modulo 1, spread the graves without rows or clumps. For i = 1
    // this gives x = 5.19 and z = -13.07.
    const [x, z] = [-22 + ((i * 0.618) % 1) * 44, -2.5 - ((i * 0.7549) % 1) * 14];
    grave(zone, [x, Math.max(0, -z - 6) * 0.12, z], i);
  }
  for (const [x, z] of [
    [-16, -7],
    [-6, -11],
    [4.5, -6],
    [13, -12],
    [19, -5],
  ])
    zone.furnish("deadTree", [x, Math.max(0, -z - 6) * 0.12, z], x * 30);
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
