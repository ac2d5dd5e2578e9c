import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { EaseCurve } from "../../engine/time/Ease.ts";

/** The camera that follows the player. */
export interface CameraService {
  /** The player looks round from a fixed place, as in a hide point. */
  readonly isLookAround: boolean;
  /** A scripted move controls it, until `clearFixedAni`. */
  readonly isFixedAni: boolean;
  /** Direction in which the player looks, horizontal and of length 1. Rules use this one. */
  readonly lookWay: Vector3;
  /** Direction of the picture, which follows `lookWay` smoothly. Horizontal and of length 1. */
  readonly viewWay: Vector3;
  /** `preset`: "boss" and "fall" have their own distance and height. */
  setTarget(model: Node3D, preset?: string, resetAngles?: boolean, tween?: boolean): void;
  /** Turns it round the player. 180 degrees: looks along +z. `applyNow`: without a transition. */
  setCameraRotaion(applyNow: boolean, yaw: number): void;
  /** Lets drags turn the camera round the player. */
  addControl(): void;
  /** Lets drags turn the camera at its present place. */
  addCampRtControl(): void;
  removeControl(): void;
  /** Resolves at the end of the move, as the next one does. `time`: in ms, by default 2000. */
  moveToFixedPos(position: Vector3, lookAt: Vector3, time?: number): Promise<void>;
  /** `onlyIfFree`: does nothing during another move. */
  moveToFixedPosWithRt(
    position: Vector3,
    rotation: Quaternion,
    time: number,
    ease?: EaseCurve,
    onlyIfFree?: boolean,
  ): Promise<void>;
  /** Ends a scripted move. The camera follows the player again. */
  clearFixedAni(): void;
  /** Shakes the camera. `strength`: from 0 to 1. */
  jolt(strength: number): void;
}
