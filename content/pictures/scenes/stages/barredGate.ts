/*
 * Roofs the gatehouse with planks except for one rectangular hole, and lets a bluish light fall in
 * steeply through it. The sky is a constant dark blue, since little of the picture depends on it.
 */
import type { Stage } from "../Stage.ts";
import { NIGHT } from "../parts/NIGHT.ts";
import { GATE_CAMERA, gatehouse } from "../parts/gatehouse.ts";

/** The shut and barred gate, in moonlight from a hole in the roof. */
export async function barredGate(): Promise<Stage> {
  const zone = gatehouse(0);
  const { mesh } = zone;
  const [left, right, front, back, y] = [-7, -1.2, 15, 3.6, 9];
  mesh.surface("planks", "#8a7464");
  // Four sheets leave a hole of 5.8 × 11.4 m: two run the full depth on its left and right, and
  // two fill the strips behind and in front of it.
  for (const [x0, z0, x1, z1] of [[-13, 0, left, 16], [right, 0, 13, 16], [left, 0, right, back], [left, front, right, 16]]) {
    mesh.sheet([x0, y, z0], [1, 0, 0], [0, 0, 1], x1 - x0, z1 - z0);
  }
  return {
    zones: [zone],
    camera: GATE_CAMERA,
    sky: () => [0.008, 0.01, 0.03],
    sun: { from: [0.04, 1, 1.1], light: [1.5, 1.9, 3.4], soft: 0.004 },
    ambient: NIGHT,
    air: { density: 0.004 },
  };
}
