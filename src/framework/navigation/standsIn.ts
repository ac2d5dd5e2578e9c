import type { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";

/** Metres from the middle of a thing to who touches it. */
const RADIUS = 1;

/** Whether a place lies in a thing on the floor, such as a machine. */
export function standsIn({ x, y, z }: Vector3, middle: Vector3): boolean {
  return isSameFloor(y, middle.y) && Math.hypot(x - middle.x, z - middle.z) < RADIUS;
}
