import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it has prey that is still in the match. */
export class HatredTargetValidCondition extends SelfConditionNode {
  override check(): boolean {
    const { target } = this.entity.hatredSystem;
    return target !== undefined && !target.stateSystem.isOut;
  }
}
