/*
 * Sends one "stage_end" event for a finished match. The values are first written to the static
 * fields of `StageReport`, and the record for the event is then fetched from there by its kind.
 */
import { StageReport, stageWords } from "../../account/StageReport.ts";
import { UmengPlatform } from "../../account/UmengPlatform.ts";
import { assign } from "../../engine/base/assign.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import type { MatchResult } from "./MatchResult.ts";

/** Kinds of the record: see `StageReport.getStageEndData`. */
const Kind = { won: 1, lostAsHider: 2, lostAsCatcher: 3 } as const;

/**
 * A win has the same kind for both sides; only a defeat tells hider from catcher.
 */
function kindOf({ isWin, isBossMode }: MatchResult): number {
  if (isWin) return Kind.won;
  return isBossMode ? Kind.lostAsCatcher : Kind.lostAsHider;
}

export function reportStageEnd(player: PlayerService, result: MatchResult): void {
  const { isWin, isBossMode, playerArray } = result;
  // The reset has to come before the new values, or it could wipe them.
  StageReport.StageEndDataReset();
  // Seconds are rounded down, so 61,900 ms are reported as 61. Hiders who escaped count as
  // survivors too, since only `isDead` is looked at. The character is copied from
  // `stage_s_character`, which must be set by then.
  assign(StageReport, {
    stage_e_result: isWin ? stageWords.won : stageWords.lost,
    stage_e_time: Math.floor((matchTimer.now - player.gameStartTime) / 1000),
    stage_e_character: StageReport.stage_s_character,
    stage_e_mode: isBossMode ? stageWords.catcherMode : stageWords.hiderMode,
    stage_e_water_progress: String(Math.abs(player.CrystalNum / player.CrystalMax)),
    stage_e_survivor: playerArray.filter(({ isDead }) => !isDead).length,
  });
  UmengPlatform.trackEvent("stage_end", StageReport.getStageEndData(kindOf(result)));
}
