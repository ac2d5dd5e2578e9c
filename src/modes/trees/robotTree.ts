/*
 * Builds the short tree of a called robot. Following the nearest boss brings the target into
 * reach, which then lets the special skill above it take over.
 */
import { NearestBossTargetCondition } from "../../ai/conditions/NearestBossTargetCondition.ts";
import { TargetInReachCondition } from "../../ai/conditions/TargetInReachCondition.ts";
import { RobotFollowAction } from "../../ai/robot/RobotFollowAction.ts";
import { RobotUseSpecialSkillAction } from "../../ai/robot/RobotUseSpecialSkillAction.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { useChosenSkill } from "./useChosenSkill.ts";

/** Tree of a called robot: it runs to the nearest catcher, and grabs it. */
export function robotTree({ SpecialSkill }: SkinRoleRow): BTPrioritySelector {
  // A skill already chosen goes first, so that neither a new grab nor the run interrupts it.
  // Following is the fallback while the target is out of reach.
  return firstOf(null, [
    useChosenSkill("SelSkill", SpecialSkill),
    new RobotUseSpecialSkillAction(new TargetInReachCondition()),
    new RobotFollowAction(new NearestBossTargetCondition()),
  ]);
}
