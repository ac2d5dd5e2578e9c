import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

/** Height above a position at which the search for the floor begins, in metres. */
const RAY_HEIGHT = 2;
/** Length of the search downwards, in metres. */
const RAY_LENGTH = 4.5;

/** Height of the floor at a position; undefined where there is none. */
export function floorUnder({ x, y, z }: Vector3): number | undefined {
  const { ray } = RayCastQueue.instance;
  ray.origin.set(x, y + RAY_HEIGHT, z);
  ray.direction.set(0, -1, 0);
  const hit = RayCastQueue.instance.rayCastSync(CollisionGroups.NavMesh, CollisionGroups.NavMesh, RAY_LENGTH);
  return hit.succeeded ? hit.point.y : undefined;
}
