import type { Vector3 } from "../engine/space/Vector3.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Height above the feet at which walls are looked for, in metres. */
const RAY_HEIGHT = 0.2;
/** Distance within which they count, in metres. */
const RAY_LENGTH = 0.5;

/** Whether there is a wall right before a position. */
export function checkForwardCollision(direction: Vector3, position: Vector3): boolean {
  const { ray } = RayCastQueue.instance;
  ray.origin.copy(position).y += RAY_HEIGHT;
  ray.direction.copy(direction);
  return RayCastQueue.instance.rayCastSync(CollisionGroups.AllWall, CollisionGroups.Obstacle, RAY_LENGTH).succeeded;
}
