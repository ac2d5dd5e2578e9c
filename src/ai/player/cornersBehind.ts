import type { Vector3 } from "../../engine/space/Vector3.ts";
import { lengthOfWay } from "../../framework/geometry/lengthOfWay.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

interface Detour {
  /** Metres ahead at which free floor is looked for, and metres from there within which it may lie. */
  ahead: readonly number[];
  beside: number;
  /** How much longer than the straight way the one round may be. */
  most: number;
}

/** The corners of the way to the floor behind what stands before somebody who runs along `heading`, of length 1; none where no short way leads there. */
export function cornersBehind(place: Vector3, heading: Vector3, { ahead, beside, most }: Detour, isMeant: (floor: Vector3) => boolean = () => true): Vector3[] {
  const nav = NavMgr.instance;
  for (const far of ahead) {
    const goal = place.clone().addScaledVector(heading, far);
    const floor = nav.step(goal, goal);
    if (!floor || Math.hypot(floor.x - goal.x, floor.z - goal.z) > beside || !isMeant(floor)) continue;
    const way = nav.cornersTo(place, floor);
    if (way.length > 1 && lengthOfWay([place, ...way]) < far * most) return way;
  }
  return [];
}
