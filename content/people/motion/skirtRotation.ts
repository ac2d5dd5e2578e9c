import { MathUtils, Quaternion, Vector3 } from "three";

/** Rotation of a skirt's bone that swings out by an angle in degrees; ahead is positive. */
export const skirtRotation = (yaw: Quaternion, angle: number): Quaternion =>
  yaw.clone().multiply(new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), -MathUtils.degToRad(angle)));
