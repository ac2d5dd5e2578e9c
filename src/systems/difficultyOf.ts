import type { DynamicDifficultyRow } from "../core/tables/dynamicDifficulty.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { PatternType } from "../framework/match/PatternType.ts";

/** Adjustment of a catcher or creature to the player's streak of wins or losses, if the player hides. */
export function difficultyOf({ match, roleData }: GameEntity): DynamicDifficultyRow | undefined {
  const isHunter = roleData.type === EntityType.Boss || roleData.type === EntityType.Monster;
  return isHunter && match.gameMgr.isPattern(PatternType.Normal)
    ? match.player.getDynamicDifficultyCfgByStreak()
    : undefined;
}
