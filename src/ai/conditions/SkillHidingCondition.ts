import { BuffId } from "../../framework/records/BuffId.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether its own skill hides it. */
export class SkillHidingCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(BuffId.Concealed);
  }
}
