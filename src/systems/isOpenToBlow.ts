import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Metres above the feet. */
const CHEST = 1;

/** Whether nothing solid stands between two characters where a blow goes: a machine may be in its way that eyes look over. */
export function isOpenToBlow(striker: GameEntity, victim: GameEntity, height = CHEST): boolean {
  const [from, to] = [striker, victim].map(({ transform }) => transform.position);
  from.y += height;
  to.y += height;
  return !RayCastQueue.instance.rayCastFromTo(from, to, CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded;
}
