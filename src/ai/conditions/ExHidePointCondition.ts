import { hunterOf } from "../../systems/hunterOf.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Sits in its hide point, and nobody is after it any more. */
export class ExHidePointCondition extends SelfConditionNode {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override check(): boolean {
    if (!this.entity.stateSystem.isHiding || !this.hidePoint.value) return false;
    return hunterOf(this.entity) === undefined;
  }
}
