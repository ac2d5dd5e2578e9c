import { SkillIdCondition } from "./SkillIdCondition.ts";

/** Is about to use this skill of its own. */
export class SelfSkillUsableCondition extends SkillIdCondition {
  constructor(skillId: number) {
    super(skillId, "roleSelfSkill");
  }
}
