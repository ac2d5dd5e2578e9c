import { SkillKind } from "../../systems/SkillKind.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Knows of a hider who lies on the floor, and can turn it into a puppet. */
export class CanPlaySkillCondition extends SelfConditionNode {
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    return this.fallen.value !== undefined && this.entity.skillSystem.canPlaySkill(SkillKind.Trans);
  }
}
