import { SkillIdCondition } from "./SkillIdCondition.ts";

/** The same for a skill of the character's own. */
export class SelfSkillUsableCondition extends SkillIdCondition {
  constructor(skillId: number) {
    super(skillId, "roleSelfSkill");
  }
}
