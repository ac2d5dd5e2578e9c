import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** The place nearest to a point where somebody can stand: points in cupboards and machines are out of reach. */
export function nearestFloor(point: Vector3): Vector3 {
  return NavMgr.instance.step(point, point) ?? point.clone();
}
