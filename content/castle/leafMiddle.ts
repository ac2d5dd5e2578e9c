import { Vector3 } from "three";
import { doorPlace } from "./doorPlace.ts";
import { leafPlace } from "./leafPlace.ts";
import type { Plan } from "./Plan.ts";

/** Where the middle of a door's open leaf rests, on the surface of its wall and at its foot. Undefined if it is lost. */
export function leafMiddle(plan: Plan, door: Plan["doors"][number]): Vector3 | undefined {
  const leaf = leafPlace(plan, door);
  return leaf && new Vector3(leaf.hinge * door.width, 0, leaf.side * (plan.wallThickness / 2)).applyMatrix4(doorPlace(plan, door));
}
