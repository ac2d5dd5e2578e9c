import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it stands at its hide point, and can enter. */
export class RememberedHidePointCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");

  override check(): boolean {
    const hidePoint = this.target.value;
    if (!hidePoint) return false;
    const { memorySystem, stateSystem } = this.entity;
    const isFree = memorySystem.judgeHidePoint(hidePoint);
    if (!isFree && !stateSystem.isDrink) this.entity.playAni(AnimationTable.role.stand);
    return isFree && this.isThere.value === true;
  }
}
