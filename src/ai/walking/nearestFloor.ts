import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** The nearest position where a character can stand. */
export function nearestFloor(point: Vector3): Vector3 {
  return NavMgr.instance.step(point, point) ?? point.clone();
}
