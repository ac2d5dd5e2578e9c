import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

/** Metres above somebody's feet. */
const CHEST = 1;

/** Whether the castle hides somebody from the camera. */
export function isBehindWall({ match, transform }: GameEntity): boolean {
  const chest = transform.position;
  chest.y += CHEST;
  return RayCastQueue.instance.rayCastFromTo(match.mapMgr.camera.transform.position, chest, CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded;
}
