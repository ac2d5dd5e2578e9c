import type { BTSlot } from "../../framework/tree/BTSlot.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The thunder chains, which keep from using any skill. */
const BOUND = 30304;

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
    if (this.entity.attrSystem.hasBuff(BOUND)) this.chosen.value = undefined;
    return this.chosen.value?.skillCfg?.id === this.skillId;
  }
}
