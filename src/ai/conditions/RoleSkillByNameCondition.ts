import { readySkill } from "../ownSkills/readySkill.ts";
import { skillHabits } from "../ownSkills/skillHabits.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it can use its own skill while it is hunted. */
export class RoleSkillByNameCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    if (skillSystem.isuseskill || skillHabits.helplessInFlight.has(attrSystem.attrCfg.name)) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
