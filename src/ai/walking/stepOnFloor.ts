import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** What the floor, walls and furniture leave of a step: it slides along them. Undefined far from any floor. */
export function stepOnFloor(place: Vector3, step: Vector3): Vector3 | undefined {
  const way = NavMgr.instance.step(place, place.clone().add(step))?.sub(place);
  // Stairs take longer, and who was pushed off the floor comes back step by step.
  return way && way.length() > step.length() ? way.setLength(step.length()) : way;
}
