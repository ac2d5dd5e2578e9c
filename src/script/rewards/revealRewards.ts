/*
 * Adds one cell per reward to the row and waits after each, so the row grows from its middle. The
 * promise resolves after the last cell's wait, which lets a caller bring in its buttons then.
 */
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import { UIManager } from "../../core/UIManager.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { RewardItem } from "../item/RewardItem.ts";
import type { RewardEntry } from "../../account/grantRewards.ts";
import { placeRewardRow } from "./placeRewardRow.ts";

/** ms */
const REWARD_INTERVAL = 600;
const CHIME_INTERVAL = 700;

/** Reveals rewards one by one, side by side. `mastery`: mastery points of a match. */
export async function revealRewards(
  screen: UIBaseView,
  row: Node2D,
  entries: readonly RewardEntry[],
  mastery?: number,
): Promise<void> {
  // The sounds are requested up front with offsets of 0, 700 and 1400 for three rewards,
  // independently of the loop below.
  for (const index of entries.keys()) SoundMgr.instance.playSoundByName("promptReward", CHIME_INTERVAL * index);
  const cells: RewardItem[] = [];
  for (const { id, num, tip } of entries) {
    if (tip) UIManager.showTips("意外收获！");
    const cell = row.addChild(createView(RewardItem));
    cell.centerY = 0;
    cell.setItem(id, num, mastery);
    cells.push(cell);
    // Earlier cells move with each new one, as the places depend on the number: one cell sits at
    // 0, two at -100 and 100.
    placeRewardRow(cells);
    await timer.wait(REWARD_INTERVAL, screen);
    cell.recover();
  }
}
