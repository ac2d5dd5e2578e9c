import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { CameraService } from "../../framework/match/CameraService.ts";

/** Metres behind and above whom the camera follows. */
const BEHIND = 4;
const ABOVE = 2.2;

/** Follows the player from behind. */
export class CameraScript implements CameraService {
  readonly isLookAround = false;
  private target: Node3D | undefined;
  private yaw = 180;

  constructor(private readonly root: Node3D) {
    matchTimer.frameLoop(1, this, this.follow);
  }

  setTarget(model: Node3D): void {
    this.target = model;
  }

  addControl(): void {}
  addCampRtControl(): void {}
  removeControl(): void {}
  markCamPos(): void {}

  async toMarkPos(): Promise<void> {}
  async moveToFixedPos(): Promise<void> {}
  async moveToFixedPosWithRt(_position: Vector3, _rotation: Quaternion): Promise<void> {}
  clearFixedAni(): void {}

  /** Yaw and pitch, in degrees. */
  setCameraPos(yaw: number, _pitch: number): void {
    this.yaw = yaw;
  }

  private follow(): void {
    if (!this.target) return;
    const angle = (this.yaw * Math.PI) / 180;
    const place = this.target.transform.position;
    this.root.transform.position = place.add(new Vector3(Math.sin(angle) * BEHIND, ABOVE, Math.cos(angle) * BEHIND));
    this.root.transform.localRotationEuler = new Vector3(0, this.yaw, 0);
  }
}
