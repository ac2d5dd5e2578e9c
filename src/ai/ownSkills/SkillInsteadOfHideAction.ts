import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { readySkill } from "./readySkill.ts";
import { RoleSelfSkillAction } from "./RoleSelfSkillAction.ts";

/** Uses its own skill, and doesn't run to its hide point any more. */
export class SkillInsteadOfHideAction extends RoleSelfSkillAction {
  private readonly hidePoint = this.slot("TargetHidePoint");

  override execute(): BTStatus {
    if (readySkill(this.entity)) this.hidePoint.value = undefined;
    return super.execute();
  }
}
