import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Keeps her skill for when she is hunted. */
const PATIENT = "凡妮莎";

/** Can use its own skill wherever it is, but in a hide point, or on its way into one. */
export class AnytimeSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem, inScene } = this.entity;
    const isHiding = stateSystem.isHiding || !inScene;
    if (skillSystem.isuseskill || isHiding || attrSystem.attrCfg.name === PATIENT) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
