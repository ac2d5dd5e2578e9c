import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Needs another hide point: it has none, or somebody else took it. */
export class ReleaseHidePointCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetHidePoint");

  override check(): boolean {
    const { memorySystem, stateSystem } = this.entity;
    return !stateSystem.isDrink && !memorySystem.judgeHidePoint(this.target.value);
  }
}
