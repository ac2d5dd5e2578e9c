import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Their skills don't help against a catcher who is close. */
const HELPLESS = new Set(["温琳莎", "崔哲永"]);

/** Can escape by its own skill. */
export class RoleSkillByNameCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    if (skillSystem.isuseskill || HELPLESS.has(attrSystem.attrCfg.name)) return false;
    return readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
