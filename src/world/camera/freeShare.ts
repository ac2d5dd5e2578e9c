import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraLeaf, CameraWall1, Obstacle } = CollisionGroups;

/** Metres: cornices, frames and piers stand out from the plain boxes that rays meet. */
const TRIM = 0.15;

/** Metres. Nearer to whom one looks at, a leaf hides little; characters walk through leaves, too. */
const LEAF_COUNTS = 0.5;

/** Metres of a way until it meets one of these. */
function metresTo(from: Vector3, way: Vector3, things: number, length: number): number {
  const rays = RayCastQueue.instance;
  rays.ray.origin.copy(from);
  rays.ray.direction.copy(way);
  const { succeeded, point } = rays.rayCastSync(AllWall, things, length + TRIM);
  return succeeded ? point.distanceTo(from) : Infinity;
}

/** Share of a way on which neither wall nor furniture stands, from 0 to 1. It ends a little before them. */
export function freeShare(from: Vector3, way: Vector3): number {
  const length = way.length();
  let free = metresTo(from, way, CameraWall1 | CameraLeaf | Obstacle, length);
  if (free < LEAF_COUNTS) free = metresTo(from, way, CameraWall1 | Obstacle, length);
  return Math.min(1, Math.max(0, free - TRIM) / length);
}
