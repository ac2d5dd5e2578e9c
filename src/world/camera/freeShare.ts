import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "./wallHit.ts";

const { CameraLeaf, CameraWall1, Obstacle } = CollisionGroups;

/** Metres: cornices, frames and piers stand out from the plain boxes that rays meet. */
const TRIM = 0.15;

/** Share of a way on which neither wall nor furniture stands, from 0 to 1. It ends a little before them. */
export function freeShare(from: Vector3, way: Vector3): number {
  const length = way.length();
  const { succeeded, point } = wallHit(from, way, length + TRIM, CameraWall1 | CameraLeaf | Obstacle);
  return succeeded ? Math.min(1, Math.max(0, point.distanceTo(from) - TRIM) / length) : 1;
}
