import type { Match } from "../../world/Match.ts";
import { giveProp } from "./giveProp.ts";

/** Gives the player's hider the props that the player chose. After a victory the unused ones are returned. */
export function packProps(match: Match): void {
  for (const [slot, chosen] of match.player.suiProps.entries()) {
    const id = parseInt(chosen);
    // It may have been used in another tab.
    if (!match.player.hasProp(id)) continue;
    match.player.reduceProp(id, 1);
    match.addPropNum(id, 1);
    giveProp(match.roleEntity, id, slot);
  }
}
