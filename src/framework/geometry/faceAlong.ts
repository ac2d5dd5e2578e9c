import { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3Ex } from "./Vector3Ex.ts";

const heading = new Quaternion();

/** Turns a character to a horizontal direction. `share`: part of the turn that is made, from 0 to 1. */
export function faceAlong(transform: Transform, { x, z }: Readonly<{ x: number; z: number }>, share = 1): void {
  if (x === 0 && z === 0) return;
  heading.setFromAxisAngle(Vector3Ex.UP, Math.atan2(x, z));
  transform.rotation = transform.rotation.slerp(heading, share);
}
