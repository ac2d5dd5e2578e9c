import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

/** Metres above a place from which the floor is looked for, and how far down. */
const ABOVE = 2;
const REACH = 4.5;

/** Height of the floor at a place; undefined where nobody can walk. */
export function floorUnder({ x, y, z }: Vector3): number | undefined {
  const { ray } = RayCastQueue.instance;
  ray.origin.set(x, y + ABOVE, z);
  ray.direction.set(0, -1, 0);
  const hit = RayCastQueue.instance.rayCastSync(CollisionGroups.NavMesh, CollisionGroups.NavMesh, REACH);
  return hit.succeeded ? hit.point.y : undefined;
}
