import type { DynamicDifficultyRow } from "../../core/tables/dynamicDifficulty.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternKind } from "../../framework/match/PatternKind.ts";

type Change = "hatredDistanceChange_hear" | "hatredDistanceChange_visual" | "hatredAngleChange_visual";

/** Factor on a sense of a catcher or its creature: the player's series of wins sharpens it, a series of losses dulls it. */
export function sharpness({ match, roleData }: GameEntity, change: keyof DynamicDifficultyRow & Change): number {
  const isHunter = roleData.type === EntityType.Boss || roleData.type === EntityType.Monster;
  if (!isHunter || !match.gameMgr.isPattern(PatternKind.Normal)) return 1;
  return 1 + (match.player.getDynamicDifficultyCfgByStreak()?.[change] ?? 0);
}
