import { MathUtils, Quaternion, Vector3 } from "three";

/** How a piece of skirt hangs that swings out by so many degrees; ahead is positive. */
export const skirtTurn = (yaw: Quaternion, angle: number): Quaternion =>
  yaw.clone().multiply(new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), -MathUtils.degToRad(angle)));
