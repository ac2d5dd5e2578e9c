import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it tows a hider, and there is a circle. */
export class TracTargetCondition extends SelfConditionNode {
  private readonly towed = this.slot("tracTarget");

  override check(): boolean {
    return this.towed.value !== undefined && this.match.absorb.getTransPos() !== undefined;
  }
}
