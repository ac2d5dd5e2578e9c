import type { RayHit } from "../../engine/space/RayHit.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const { AllWall, CameraStop } = CollisionGroups;

/**
 * The first wall on a way, at most `length` metres off. `things`: what counts as one. Read the answer before the next
 * call.
 */
export function wallHit(from: Vector3, way: Vector3, length: number, things = CameraStop): RayHit {
  const rays = RayCastQueue.instance;
  rays.ray.origin.copy(from);
  rays.ray.direction.copy(way);
  return rays.rayCastSync(AllWall, things, length);
}
