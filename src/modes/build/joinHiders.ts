import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import type { Match } from "../../world/Match.ts";
import { initroleSkill } from "./initroleSkill.ts";

/** Adds a hider to the match. Used for the player's hider and for computer hiders. */
export function joinHiders(match: Match, hider: GameEntity): void {
  const { index, role } = hider.roleData;
  hider._index = index;
  hider.setCareer(role);
  match.playerCampEntities[index] = hider;
  hider.hiderIndex = match.hiderEntities.push(hider) - 1;
  match.roleMStates.push(assign(new TargetSlotState(hider), { _index: index }));
  // The first hider has no own skill where the player is the catcher.
  if (index || !match.isPattern(PatternType.CatcherIII)) initroleSkill(hider);
  hider.skillSystem.blockSkillWindow(ConfigMgr.instance.getGlobalCfg().hiderSkillBlockTime.value);
}
