import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Keeps her skill for when she is hunted. */
const PATIENT = "凡妮莎";

/** Can use its own skill wherever it is, but in a hide point, or on its way into one. */
export class AnytimeSkillCondition extends SelfConditionNode {
  private readonly isAtHidePoint = this.slot("ArriveAtTargetHidePoint");

  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem } = this.entity;
    const isHiding = stateSystem.isHiding || this.isAtHidePoint.value;
    if (skillSystem.isuseskill || isHiding || attrSystem.attrCfg.name === PATIENT) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
