import type { Vector3 } from "../engine/space/Vector3.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Metres above the feet, and ahead. */
const HEIGHT = 0.2;
const REACH = 0.5;

/** Whether a wall stands right ahead of a place. */
export function checkForwardCollision(direction: Vector3, position: Vector3): boolean {
  const { ray } = RayCastQueue.instance;
  ray.origin.copy(position).y += HEIGHT;
  ray.direction.copy(direction);
  return RayCastQueue.instance.rayCastSync(CollisionGroups.AllWall, CollisionGroups.Obstacle, REACH).succeeded;
}
