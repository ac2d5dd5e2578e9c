import type { Vector3 } from "../../engine/space/Vector3.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepsOf } from "./stepsOf.ts";

/** Called robots tow catchers, and the catcher tows hiders. */
function pullerOf({ roleData, match }: GameEntity): GameEntity | undefined {
  const { CallRobotCampEntities, bossMonsterEntities } = match.gameMgr;
  return (roleData.type === EntityType.Player ? bossMonsterEntities : CallRobotCampEntities)[0];
}

/** Distance at which a towed character isn't pulled any nearer, in metres. */
const PULLING_DISTANCE = 1.1;

/** Movement by which a towed character is pulled in this tick; undefined if it isn't towed. */
export function pullOn(entity: GameEntity, by?: GameEntity): Vector3 | undefined {
  const { beTraction, pullSpeed } = entity.stateSystem;
  const puller = beTraction ? (by ?? pullerOf(entity)) : undefined;
  if (!puller) return undefined;
  const way = puller.transform.position.sub(entity.transform.position);
  if (way.length() < PULLING_DISTANCE) return way.set(0, 0, 0);
  return way
    .normalize()
    .multiplyScalar(pullSpeed * stepsOf(entity) * puller.roleData.cfg.tractionRatio1)
    .setY(0);
}
