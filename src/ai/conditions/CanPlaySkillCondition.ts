import { SkillKind } from "../../systems/SkillKind.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it knows a fallen hider, and can convert it. */
export class CanPlaySkillCondition extends SelfConditionNode {
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    return this.fallen.value !== undefined && this.entity.skillSystem.canPlaySkill(SkillKind.Trans);
  }
}
