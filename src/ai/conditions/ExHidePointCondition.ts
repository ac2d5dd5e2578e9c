import { hunterOf } from "../../systems/hunterOf.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it is in a hide point, and no longer hunted. */
export class ExHidePointCondition extends SelfConditionNode {
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override check(): boolean {
    if (!this.entity.stateSystem.isHiding || !this.hidePoint.value) return false;
    return hunterOf(this.entity) === undefined;
  }
}
