import { Euler, MathUtils, Quaternion } from "three";
import type { Point } from "./MeshBuilder.ts";

/** A quaternion from Euler degrees in the order YXZ. */
export function turned(degrees: Point): Quaternion {
  const [x, y, z] = degrees.map((angle) => MathUtils.degToRad(angle));
  return new Quaternion().setFromEuler(new Euler(x, y, z, "YXZ"));
}
