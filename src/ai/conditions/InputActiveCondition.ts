import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The player pushes the stick. */
export class InputActiveCondition extends SelfConditionNode {
  private readonly input = this.slot("KeyBoradInput");

  override check(): boolean {
    return (this.input.value?.rockerPer ?? 0) > 0;
  }
}
