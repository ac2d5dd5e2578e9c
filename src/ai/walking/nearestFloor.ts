import type { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** The place nearest to a point where somebody can stand: points in cupboards and machines are out of reach. */
export function nearestFloor(point: Vector3): Vector3 {
  const { patrol, curZoneKey } = NavMgr.instance;
  const group = patrol?.getGroup(curZoneKey, point) ?? null;
  const node = group === null ? null : patrol!.getClosestNode(point, curZoneKey, group, true);
  const place = point.clone();
  if (node) patrol!.clampStep(point, point, node, curZoneKey, group!, place);
  return place;
}
