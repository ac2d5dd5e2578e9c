import type { Vector3 } from "../engine/space/Vector3.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Height from which a place lies on the upper floor, in metres. */
const UPPER_FLOOR_HEIGHT = 2.5;

/** The nearest wall in a direction, up to `reach` metres away. Undefined without one. */
export function wallAhead(place: Vector3, direction: Vector3, reach: number): Vector3 | undefined {
  const { instance } = RayCastQueue;
  instance.ray.origin.copy(place);
  instance.ray.direction.copy(direction);
  const walls = place.y > UPPER_FLOOR_HEIGHT ? CollisionGroups.Wall2_3 : CollisionGroups.Wall1_3;
  const hit = instance.rayCastSync(CollisionGroups.AllWall, walls, reach);
  return hit.succeeded ? hit.point.clone() : undefined;
}
