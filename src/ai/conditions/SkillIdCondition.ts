import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTSlot } from "../../framework/tree/BTSlot.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Is about to use this skill. Who is bound drops it. */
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
    if (this.entity.attrSystem.hasBuff(BuffId.Bound)) this.chosen.value = undefined;
    return this.chosen.value?.skillCfg?.id === this.skillId;
  }
}
