import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Has a skill of its own to use before it helps a team-mate up. */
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
