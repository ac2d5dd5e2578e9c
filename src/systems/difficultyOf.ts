import type { DynamicDifficultyRow } from "../core/tables/dynamicDifficulty.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";

/** How the player's series of wins or losses changes a catcher or its creature, where the player hides from them. */
export function difficultyOf({ match, roleData }: GameEntity): DynamicDifficultyRow | undefined {
  const isHunter = roleData.type === EntityType.Boss || roleData.type === EntityType.Monster;
  return isHunter && match.gameMgr.isPattern(PatternType.Normal)
    ? match.player.getDynamicDifficultyCfgByStreak()
    : undefined;
}
