import type { Vector3 } from "../../engine/space/Vector3.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { stepsOf } from "./stepsOf.ts";

/** Called robots drag catchers, the catcher drags hiders. */
function pullerOf({ roleData, match }: GameEntity): GameEntity | undefined {
  const { CallRobotCampEntities, bossMonsterEntities } = match.gameMgr;
  return (roleData.type === EntityType.Player ? bossMonsterEntities : CallRobotCampEntities)[0];
}

/** Metres: who has been dragged so near isn't dragged into the other's feet. */
const ARM = 1.1;

/** How far a character is dragged in the present tick; undefined while nobody drags it. */
export function pullOn(entity: GameEntity, by?: GameEntity): Vector3 | undefined {
  const { beTraction, pullSpeed } = entity.stateSystem;
  const puller = beTraction ? (by ?? pullerOf(entity)) : undefined;
  if (!puller) return undefined;
  const way = puller.transform.position.sub(entity.transform.position);
  if (way.length() < ARM) return way.set(0, 0, 0);
  return way
    .normalize()
    .multiplyScalar(pullSpeed * stepsOf(entity) * puller.roleData.cfg.tractionRatio1)
    .setY(0);
}
