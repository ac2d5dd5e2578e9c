import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Distance from the machine at which the hider is no longer there, in metres. */
const LEAVING_DISTANCE = 3;

/** Whether it isn't at a machine. */
export class WalkToMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override check(): boolean {
    const machine = this.target.value;
    if (!machine || !this.isThere.value) return true;
    return machine.sp.transform.position.distanceTo(this.entity.transform.position) > LEAVING_DISTANCE;
  }
}
