import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";

/** Goes from the first screen into the game. */
export async function enter(player: BrowserPlayer): Promise<void> {
  await player.untilScreen("LoadingView");
  await player.tap("btn_enter");
  if (!(await player.read("UserData.instance.issurestartgame"))) await player.tap("closebetatest.no");
}
