import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Remembers that somebody took the machine that it wants. */
export class TargetMachineIdCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");

  override check(): boolean {
    const machine = this.target.value;
    return machine !== undefined && !this.entity.memorySystem.isMachineSelectable(machine);
  }
}
