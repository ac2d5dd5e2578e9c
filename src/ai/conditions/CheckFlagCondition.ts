import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Can leave the hide point that it sits in. */
export class CheckFlagCondition extends SelfConditionNode {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override check(): boolean {
    const { isMainRole, stateSystem } = this.entity;
    return this.hidePoint.value !== undefined && (isMainRole || stateSystem.isHiding);
  }
}
