import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres of way for each metre of height. */
const HEIGHT_FACTOR = 3;

/** Estimated length of the way between two places, in metres. */
export function roughWay(from: Vector3, to: Vector3): number {
  return Math.hypot(to.x - from.x, to.z - from.z) + HEIGHT_FACTOR * Math.abs(to.y - from.y);
}
