import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraLeaf, CameraWall1, Obstacle } = CollisionGroups;

/** Metres: cornices, frames and piers stand out from the plain boxes that rays meet. */
const TRIM = 0.15;

/** Share of a way on which neither wall nor furniture stands, from 0 to 1. It ends a little before them. */
export function freeShare(from: Vector3, way: Vector3): number {
  const rays = RayCastQueue.instance;
  rays.ray.origin.copy(from);
  rays.ray.direction.copy(way);
  const length = way.length();
  const { succeeded, point } = rays.rayCastSync(AllWall, CameraWall1 | CameraLeaf | Obstacle, length + TRIM);
  return succeeded ? Math.min(1, Math.max(0, point.distanceTo(from) - TRIM) / length) : 1;
}
