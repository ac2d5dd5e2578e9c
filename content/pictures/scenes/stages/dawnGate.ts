/*
 * Sets the gatehouse before open land with dead trees, lit from beyond the gate. The disc in the
 * sky and the sun point in nearly the same direction, so they must be changed together for the
 * light to match what is seen.
 */
import type { Stage } from "../Stage.ts";
import { bumps } from "../parts/bumps.ts";
import { GATE_CAMERA, gatehouse } from "../parts/gatehouse.ts";
import { land } from "../parts/land.ts";
import { skyOf } from "../parts/skyOf.ts";

/** The open gate at sunrise. */
export async function dawnGate(): Promise<Stage> {
  const zone = gatehouse(78);
  // Beyond z = -6 the ground climbs 2 cm per metre. Bumps fade in from nothing at z = -2 to full
  // height at z = -14, which keeps the ground near the gate almost level.
  land(zone, [-40, -60, 30, -0.4], 1.5, (x, z) => Math.max(0, -z - 6) * 0.02 + Math.max(0, bumps(x, z, 40, 2)) * Math.min(1, (-z - 2) / 12));
  for (const [x, z, turn] of [[-6.1, -9, 20], [-2.6, -13, 140], [-7.4, -20, 80], [-1, -24, 200], [-4.8, -30, 10]]) zone.furnish("deadTree", [x, 0.1, z], turn);
  zone.furnish("sconce", [2, 0, 0.15], 180);
  return {
    zones: [zone],
    camera: GATE_CAMERA,
    sky: skyOf({
      zenith: [0.1, 0.08, 0.24],
      horizon: [0.8, 0.3, 0.1],
      clouds: [0.5, 0.18, 0.14],
      cover: 0.6,
      disc: { at: [-0.4, 0.15, -1], size: 2.6, light: [4, 2.7, 1.4], halo: 1.1 },
    }),
    sun: { from: [-0.3, 0.2, -1], light: [6.4, 3.7, 1.6], soft: 0.03 },
    ambient: [0.034, 0.026, 0.05],
    air: { density: 0.002 },
  };
}
