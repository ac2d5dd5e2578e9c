import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { type GrantedRewards, grantRewards, type RewardEntry } from "../../account/grantRewards.ts";

export interface RewardData {
  arr: readonly RewardEntry[];
  /** Called when the player has confirmed. */
  closeCallback?: () => void;
  /** Called when the dialog is gone. */
  closeCb?: () => void;
  /** Given already: the dialog only shows them. */
  granted?: GrantedRewards;
}

const waiting: RewardData[] = [];

/** Gives the player these goods at once, and shows them as soon as no others are on show. */
export function showRewards(data: RewardData): void {
  waiting.push({ ...data, granted: grantRewards(data.arr) });
  showNextRewards();
}

/** Called when a list has been shown. */
export function showNextRewards(): void {
  if (waiting.length && !UIManager.findUI(ScreenTable.GetRewardView)) {
    UIManager.openUI(ScreenTable.GetRewardView, waiting.shift());
  }
}
