import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Keeps her skill for when she is hunted. */
const PATIENT = "凡妮莎";

/** Can use its own skill wherever it is. */
export class AnytimeSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem } = this.entity;
    if (skillSystem.isuseskill || stateSystem.isHiding || attrSystem.attrCfg.name === PATIENT) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
