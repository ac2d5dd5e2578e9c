import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Share of the turn towards the machine that is made in one tick. */
const TURN = 0.18;

/** Stands at its machine, which it turns to, and can fill it. */
export class FreeMachineCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override check(): boolean {
    const machine = this.target.value;
    if (!machine || !this.isThere.value) return false;
    const { transform } = this.entity;
    faceAlong(transform, machine.sp.transform.position.sub(transform.position), TURN);
    return machine.state !== MachineState.triggered && this.isFree(machine);
  }

  /** As the match knows it: who works where isn't in a hider's own memory. */
  private isFree(machine: MachineObject): boolean {
    const state = this.match.gameMgr.machineMStates[machine._index];
    return !state.isUsed() || state.isUsedBy(this.entity._index);
  }
}
