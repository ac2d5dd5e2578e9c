import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it can leave its hide point. */
export class CheckFlagCondition extends SelfConditionNode {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override check(): boolean {
    const { isMainRole, stateSystem } = this.entity;
    return this.hidePoint.value !== undefined && (isMainRole || stateSystem.isHiding);
  }
}
