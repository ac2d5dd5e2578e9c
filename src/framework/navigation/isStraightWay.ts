import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "./NavMgr.ts";

/** Metres of detour that don't count: who runs straight on grazes the corner. */
const GRAZE = 0.01;

/** Whether who runs straight on gets there. */
export function isStraightWay(from: Vector3, to: Vector3): boolean {
  const metres = from.distanceTo(to);
  // No way leads to where somebody stands.
  if (metres < GRAZE) return true;
  const path = NavMgr.instance.findPath(from, to);
  const isStraight = path.success && path.distance < metres + GRAZE;
  path.recover();
  return isStraight;
}
