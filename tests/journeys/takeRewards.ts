import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Takes what a screen gives, and waits until it has closed. */
export async function takeRewards(player: BrowserPlayer): Promise<void> {
  await player.untilScreen("GetRewardView");
  await player.tap("btn_exit");
  await player.until("!screen.btn_exit");
}
