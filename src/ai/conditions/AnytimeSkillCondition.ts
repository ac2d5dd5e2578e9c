import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Can use its own skill wherever it is, but in a hide point, or on its way into one. */
export class AnytimeSkillCondition extends SelfConditionNode {
  private readonly isAtHidePoint = this.slot("ArriveAtTargetHidePoint");

  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem } = this.entity;
    const isHiding = stateSystem.isHiding || this.isAtHidePoint.value;
    if (skillSystem.isuseskill || isHiding || skillHabits.patient.has(attrSystem.attrCfg.name)) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
