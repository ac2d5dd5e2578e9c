import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** The part of a step that walls and furniture allow. The character slides along them. Undefined far from any floor. */
export function stepOnFloor(place: Vector3, step: Vector3): Vector3 | undefined {
  const way = NavMgr.instance.step(place, place.clone().add(step))?.sub(place);
  // Steps on stairs, and back onto the floor, aren't longer than others.
  return way && way.length() > step.length() ? way.setLength(step.length()) : way;
}
