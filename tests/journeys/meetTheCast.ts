import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { enter } from "./enter.ts";

/** Goes from the first screen to a character's profile. Takes a picture of the four characters and of the profile. */
export async function meetTheCast(player: BrowserPlayer, name: string): Promise<void> {
  await enter(player);
  await player.untilScreen("GuideSelectRoleView");
  await player.until("screen.contentBox.alpha === 1 && screen.contentBox.visible");
  await player.picture(`${name}-choice`);
  await player.tap("rb3");
  await player.until("screen.detailPanel.visible && screen.guideStartBtn.alpha === 1");
  await player.picture(`${name}-profile`);
}
