import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the hider can use its own skill now. It doesn't near hide points. */
export class AnytimeSkillCondition extends SelfConditionNode {
  private readonly isAtHidePoint = this.slot("ArriveAtTargetHidePoint");

  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem } = this.entity;
    const isHiding = stateSystem.isHiding || this.isAtHidePoint.value;
    if (skillSystem.isuseskill || isHiding || skillHabits.patient.has(attrSystem.attrCfg.name)) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
