import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { type GrantedRewards, grantRewards, type RewardEntry } from "../../account/grantRewards.ts";

export interface RewardData {
  arr: readonly RewardEntry[];
  /** Called when the player has confirmed. */
  closeCallback?: () => void;
  /** Called when the dialog was destroyed. */
  closeCb?: () => void;
  /** Set if the rewards were granted before. */
  granted?: GrantedRewards;
}

const waiting: RewardData[] = [];

/** Grants rewards at once, and shows them when no other reward dialog is open. */
export function showRewards(data: RewardData): void {
  waiting.push({ ...data, granted: grantRewards(data.arr) });
  showNextRewards();
}

/** Opens the next waiting list. */
export function showNextRewards(): void {
  if (waiting.length && !UIManager.findUI(ScreenTable.GetRewardView)) {
    UIManager.openUI(ScreenTable.GetRewardView, waiting.shift());
  }
}
