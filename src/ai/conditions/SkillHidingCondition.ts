import { BuffId } from "../../framework/records/BuffId.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Is concealed by its own skill, for as long as the skill allows it. */
export class SkillHidingCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(BuffId.Concealed);
  }
}
