import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it can use its own skill before it works at a machine. */
export class ModelSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, stateSystem, attrSystem } = this.entity;
    if (skillSystem.isuseskill || stateSystem.isControlMachine) return false;
    return skillHabits.helpsAtMachine.has(attrSystem.attrCfg.name) && readySkill(this.entity) !== undefined;
  }
}
