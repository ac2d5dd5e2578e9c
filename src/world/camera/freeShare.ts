import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraWall1, Obstacle } = CollisionGroups;

/** Share of a way on which neither wall nor furniture stands, from 0 to 1. */
export function freeShare(from: Vector3, way: Vector3): number {
  const rays = RayCastQueue.instance;
  rays.ray.origin.copy(from);
  rays.ray.direction.copy(way);
  const length = way.length();
  const { succeeded, point } = rays.rayCastSync(AllWall, CameraWall1 | Obstacle, length);
  return succeeded ? point.distanceTo(from) / length : 1;
}
