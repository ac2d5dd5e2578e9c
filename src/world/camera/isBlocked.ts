import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

const way = new Vector3();

/** Whether something stands between two places. */
export function isBlocked(from: Vector3, to: Vector3, things?: number): boolean {
  way.copy(to).sub(from);
  return wallHit(from, way, way.length(), things).succeeded;
}
