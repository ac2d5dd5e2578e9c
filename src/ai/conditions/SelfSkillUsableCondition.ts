import { SkillIdCondition } from "./SkillIdCondition.ts";

/** Whether it has chosen one of its own skills. */
export class SelfSkillUsableCondition extends SkillIdCondition {
  constructor(skillId: number) {
    super(skillId, "roleSelfSkill");
  }
}
