import type { Vector3 } from "../../engine/space/Vector3.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";

/** Distance to the gate at which a hider is through, in metres. */
const GATE_DISTANCE = 3;

/** Runs out through the gate. */
export class MoveToExitDoorAction extends WalkAction {
  private readonly isThere = this.slot("ArriveAtTrueDoor");

  override enter(): void {
    this.isThere.value = false;
  }

  protected override goal(): Vector3 {
    return gatePlace;
  }

  protected override arrive(): BTStatus {
    if (this.entity.transform.position.distanceTo(gatePlace) < GATE_DISTANCE) this.isThere.value = true;
    else this.checkPath();
    return BTStatus.Running;
  }
}
