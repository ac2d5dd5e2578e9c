import { Euler, MathUtils, Quaternion, Vector3, type Vector3Like } from "three";

/** Two rotations closer than about 0.002 degrees count as the same. */
const SAME = 1 - 1e-10;
const euler = new Euler();

/** Rotation about y, then x, then z, in degrees, as a quaternion. */
export function quaternionFromEuler(degrees: Vector3Like, out: Quaternion): Quaternion {
  const { degToRad } = MathUtils;
  return out.setFromEuler(euler.set(degToRad(degrees.x), degToRad(degrees.y), degToRad(degrees.z), "YXZ"));
}

/** Remembers angles as they were written, so that a yaw of 400 degrees doesn't come back as 40. */
export class EulerAngles {
  private readonly written = new Vector3();
  private readonly rotation = new Quaternion();

  write(degrees: Vector3Like): Quaternion {
    this.written.copy(degrees);
    return quaternionFromEuler(degrees, this.rotation);
  }

  /** The angles of a rotation: the written ones while it is still the same. */
  read(rotation: Quaternion): Vector3 {
    if (Math.abs(this.rotation.dot(rotation)) > SAME) return this.written.clone();
    euler.setFromQuaternion(rotation, "YXZ");
    const { radToDeg } = MathUtils;
    return new Vector3(radToDeg(euler.x), radToDeg(euler.y), radToDeg(euler.z));
  }
}
