import { Euler, MathUtils, type Quaternion } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";

/** Turns as Euler degrees in the order YXZ. */
export function turnKeys(keys: readonly (readonly [time: number, turn: Quaternion])[]): (readonly [number, Point])[] {
  return keys.map(([time, turn]) => {
    const { x, y, z } = new Euler().setFromQuaternion(turn, "YXZ");
    return [time, [MathUtils.radToDeg(x), MathUtils.radToDeg(y), MathUtils.radToDeg(z)]];
  });
}
