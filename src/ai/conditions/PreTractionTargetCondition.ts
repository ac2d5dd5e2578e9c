import { AppConfig } from "../../core/AppConfig.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Has chosen whom to tow, and can. */
export class PreTractionTargetCondition extends SelfConditionNode {
  private readonly chosen = this.slot("pretracTarget");

  override check(): boolean {
    return (
      this.chosen.value !== undefined &&
      (AppConfig.noTractionCd || this.entity.skillSystem.canPlaySkill(SkillKind.Traction))
    );
  }
}
