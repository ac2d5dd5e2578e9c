import type { Vector3 } from "../../engine/space/Vector3.ts";
import { nearestOn } from "../../framework/geometry/nearestOn.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres from a hunter at which one can pass it, and by which one may come closer to it than one is. */
const BERTH = 6;
const CLOSER = 0.3;

/** By how many metres a way keeps clear of a hunter. Below 0 it leads into its arms: closer to it than where it begins, and too close. */
function clearance(hunter: Vector3, way: readonly Vector3[]): number {
  const nearest = Math.min(...way.slice(1).map((to, i) => nearestOn(way[i], to, hunter).distanceTo(hunter)));
  return nearest - Math.min(BERTH, way[0].distanceTo(hunter) - CLOSER);
}

/** The same for the way from one place to another, and the one of several hunters that is most in the way. */
export function clearanceBetween(from: Vector3, to: Vector3, hunters: readonly Vector3[]): number {
  const path = NavMgr.instance.findPath(from, to, undefined, hunters);
  const way = path.success ? path.pathPoints : [from, to];
  const least = Math.min(...hunters.map((hunter) => clearance(hunter, way)));
  path.recover();
  return least;
}
