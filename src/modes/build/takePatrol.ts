import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";

/** Gives a catcher or creature a patrol, and puts it at one of its start positions. */
export function takePatrol(match: Match, entity: GameEntity, who: "boss" | "creature"): void {
  const tables = ConfigMgr.instance;
  const keys =
    who === "boss" ? tables.getScenePatrolPointBossKey(match.mapId)! : tables.getScenePatrolPointSmallKey(match.mapId)!;
  // Each catcher has its own patrol as long as there are enough. Creatures get a random one.
  const own = who === "boss" ? keys[match.bossMonsterEntities.length] : undefined;
  const key = own ?? chance.randomInArray(keys)!;
  const patrol = tables.getSceneInfoCfgByKey(key);
  const born = chance.randomInArray(patrol.BornPoint)!;
  entity.bornPosData.pos.copy(new Vector3(...born.position));
  entity.bornPosData.rotation.copy(new Vector3(...born.rotation));
  entity.mind.database.setData("PatrolPathCfg", patrol);
  entity.transform.position = entity.bornPosData.pos;
  entity.transform.rotationEuler = entity.bornPosData.rotation;
}
