import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Closes the reward screen, and waits until it has disappeared. */
export async function takeRewards(player: BrowserPlayer): Promise<void> {
  await player.untilScreen("GetRewardView");
  await player.tap("btn_exit");
  await player.until("!screen.btn_exit");
}
