import { PatternKind } from "../../framework/match/PatternKind.ts";
import type { Match } from "../../world/Match.ts";
import { createCatchers } from "./createCatchers.ts";
import { createComputerHiders } from "./createComputerHiders.ts";
import { createCreatures } from "./createCreatures.ts";
import { createHelpers } from "./createHelpers.ts";
import { createMapObjects } from "./createMapObjects.ts";
import { createPlayersHider } from "./createPlayersHider.ts";
import { hiderPlaces } from "./hiderPlaces.ts";

/** All that takes part in a match in the castle. The player's own character comes first: all others know it. */
export function createEverybody(match: Match, kind: PatternKind): void {
  createMapObjects(match);
  const places = hiderPlaces(match.mapId, match.participants.playerDatas.length);
  const isCatcher = kind === PatternKind.CatcherIII;
  if (isCatcher) createCatchers(match);
  else createPlayersHider(match, kind, places[0]);
  createComputerHiders(match, kind, places);
  if (!isCatcher) createCatchers(match);
  createCreatures(match);
  createHelpers(match);

  const prey = [...match.playerCampEntities, ...match.CallRobotCampEntities];
  for (const { hatredSystem, isMainRole } of match.monsterCampEntities) {
    hatredSystem.setTagets(isMainRole ? match.playerCampEntities : prey);
  }
  match.overlapSys.setEntities(match.allEntities);
}
