import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Isn't at a machine. */
export class WalkToMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override check(): boolean {
    return !this.target.value || !this.isThere.value;
  }
}
