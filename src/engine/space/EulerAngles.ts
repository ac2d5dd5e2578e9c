import { Euler, MathUtils, Quaternion, Vector3, type Vector3Like } from "three";

/** Dot product from which two rotations are equal: less than about 0.002 degrees apart. */
const EQUAL_DOT = 1 - 1e-10;
const euler = new Euler();

/** Rotation about y, then x, then z, in degrees, as a quaternion. */
export function quaternionFromEuler(degrees: Vector3Like, out: Quaternion): Quaternion {
  const { degToRad } = MathUtils;
  return out.setFromEuler(euler.set(degToRad(degrees.x), degToRad(degrees.y), degToRad(degrees.z), "YXZ"));
}

/** Remembers the angles as written, so that a yaw of 400 degrees doesn't read back as 40. */
export class EulerAngles {
  private readonly written = new Vector3();
  private readonly rotation = new Quaternion();

  write(degrees: Vector3Like): Quaternion {
    this.written.copy(degrees);
    return quaternionFromEuler(degrees, this.rotation);
  }

  /** Angles of a rotation: the written ones as long as they match it. */
  read(rotation: Quaternion): Vector3 {
    if (Math.abs(this.rotation.dot(rotation)) > EQUAL_DOT) return this.written.clone();
    euler.setFromQuaternion(rotation, "YXZ");
    const { radToDeg } = MathUtils;
    return new Vector3(radToDeg(euler.x), radToDeg(euler.y), radToDeg(euler.z));
  }
}
