import { AppConfig } from "../../core/AppConfig.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it can call its creature, which isn't in the match. */
export class CanCallEntityCondition extends SelfConditionNode {
  private readonly creature = this.slot("CallEntity");
  private readonly isReady = this.slot("canCall");

  override check(): boolean {
    if (AppConfig.debug_StopCallEntity || !this.isReady.value) return false;
    return this.creature.value?.isPause === true && this.entity.attrSystem.canUseSkills;
  }
}
