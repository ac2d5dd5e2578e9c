import { SelfConditionNode } from "../SelfConditionNode.ts";

const FULL = 1000;

/** The player works at a machine that isn't full. */
export class TargetMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");

  override check(): boolean {
    return (this.target.value?.waterPro ?? FULL) < FULL;
  }
}
