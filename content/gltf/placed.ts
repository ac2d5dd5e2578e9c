import { Matrix4, Vector3 } from "three";
import type { Point } from "./MeshBuilder.ts";
import { turned } from "./turned.ts";

/** A transform from a position in metres and Euler degrees in the order YXZ. */
export function placed(position: Point, rotation: Point = [0, 0, 0], scale = 1): Matrix4 {
  return new Matrix4().compose(new Vector3(...position), turned(rotation), new Vector3(scale, scale, scale));
}
