import type { Match } from "../../world/Match.ts";

/** Mastery points up to which somebody still learns to hunt: two or three matches. */
const BEGINNER = 150;

/** The player is new to its catcher, and gets hints. */
export function learnsToHunt({ player, roleEntity }: Match): boolean {
  return player.getRoleProficiency(roleEntity.roleData.cfg.id) < BEGINNER;
}
