import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Goes from the end of a match through its results into the lobby. */
export async function goHome(player: BrowserPlayer, name: string): Promise<void> {
  for (const [screen, button] of [
    ["CGView", "returnBtn"],
    ["FinishView", "resume_btn"],
    ["RankGetRewardView", "btn_exit"],
  ]) {
    await player.untilScreen(screen);
    await player.untilTouchable(button);
    await player.picture(`${name}-${screen}`);
    await player.tap(button);
  }
  await player.untilScreen("IndexView");
}
