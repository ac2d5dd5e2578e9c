import type { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Distance that the camera keeps from walls, in metres: frames and piers stand out from the boxes that rays meet. */
const CLEARANCE = 0.16;
/** Distance beyond the end of a way at which walls still count, in metres: the way may run nearly along them. */
const LOOKAHEAD = 0.7;
/** Share of the way to a wall that is free in any case: beside a wall the camera looks along it. */
const MIN_SHARE = 0.6;

/** Free part of a way for the camera, in metres: up to the first wall, and clear of it. */
export function freeWay(from: Vector3, way: Vector3): number {
  const length = way.length();
  const { succeeded, point, normal } = wallHit(from, way, length + LOOKAHEAD);
  if (!succeeded) return length;
  const steepness = Math.max(0.2, Math.abs(normal.dot(way)) / length);
  const hit = point.distanceTo(from);
  return Math.min(length, Math.max(hit * MIN_SHARE, hit - CLEARANCE / steepness));
}
