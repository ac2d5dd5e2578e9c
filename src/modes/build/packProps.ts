import type { Match } from "../../world/Match.ts";
import { giveProp } from "./giveProp.ts";

/** The player's character takes along what was chosen before the match. A win gives back what is left of it. */
export function packProps(match: Match): void {
  for (const [slot, chosen] of match.player.suiProps.entries()) {
    const id = parseInt(chosen);
    // Another tab may have spent it since.
    if (!match.player.hasProp(id)) continue;
    match.player.reduceProp(id, 1);
    match.addPropNum(id, 1);
    giveProp(match.roleEntity, id, slot);
  }
}
