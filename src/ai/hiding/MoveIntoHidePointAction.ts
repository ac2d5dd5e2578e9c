import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** In metres a tick. Buffs don't change it. */
const WALKING_SPEED = -0.06;

/** Walks the player's hider into the hide point. */
export class MoveIntoHidePointAction extends WalkAction {
  private readonly target = this.slot("TargetHidePoint");

  override enter(): void {
    this.entity.gameInfo.flag_tryHiding = true;
    const { cameraScript } = this.match.mapMgr;
    cameraScript.removeControl();
    const out = this.target.value?.camera.transform.forward;
    // The camera looks into the hide point, even if the player looked back before.
    if (out) cameraScript.setCameraRotaion(false, 180 - (Math.atan2(-out.x, -out.z) * 180) / Math.PI);
  }

  protected override goal(): Vector3 | undefined {
    return this.target.value?.sp.transform.position;
  }

  protected override style(): WalkStyle {
    const hidePoint = this.target.value;
    return {
      speed: WALKING_SPEED,
      aniSpeed: 1,
      facing: hidePoint?.sp.transform.position.sub(hidePoint.camera.transform.forward),
    };
  }

  protected override arrive(): BTStatus {
    return BTStatus.Success;
  }

  protected override lost(): BTStatus {
    return BTStatus.Success;
  }
}
