import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Tows a hider, and has a circle to tow it to. */
export class TracTargetCondition extends SelfConditionNode {
  private readonly towed = this.slot("tracTarget");

  override check(): boolean {
    return this.towed.value !== undefined && this.match.absorb.getTransPos() !== undefined;
  }
}
