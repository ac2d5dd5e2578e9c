import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Hunts somebody who is still in the match. */
export class HatredTargetValidCondition extends SelfConditionNode {
  override check(): boolean {
    const { target } = this.entity.hatredSystem;
    return target !== undefined && !target.stateSystem.isOut;
  }
}
