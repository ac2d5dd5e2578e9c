import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { HatredSystem } from "../../systems/HatredSystem.ts";
import type { Match } from "../../world/Match.ts";

/** Gives a catcher, creature or puppet its hatred. Called before its tree is created. */
export function joinCatchers(match: Match, catcher: GameEntity): void {
  catcher._index = match.monsterCampEntities.push(catcher) - 1;
  catcher.hatredSystem = catcher.sysMgr.addSystem(HatredSystem);
  catcher.skillSystem.isAutoSelSkill = !catcher.isMainRole;
}
