import type { RayHit } from "../../engine/space/RayHit.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraStop } = CollisionGroups;

/** What never lets a camera see through, on the way from a place; furniture thins out. Read the answer before the next call. */
export function wallHit(from: Vector3, way: Vector3, length: number, things = CameraStop): RayHit {
  const rays = RayCastQueue.instance;
  rays.ray.origin.copy(from);
  rays.ray.direction.copy(way);
  return rays.rayCastSync(AllWall, things, length);
}
