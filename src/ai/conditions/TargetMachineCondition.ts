import { fullMachine } from "../../framework/match/fullMachine.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the player works at a machine that isn't full. */
export class TargetMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");

  override check(): boolean {
    return (this.target.value?.waterPro ?? fullMachine) < fullMachine;
  }
}
