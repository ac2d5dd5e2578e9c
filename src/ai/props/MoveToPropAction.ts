import type { Vector3 } from "../../engine/space/Vector3.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import { propAhead } from "./propAhead.ts";

/** Distance from which a prop can be picked up, in metres. */
const PICKUP_DISTANCE = 1.5;

/** Walks to a prop that it sees. */
export class MoveToPropAction extends WalkAction {
  private prop: PropObject | undefined;

  override enter(): void {
    this.prop = propAhead(this.entity);
    this.entity.stateSystem.isMoveToProp = true;
  }

  override execute(): BTStatus {
    const place = this.goal();
    if (!place || !this.prop?.canPick()) return BTStatus.Success;
    const { transform } = this.entity;
    if (place.distanceTo(transform.position) >= PICKUP_DISTANCE) return this.walk();
    faceAlong(transform, place.sub(transform.position));
    return BTStatus.Success;
  }

  override exit(): void {
    this.entity.stateSystem.isMoveToProp = false;
    this.prop = undefined;
  }

  protected override goal(): Vector3 | undefined {
    return this.prop?.sp?.transform.position;
  }

  protected override arrive(): BTStatus {
    return BTStatus.Success;
  }

  protected override lost(): BTStatus {
    return BTStatus.Success;
  }
}
