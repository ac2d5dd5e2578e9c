import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { EaseCurve } from "../../engine/time/Ease.ts";

/** The camera that follows the player. */
export interface CameraService {
  /** Dragging looks round from a fixed place, as in a hide point. */
  readonly isLookAround: boolean;
  /** A scripted move holds it, until `clearFixedAni`. */
  readonly isFixedAni: boolean;
  /** Where the player looks, level and of length 1. Rules ask this, not the camera: that glides. */
  readonly lookWay: Vector3;
  /** Where the picture looks now, level and of length 1. */
  readonly viewWay: Vector3;
  /** "boss" and "fall" set distance and height for those; other names stand nearer. */
  setTarget(model: Node3D, preset?: string, resetAngles?: boolean, tween?: boolean): void;
  /** Turns it about the player: 180 looks along +z. It gets there at once, or little by little. */
  setCameraRotaion(applyNow: boolean, yaw: number): void;
  /** Dragging turns the camera about the player. */
  addControl(): void;
  /** Starts looking round from the present place. */
  addCampRtControl(): void;
  removeControl(): void;
  /** Looks at a point from there. Moves answer when the camera is there. `time`: ms, two seconds unless told otherwise. */
  moveToFixedPos(position: Vector3, lookAt: Vector3, time?: number): Promise<void>;
  /** `onlyIfFree`: nothing happens while another move holds the camera. */
  moveToFixedPosWithRt(
    position: Vector3,
    rotation: Quaternion,
    time: number,
    ease?: EaseCurve,
    onlyIfFree?: boolean,
  ): Promise<void>;
  /** Ends such a move; the camera follows the player again. */
  clearFixedAni(): void;
  /** A blow is felt, by 1 or less. */
  jolt(strength: number): void;
}
