import { PatternType } from "../../framework/match/PatternType.ts";
import type { Match } from "../../world/Match.ts";
import { createBossEntity } from "./createBossEntity.ts";
import { createAIHiderEntities } from "./createAIHiderEntities.ts";
import { createMonsterEntity } from "./createMonsterEntity.ts";
import { createCalledRobots } from "./createCalledRobots.ts";
import { createMapObjects } from "./createMapObjects.ts";
import { createPlayerEntity } from "./createPlayerEntity.ts";
import { hiderPlaces } from "./hiderPlaces.ts";

/** All that takes part in a match in the castle. The player's own character comes first: all others know it. */
export function createEverybody(match: Match, kind: PatternType): void {
  createMapObjects(match);
  const places = hiderPlaces(match.mapId, match.participants.playerDatas.length);
  const isCatcher = kind === PatternType.CatcherIII;
  if (isCatcher) createBossEntity(match);
  else createPlayerEntity(match, kind, places[0]);
  createAIHiderEntities(match, kind, places);
  if (!isCatcher) createBossEntity(match);
  createMonsterEntity(match);
  createCalledRobots(match);

  const prey = [...match.playerCampEntities, ...match.CallRobotCampEntities];
  for (const { hatredSystem, isMainRole } of match.monsterCampEntities) {
    hatredSystem.setTagets(isMainRole ? match.playerCampEntities : prey);
  }
  match.overlapSys.setEntities(match.allEntities);
}
