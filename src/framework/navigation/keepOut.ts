import type { Vector3 } from "../../engine/space/Vector3.ts";
import { standsIn } from "./standsIn.ts";

/** Turns a step that leads into a thing on the floor along its edge. Who stands in it already gets out. */
export function keepOut(from: Vector3, to: Vector3, middle: Vector3): Vector3 {
  if (!standsIn(to, middle)) return to;
  const before = Math.hypot(from.x - middle.x, from.z - middle.z);
  if (Math.hypot(to.x - middle.x, to.z - middle.z) >= before) return to;
  const [x, z] = [(from.x - middle.x) / before, (from.z - middle.z) / before];
  const inwards = (to.x - from.x) * x + (to.z - from.z) * z;
  return to.clone().set(to.x - inwards * x, to.y, to.z - inwards * z);
}
