import type { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";

/** Metres from the middle of a thing to who touches it. */
const RADIUS = 1;

/** Turns a step that leads into a thing on the floor along its edge. Who stands in it already gets out. */
export function keepOut(from: Vector3, to: Vector3, middle: Vector3): Vector3 {
  if (!isSameFloor(from.y, middle.y)) return to;
  const distance = Math.hypot(to.x - middle.x, to.z - middle.z);
  if (distance >= RADIUS) return to;
  const before = Math.hypot(from.x - middle.x, from.z - middle.z);
  if (distance >= before || before === 0) return to;
  const [x, z] = [(from.x - middle.x) / before, (from.z - middle.z) / before];
  const inwards = (to.x - from.x) * x + (to.z - from.z) * z;
  return to.clone().set(to.x - inwards * x, to.y, to.z - inwards * z);
}
