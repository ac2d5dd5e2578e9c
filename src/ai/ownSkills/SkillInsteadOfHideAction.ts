import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { readySkill } from "./readySkill.ts";
import { RoleSelfSkillAction } from "./RoleSelfSkillAction.ts";

/** Uses its own skill, and gives up its hide point. */
export class SkillInsteadOfHideAction extends RoleSelfSkillAction {
  private readonly hidePoint = this.slot("TargetHidePoint");

  override execute(): BTStatus {
    const hidePoint = this.hidePoint.value;
    if (hidePoint && readySkill(this.entity)) {
      this.match.gameMgr.hidePointMStates[hidePoint._index].release(this.entity._index);
      this.hidePoint.value = undefined;
    }
    return super.execute();
  }
}
