import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whose skill serves at machines. */
const MECHANIC = "r_1009_1";

/** Has a skill of its own to use before it fills a machine. */
export class ModelSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, stateSystem, roleData } = this.entity;
    if (skillSystem.isuseskill || stateSystem.isControlMachine) return false;
    return roleData.skinCfg.model === MECHANIC && readySkill(this.entity) !== undefined;
  }
}
