import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it can use its own skill before it rescues a friend. */
export class RescueSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return (
      skillHabits.helpsRescue.has(attrSystem.attrCfg.name) &&
      readySkill(this.entity) !== undefined &&
      skillSystem.checkSkillTarget()
    );
  }
}
