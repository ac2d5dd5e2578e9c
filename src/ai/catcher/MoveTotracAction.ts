import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** The end of the hall opposite the gate. */
const FAR_END = fixedVector(0, 0, 15);
/** Distance at which it has reached the gate, in metres. */
const GATE_DISTANCE = 2;

/** Steps back from a fallen hider, towards one end of the hall or the other. */
export class MoveTotracAction extends CatcherWalkAction {
  private end = gatePlace;

  override enter(): void {
    this.turnBack();
  }

  protected override goal(): Vector3 {
    return this.end;
  }

  protected override arrive(): BTStatus {
    this.turnBack();
    this.checkPath();
    return BTStatus.Running;
  }

  private turnBack(): void {
    this.end = this.entity.transform.position.distanceTo(gatePlace) < GATE_DISTANCE ? FAR_END : gatePlace;
  }
}
