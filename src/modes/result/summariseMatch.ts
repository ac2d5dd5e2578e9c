/*
 * Turns the live entities of a finished match into a plain result. Hiders and the catcher are read
 * by separate helpers, and the exported function joins their numbers with the mode and the
 * outcome.
 */
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { Match } from "../../world/Match.ts";
import type { BossResult, MatchResult, PlayerResult } from "./MatchResult.ts";

/**
 * The name comes from the character's cfg here, whereas the catcher's comes from its skinCfg.
 */
function ofHider(hider: GameEntity): PlayerResult {
  const { roleData, gameInfo, stateSystem } = hider;
  const { collapseNum, rescueNum, pinMonsterTime, crystalNum, cureNum, Strike, contain } = gameInfo;
  return {
    roleName: roleData.cfg.name,
    userName: roleData.getName(),
    roleImage: roleData.headIconUrl,
    lihuiImage: roleData.verticalDrawingUrl,
    isBeRole: roleData.role.ifBeRole,
    isDead: stateSystem.isDead,
    isClear: stateSystem.isClear,
    isUp: stateSystem.isUp,
    collapseNum,
    rescueNum,
    pinMonsterTime,
    crystalNum,
    Cure: cureNum,
    Strike,
    contain,
  };
}

/**
 * The damage is summed over the whole camp, 0 for an empty one. The other counts belong to this
 * one catcher: damage of 300 and 50 gives 350, but hitCount stays its own.
 */
function ofCatcher(catcher: GameEntity, camp: readonly GameEntity[]): BossResult {
  const { roleData, gameInfo } = catcher;
  return {
    roleName: roleData.skinCfg.name,
    userName: roleData.getName(),
    roleImage: roleData.CountIconUrl,
    lihuiImage: roleData.verticalDrawingUrl,
    soulSuck: gameInfo.tranferNum,
    hitCount: gameInfo.hitCount,
    knockout: gameInfo.hitDownNum,
    breakNum: gameInfo.breakNum,
    monsterCampTotalDamage: camp.reduce((sum, each) => sum + each.gameInfo.damageNum, 0),
  };
}

/** Called before those who lie there are cleared away. */
export function summariseMatch(match: Match, isWin: boolean): MatchResult {
  // Needs at least one boss entity, since its fields are read at once.
  return {
    isBossMode: match.isPattern(PatternType.CatcherIII),
    isWin,
    bossInfo: ofCatcher(match.bossMonsterEntities[0], match.monsterCampEntities),
    playerArray: match.playerCampEntities.map(ofHider),
    rewardNum: 0,
  };
}
