import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "./NavMgr.ts";

/** Metres of detour that don't count: who runs straight on grazes the corner. */
const GRAZE = 0.01;

/** Metres, seen from above: stairs that begin or end are no detour. */
const metresBetween = (from: Vector3, to: Vector3): number => Math.hypot(to.x - from.x, to.z - from.z);

/** Whether who runs straight on gets there, up and down stairs, too. */
export function isStraightWay(from: Vector3, to: Vector3): boolean {
  // No way leads to where somebody stands.
  if (from.distanceTo(to) < GRAZE) return true;
  const path = NavMgr.instance.findPath(from, to);
  const metres = path.pathPoints.reduce((sum, point, i, way) => (i ? sum + metresBetween(way[i - 1], point) : sum), 0);
  const isStraight = path.success && metres < metresBetween(from, to) + GRAZE;
  path.recover();
  return isStraight;
}
