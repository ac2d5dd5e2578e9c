import type { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Metres that the camera keeps off walls: frames and piers stand out from the plain boxes that rays meet. */
const TRIM = 0.16;
/** Metres beyond its place where it still looks for walls that the way only grazes. */
const FURTHER = 0.7;
/** Share of the way to a wall that it always may go: who stands close beside one looks along it. */
const LEAST = 0.6;

/** Metres of a way on which nothing stands that hides what is at its beginning, and on which the camera has room. */
export function freeWay(from: Vector3, way: Vector3): number {
  const length = way.length();
  const { succeeded, point, normal } = wallHit(from, way, length + FURTHER);
  if (!succeeded) return length;
  const steepness = Math.max(0.2, Math.abs(normal.dot(way)) / length);
  const hit = point.distanceTo(from);
  return Math.min(length, Math.max(hit * LEAST, hit - TRIM / steepness));
}
