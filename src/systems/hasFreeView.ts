import type { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Whether no wall stands between a place and a character's chest. */
export function hasFreeView(from: Vector3, { chestPoint, transform }: GameEntity): boolean {
  const to = (chestPoint?.transform ?? transform).position;
  return !RayCastQueue.instance.rayCastFromTo(from, to, CollisionGroups.AllWall, CollisionGroups.Wall1_3).succeeded;
}
