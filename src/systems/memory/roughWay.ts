import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres on the stairs for each metre up or down. */
const STAIRS = 3;

/** About how many metres it is from one place to another, as a character guesses it. */
export function roughWay(from: Vector3, to: Vector3): number {
  return Math.hypot(to.x - from.x, to.z - from.z) + STAIRS * Math.abs(to.y - from.y);
}
