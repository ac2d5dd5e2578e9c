import type { RewardEntry } from "../../account/grantRewards.ts";

/** Converts pairs of goods id and number, as tables have them. */
export function rewardEntries(pairs: readonly (readonly [id: number, num: number])[]): RewardEntry[] {
  return pairs.map(([id, num]) => ({ id, num }));
}
