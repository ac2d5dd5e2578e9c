import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Point } from "../../engine/stage/Point.ts";

/** A point outside the screen on the side of a target behind the camera, in pixels. */
export function besideScreen(
  target: Vector3,
  observer: Vector3,
  camera: Camera3D,
  { width, height }: { width: number; height: number },
): Point {
  const { forward } = camera.transform;
  const [x, z] = [target.x - observer.x, target.z - observer.z];
  // Clockwise from straight ahead.
  const angle = Math.atan2(forward.x * z - forward.z * x, forward.x * x + forward.z * z);
  const radius = Math.hypot(width, height) / 2;
  return { x: width / 2 + radius * Math.sin(angle), y: height / 2 - radius * Math.cos(angle) };
}
