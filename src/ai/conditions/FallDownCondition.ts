import { AppConfig } from "../../core/AppConfig.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it lies on the floor, without health or by a skill. */
export class FallDownCondition extends SelfConditionNode {
  override check(): boolean {
    const { attrSystem, stateSystem, isMainRole } = this.entity;
    if (AppConfig.falldown && !isMainRole) return true;
    return attrSystem.healthPoint <= 0 || stateSystem.skillFall;
  }
}
