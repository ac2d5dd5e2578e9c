import type { RewardEntry } from "../../account/grantRewards.ts";

/** The tables' pairs of goods and number. */
export function rewardEntries(pairs: readonly (readonly [id: number, num: number])[]): RewardEntry[] {
  return pairs.map(([id, num]) => ({ id, num }));
}
