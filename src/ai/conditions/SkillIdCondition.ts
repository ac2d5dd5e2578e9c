import type { BTSlot } from "../../framework/tree/BTSlot.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The character has chosen this skill, and can use skills. Otherwise it drops the choice. */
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
