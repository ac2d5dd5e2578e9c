import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { BrowserMatch } from "./BrowserMatch.ts";

/** Goes from the lobby into a match, and takes a picture of each screen. The same seed gives the same match. */
export async function enterMatch(player: BrowserPlayer, name: string, hunts = false, seed = 1): Promise<BrowserMatch> {
  const way = [
    ["IndexView", hunts ? "chasingModeCard" : "turtleModeCard"],
    ["SelMapView", "sure_btn"],
    hunts ? ["SelMonsterView", "startButton"] : ["SelRoleView", "start_btn"],
  ];
  let match: BrowserMatch | undefined;
  for (const [screen, button] of way) {
    await player.untilScreen(screen);
    await player.picture(`${name}-${screen}`);
    if (screen === "SelMapView") match = await BrowserMatch.prepare(player, name, seed);
    await player.tap(button);
  }
  return match!;
}
