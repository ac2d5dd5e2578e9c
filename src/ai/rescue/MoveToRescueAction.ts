import type { Node3D } from "../../engine/space/Node3D.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Distance from which a hider can rescue, in metres. */
const RESCUE_DISTANCE = 1;

/** Runs to a fallen friend, unless another hider rescues it. */
export class MoveToRescueAction extends WalkAction {
  protected override readonly renewal = 20;
  private readonly patient = this.slot("TreatTarget");

  override execute(): BTStatus {
    const patient = this.patient.value;
    if (!patient) return BTStatus.Success;
    if (patient.stateSystem.isOut || patient.stateSystem.isBeTreat) {
      // The patient must not wait for this hider.
      this.match.gameMgr.roleMStates[patient._index].release(this.entity._index);
      this.patient.value = undefined;
      return BTStatus.Success;
    }
    const distance = patient.transform.position.distanceTo(this.entity.transform.position);
    return distance <= RESCUE_DISTANCE ? BTStatus.Success : this.walk();
  }

  protected override goal(): Node3D | undefined {
    return this.patient.value?.sp;
  }

  protected override style(): WalkStyle {
    return { facing: this.patient.value?.transform.position };
  }

  protected override arrive(): BTStatus {
    return BTStatus.Success;
  }

  protected override lost(): BTStatus {
    return BTStatus.Success;
  }
}
