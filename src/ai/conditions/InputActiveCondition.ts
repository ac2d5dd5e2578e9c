import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the player moves the stick. */
export class InputActiveCondition extends SelfConditionNode {
  private readonly input = this.slot("KeyBoradInput");

  override check(): boolean {
    return (this.input.value?.rockerPer ?? 0) > 0;
  }
}
