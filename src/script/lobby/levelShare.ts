/*
 * Relates the player's experience to the bounds of the current level.
 */
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Progress to the next player level, from 0 to 1. */
export function levelShare(): number {
  const player = UserData.instance;
  const { scoreSectionA = 0, scoreSectionB = 1 } =
    ConfigMgr.instance.getPlayerLevelCfgById(player.getPlayerLevel()) ?? {};
  // With bounds 100 and 300, 150 points give 50 / 200 = 0.25.
  return Math.min(1, Math.max(0, (player.getPlayerExp() - scoreSectionA) / (scoreSectionB - scoreSectionA)));
}
