import type { Vector3 } from "../../engine/space/Vector3.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Distance from which a machine can be filled, in metres. */
const WORKING_DISTANCE = 1.5;

/** Walks to the chosen machine, or chooses one. If it is a fake, the hider remembers that. */
export class MoveToMachineAction extends WalkAction {
  /** A hunter may have come near. */
  protected override readonly renewal = 45;
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");

  override enter(): void {
    this.target.value ??= this.entity.memorySystem.chooseMachine();
    this.isThere.value = false;
  }

  override execute(): BTStatus {
    const machine = this.target.value;
    return machine && this.isBeside(machine) ? this.reach(machine) : this.walk();
  }

  protected override goal(): Vector3 | undefined {
    return this.target.value?.checkPos;
  }

  protected override style(): WalkStyle {
    return { facing: this.target.value?.sp.transform.position };
  }

  protected override arrive(): BTStatus {
    this.isThere.value = true;
    return BTStatus.Success;
  }

  private isBeside({ sp }: MachineObject): boolean {
    return this.entity.transform.position.distanceTo(sp.transform.position) < WORKING_DISTANCE;
  }

  private reach(machine: MachineObject): BTStatus {
    const { transform, memorySystem } = this.entity;
    if (machine.ismachine) {
      faceAlong(transform, machine.sp.transform.position.sub(transform.position));
      return this.arrive();
    }
    machine.state = memorySystem.selfMachineMState[machine._index].memoryState = MachineState.triggered;
    this.target.value = undefined;
    return BTStatus.Success;
  }
}
