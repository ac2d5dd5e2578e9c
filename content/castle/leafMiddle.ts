import { Vector3 } from "three";
import { doorPlace } from "./doorPlace.ts";
import { leafPlace } from "./leafPlace.ts";
import type { Plan } from "./Plan.ts";

/** The foot of an open leaf's middle, on the surface of its wall. Undefined if the door has no leaf. */
export function leafMiddle(plan: Plan, door: Plan["doors"][number]): Vector3 | undefined {
  const leaf = leafPlace(plan, door);
  return leaf && new Vector3(leaf.hinge * door.width, 0, leaf.side * (plan.wallThickness / 2)).applyMatrix4(doorPlace(plan, door));
}
