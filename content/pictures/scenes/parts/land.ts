/*
 * Covers a rectangle with square cells whose corners are lifted by `height`.
 */
import type { Zone } from "../../../castle/Zone.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";

/** Uneven ground. `height`: returns the height of a position, in metres. */
export function land(
  zone: Zone,
  [x0, z0, x1, z1]: readonly [number, number, number, number],
  step: number,
  height: (x: number, z: number) => number,
  tint = "#8a8494",
): void {
  const { mesh } = zone;
  mesh.surface("earth", tint);
  const at = (x: number, z: number): Point => [x, height(x, z), z];
  // Cells are never cut, so the ground can pass the far edge: 0 to 6 in steps of 2.5 ends at 7.5.
  for (let x = x0; x < x1; x += step) {
    for (let z = z0; z < z1; z += step) mesh.face(at(x, z + step), at(x + step, z + step), at(x + step, z), at(x, z));
  }
}
