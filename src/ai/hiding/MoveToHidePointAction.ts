import { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { leaveHidePoint } from "./leaveHidePoint.ts";

/** Runs to the chosen hide point. It also arrives if there is no way. */
export class MoveToHidePointAction extends WalkAction {
  /** The hunter moves. */
  protected override readonly renewal = 30;
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");
  private readonly last = this.slot("ExTargetHidePoint");

  override enter(): void {
    this.isThere.value = false;
    if (!this.entity.stateSystem.isHide) return;
    leaveHidePoint(this.entity, this.last.value);
    this.last.value = undefined;
  }

  protected override goal(): Vector3 | undefined {
    const hidePoint = this.target.value;
    return hidePoint && new Vector3(...hidePoint.enterPointCfg.position);
  }

  protected override style(): WalkStyle {
    const hidePoint = this.target.value;
    return { facing: hidePoint?.sp.transform.position.sub(hidePoint.camera.transform.forward) };
  }

  protected override arrive(): BTStatus {
    const hidePoint = this.target.value;
    if (hidePoint) faceAlong(this.entity.transform, hidePoint.camera.transform.forward.negate());
    this.entity.playAni(AnimationTable.role.stand);
    this.isThere.value = true;
    return BTStatus.Running;
  }

  protected override lost(): BTStatus {
    return this.arrive();
  }
}
