import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it remembers that its machine is in use. */
export class TargetMachineIdCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");

  override check(): boolean {
    const machine = this.target.value;
    return machine !== undefined && !this.entity.memorySystem.isMachineSelectable(machine);
  }
}
