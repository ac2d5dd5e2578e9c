import type { Vector3 } from "../../engine/space/Vector3.ts";
import { nearestOn } from "../../framework/geometry/nearestOn.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Distance from a hunter at which a hider can pass it, in metres. */
const PASSING_DISTANCE = 6;
/** Distance by which a hider may come closer to a near hunter, in metres. */
const APPROACH_TOLERANCE = 0.3;

/** Distance between a way and a hunter beyond the necessary one, in metres. Negative if the way comes too close. */
function clearance(hunter: Vector3, way: readonly Vector3[]): number {
  const nearest = Math.min(...way.slice(1).map((to, i) => nearestOn(way[i], to, hunter).distanceTo(hunter)));
  return nearest - Math.min(PASSING_DISTANCE, way[0].distanceTo(hunter) - APPROACH_TOLERANCE);
}

/** The smallest clearance between the way from one place to another and the hunters. */
export function clearanceBetween(from: Vector3, to: Vector3, hunters: readonly Vector3[]): number {
  const path = NavMgr.instance.findPath(from, to, undefined, hunters);
  const way = path.success ? path.pathPoints : [from, to];
  const least = Math.min(...hunters.map((hunter) => clearance(hunter, way)));
  path.recover();
  return least;
}
