import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The concealing skill of one of the hiders. */
const CONCEALMENT = 700201001;

/** Is concealed by its own skill, for as long as the skill allows it. */
export class SkillHidingCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(CONCEALMENT);
  }
}
