import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../../framework/rays/RayCastQueue.ts";
import { eyesOf } from "../../../systems/hasFreeView.ts";

/** Metres above somebody's feet. */
const CHEST = 1;
/** Metres above or below the player that are another floor: those aren't walls, but hide as much. */
const FLOOR = 4.5;

/** Whether the castle hides somebody from the player: from the camera, which sees through what stands right before it, and from who is played. */
export function isBehindWall(player: GameEntity, { match, transform }: GameEntity): boolean {
  const chest = transform.position;
  if (Math.abs(chest.y - player.transform.position.y) > FLOOR) return true;
  chest.y += CHEST;
  const eyes = [match.mapMgr.camera.transform.position, eyesOf(player)];
  return eyes.every((from) => RayCastQueue.instance.rayCastFromTo(from, chest, CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded);
}
