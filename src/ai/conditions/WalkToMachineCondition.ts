import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Metres from which on it has been called away since it arrived. */
const AWAY = 3;

/** Isn't at a machine. */
export class WalkToMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override check(): boolean {
    const machine = this.target.value;
    if (!machine || !this.isThere.value) return true;
    return machine.sp.transform.position.distanceTo(this.entity.transform.position) > AWAY;
  }
}
