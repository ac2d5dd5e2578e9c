import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import { Ring } from "../../framework/navigation/Ring.ts";

/** Metres from a hunter at which one can pass it, and by which one may come closer to it than one is. */
const BERTH = 6;
const CLOSER = 0.3;

/** Whether a way leads into a hunter's arms: closer to it than where it begins, and too close. */
export function meets(hunter: Vector3, way: readonly Vector3[]): boolean {
  return new Ring(hunter, Math.min(BERTH, way[0].distanceTo(hunter) - CLOSER)).cut(way) !== undefined;
}

/** The same for the way from one place to another, and one of several hunters. */
export function leadsPast(hunters: readonly Vector3[], from: Vector3, to: Vector3): boolean {
  const path = NavMgr.instance.findPath(from, to);
  const way = path.success ? path.pathPoints : [from, to];
  const isBad = hunters.some((hunter) => meets(hunter, way));
  path.recover();
  return isBad;
}
