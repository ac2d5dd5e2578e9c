import type { BTSlot } from "../../framework/tree/BTSlot.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the character has chosen a skill. It drops the choice if a buff prevents skills. */
export class SkillIdCondition extends SelfConditionNode {
  private readonly chosen: BTSlot<"SelSkill" | "roleSelfSkill">;

  constructor(
    private readonly skillId: number,
    slotName: "SelSkill" | "roleSelfSkill" = "SelSkill",
  ) {
    super();
    this.chosen = this.slot(slotName);
  }

  override check(): boolean {
    if (!this.entity.attrSystem.canUseSkills) this.chosen.value = undefined;
    return this.chosen.value?.skillCfg?.id === this.skillId;
  }
}
