import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** The end of the hall across from the gate. */
const FAR_END = fixedVector(0, 0, 15);
/** Metres */
const AT_GATE = 2;

/** Backs off from who lies on the floor: to one end of the hall, then to the other. */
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
    this.end = this.entity.transform.position.distanceTo(gatePlace) < AT_GATE ? FAR_END : gatePlace;
  }
}
