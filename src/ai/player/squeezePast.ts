import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres of floor that may be missing between two things: a body gets through there. */
const GAPS = [0.1, 0.2, 0.3];

/** The step of who is held where the floor ends, though it goes on right ahead: the gap looks wide enough. */
export function squeezePast(place: Vector3, step: Vector3): Vector3 | undefined {
  return GAPS.map((metres) => step.clone().setLength(metres)).find((way) => NavMgr.instance.isFree(place.clone().add(way)));
}
