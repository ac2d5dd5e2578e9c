import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Metres a tick, whatever slows the player. */
const SPEED = -0.06;

/** Walks the player's character into the hide point: the guided match shows how it is done. */
export class MoveIntoHidePointAction extends WalkAction {
  private readonly target = this.slot("TargetHidePoint");

  override enter(): void {
    this.entity.gameInfo.flag_tryHiding = true;
    const { cameraScript } = this.match.mapMgr;
    cameraScript.removeControl();
    const out = this.target.value?.camera.transform.forward;
    // From before the hide point: who looked back at somebody would see its boards from within.
    if (out) cameraScript.setCameraRotaion(false, 180 - (Math.atan2(-out.x, -out.z) * 180) / Math.PI);
  }

  protected override goal(): Vector3 | undefined {
    return this.target.value?.sp.transform.position;
  }

  protected override style(): WalkStyle {
    const hidePoint = this.target.value;
    return {
      speed: SPEED,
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
