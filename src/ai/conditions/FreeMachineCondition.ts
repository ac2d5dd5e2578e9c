import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";
import { turnTowards } from "../walking/turnTowards.ts";

/** Whether it stands at its machine, and nobody else works there. It also turns to the machine. */
export class FreeMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override check(): boolean {
    const machine = this.target.value;
    if (!machine || !this.isThere.value) return false;
    turnTowards(this.entity, machine.sp.transform);
    return machine.state !== MachineState.triggered && this.isFree(machine);
  }

  /** By the true state, since a hider doesn't remember who works where. */
  private isFree(machine: MachineObject): boolean {
    const state = this.match.gameMgr.machineMStates[machine._index];
    return !state.isUsed() || state.isUsedBy(this.entity._index);
  }
}
