import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../framework/rays/RayCastQueue.ts";

/** Height of a blow above the feet, in metres. */
const BLOW_HEIGHT = 1;

/** Whether no obstacle blocks a blow between two characters. Low obstacles block blows, but not the view. */
export function isOpenToBlow(striker: GameEntity, victim: GameEntity, height = BLOW_HEIGHT): boolean {
  const [from, to] = [striker, victim].map(({ transform }) => transform.position);
  from.y += height;
  to.y += height;
  return !RayCastQueue.instance.rayCastFromTo(from, to, CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded;
}
