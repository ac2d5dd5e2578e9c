import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Point } from "../../engine/stage/Point.ts";

/** Pixels: a point just outside the screen, on the side on which something behind the camera lies. */
export function besideScreen(target: Vector3, observer: Vector3, camera: Camera3D, { width, height }: { width: number; height: number }): Point {
  const { forward } = camera.transform;
  const [x, z] = [target.x - observer.x, target.z - observer.z];
  /** Clockwise from straight ahead. */
  const way = Math.atan2(forward.x * z - forward.z * x, forward.x * x + forward.z * z);
  const radius = Math.hypot(width, height) / 2;
  return { x: width / 2 + radius * Math.sin(way), y: height / 2 - radius * Math.cos(way) };
}
