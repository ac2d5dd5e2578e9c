import { AppConfig } from "../../core/AppConfig.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it has chosen a hider to tow, and its skill is ready. */
export class PreTractionTargetCondition extends SelfConditionNode {
  private readonly chosen = this.slot("pretracTarget");

  override check(): boolean {
    return (
      this.chosen.value !== undefined &&
      (AppConfig.noTractionCd || this.entity.skillSystem.canPlaySkill(SkillKind.Traction))
    );
  }
}
