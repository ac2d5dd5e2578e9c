import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it needs another hide point, since it has none, or its own is taken. */
export class ReleaseHidePointCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetHidePoint");

  override check(): boolean {
    const { memorySystem, stateSystem } = this.entity;
    return !stateSystem.isDrink && !memorySystem.judgeHidePoint(this.target.value);
  }
}
