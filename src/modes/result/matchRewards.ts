import { CurrencyId } from "../../account/CurrencyId.ts";
import type { AccountGradeRow } from "../../core/tables/accountGrade.ts";
import type { RewardEntry } from "../../account/grantRewards.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { MatchGain } from "./MatchGain.ts";

/** What a match gives, in the order in which it is shown. Who played a skin on trial gets fragments of it. */
export function matchRewards(player: PlayerService, grade: AccountGradeRow | undefined): RewardEntry[] {
  const { NowTryID, NowTryOutRewardNum } = player;
  const rewards: RewardEntry[] = [{ id: MatchGain.EXPERIENCE, num: 1 }];
  if (grade) rewards.push({ id: CurrencyId.gold, num: grade.deturCoins });
  if (grade?.extraRewardId) rewards.push({ id: grade.extraRewardId, num: grade.extraRewardNum });
  const tried = NowTryID !== -1 && !player.hasSkin(NowTryID) && NowTryOutRewardNum > 0;
  if (tried) rewards.push({ id: Number(`${NowTryID}01`), num: NowTryOutRewardNum });
  return [...rewards, { id: MatchGain.MASTERY, num: 1 }];
}
