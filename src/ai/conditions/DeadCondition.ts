import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it is out of the match. */
export class DeadCondition extends SelfConditionNode {
  override check(): boolean {
    return this.entity.stateSystem.isDead;
  }
}
