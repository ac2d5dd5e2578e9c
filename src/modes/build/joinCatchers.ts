import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { HatredSystem } from "../../systems/HatredSystem.ts";
import type { Match } from "../../world/Match.ts";

/** What catchers, creatures and puppets have in common: they notice hiders. Called before their tree is made. */
export function joinCatchers(match: Match, catcher: GameEntity): void {
  catcher._index = match.monsterCampEntities.push(catcher) - 1;
  catcher.hatredSystem = catcher.sysMgr.addSystem(HatredSystem);
  catcher.skillSystem.isAutoSelSkill = !catcher.isMainRole;
}
