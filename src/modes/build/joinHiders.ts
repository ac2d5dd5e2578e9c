import { assign } from "../../engine/base/assign.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { initroleSkill } from "./initroleSkill.ts";

/** ms at the start of a match in which no hider uses its own skill. */
const QUIET = 5000;

/** What the player's hider and computer hiders have in common. */
export function joinHiders(match: Match, hider: GameEntity): void {
  const { index, role } = hider.roleData;
  hider._index = index;
  hider.setCareer(role);
  match.playerCampEntities[index] = hider;
  hider.hiderIndex = match.hiderEntities.push(hider) - 1;
  match.roleMStates.push(assign(new TargetSlotState(hider), { _index: index }));
  // In the hunt the first one does without.
  if (index || !match.isPattern(PatternType.CatcherIII)) initroleSkill(hider);
  hider.skillSystem.blockSkillWindow(QUIET);
}
