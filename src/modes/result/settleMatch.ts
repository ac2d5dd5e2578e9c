import type { GrantedRewards, RewardEntry } from "../../account/grantRewards.ts";
import type { AccountGradeRow } from "../../core/tables/accountGrade.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { getGradeByScoreNType } from "./getGradeByScoreNType.ts";
import { grantMatchRewards, type Rewarded } from "./grantMatchRewards.ts";
import type { MatchResult } from "./MatchResult.ts";
import { matchRewards } from "./matchRewards.ts";
import { reportStageEnd } from "./reportStageEnd.ts";
import { type Score, scoreMatch } from "./scoreMatch.ts";

/** What a match has earned. */
export interface MatchRewards {
  arr: readonly RewardEntry[];
  /** Points for the character that was played. */
  deturMastery: number;
  granted: GrantedRewards;
}

/** A result whose rewards the player has. */
export interface SettledMatch extends MatchResult {
  scores: { hiders: Score[]; catcher: Score };
  rewards: MatchRewards;
}

/** A hider's score that counts as perfect. */
const PERFECT = 900;

/**
 * Gives and counts all that a match has brought the player. Called once, as soon as its result is known: who closes
 * the game on the way home has it all. The screens only show it.
 */
export function settleMatch(whom: Rewarded, result: MatchResult): SettledMatch {
  const scores = scoreMatch(result, whom.player.statueLitNum);
  const { score } = result.isBossMode ? scores.catcher : scores.hiders[0];
  countMatch(whom.player, result, score);
  const rewards = earn(whom, getGradeByScoreNType(score, result.isBossMode));
  reportStageEnd(whom.player, result);
  return { ...result, scores, rewards };
}

function earn(whom: Rewarded, grade: AccountGradeRow | undefined): MatchRewards {
  const deturMastery = grade?.deturMastery ?? 0;
  const arr = matchRewards(whom.player, grade);
  assign(whom.player, { NowTryID: -1, NowTryOutRewardNum: -1 });
  return { arr, deturMastery, granted: grantMatchRewards(whom, arr, deturMastery) };
}

/** For the tasks of the day, and the streak: above 0 matches won in a row, below lost ones. */
function countMatch(player: PlayerService, { isBossMode, isWin }: MatchResult, score: number): void {
  if (isBossMode) player.dailyHuntMode++;
  else player.dailyHideMode++;
  if (!isBossMode && score >= PERFECT) player.dailyPerfectEndOfHideMode++;
  player.dailyFinishTimes++;
  if (isWin) player.dailyWinTimes++;
  const streak = player.winOrLoseStreak;
  player.winOrLoseStreak = isWin ? Math.max(0, streak) + 1 : Math.min(0, streak) - 1;
}
