import type { Vector3 } from "../engine/space/Vector3.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Both masks stop the same rays today; a map may tell its floors apart. */
const UPSTAIRS = 2.5;

/** Where the way from a place ends at a wall, within some metres; undefined when it's free. Belongs to the caller. */
export function wallAhead(place: Vector3, way: Vector3, reach: number): Vector3 | undefined {
  const { instance } = RayCastQueue;
  instance.ray.origin.copy(place);
  instance.ray.direction.copy(way);
  const walls = place.y > UPSTAIRS ? CollisionGroups.Wall2_3 : CollisionGroups.Wall1_3;
  const hit = instance.rayCastSync(CollisionGroups.AllWall, walls, reach);
  return hit.succeeded ? hit.point.clone() : undefined;
}
