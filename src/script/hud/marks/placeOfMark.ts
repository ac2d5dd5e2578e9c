import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";

export interface PlaceOfMark extends Point {
  /** Whether the target itself is inside the picture; else the mark stands at the edge. */
  isInPicture: boolean;
}

type Size = Readonly<{ width: number; height: number }>;

/** Least distance of a mark from the edges, in pixels. */
const EDGE_DISTANCE = 50;

const projected = new Vector4();

/** A point outside the screen on the side of a target behind the camera, in pixels. */
function besideScreen(target: Vector3, observer: Vector3, camera: Camera3D, { width, height }: Size): Point {
  const { forward } = camera.transform;
  const [x, z] = [target.x - observer.x, target.z - observer.z];
  // Clockwise from straight ahead.
  const angle = Math.atan2(forward.x * z - forward.z * x, forward.x * x + forward.z * z);
  const radius = Math.hypot(width, height) / 2;
  return { x: width / 2 + radius * Math.sin(angle), y: height / 2 - radius * Math.cos(angle) };
}

/** Areas in the corners that marks must not cover, in pixels. */
const JOYSTICK_AREA = { width: 490, height: 370 };
const BUTTON_AREA = { width: 570, height: 400 };
const MESSAGE_AREA = { width: 470, bottom: 256 };

/** Moves a mark to the nearest point outside buttons and messages. */
function besideControls({ x, y }: Point, { width, height }: { width: number; height: number }): Point {
  if (x < MESSAGE_AREA.width && y < MESSAGE_AREA.bottom)
    return MESSAGE_AREA.width - x < MESSAGE_AREA.bottom - y
      ? { x: MESSAGE_AREA.width, y }
      : { x, y: MESSAGE_AREA.bottom };
  const isLeft = x < width / 2;
  const corner = isLeft ? JOYSTICK_AREA : BUTTON_AREA;
  const inward = corner.width - (isLeft ? x : width - x);
  const up = y - (height - corner.height);
  if (inward <= 0 || up <= 0) return { x, y };
  return up < inward ? { x, y: y - up } : { x: x + (isLeft ? inward : -inward), y };
}

/**
 * Position of a mark inside `view` for a target in the world: on the target, or at the edge when the target is outside
 * the picture. Buttons and messages stay free. `view` must have the size of its parent.
 */
export function placeOfMark(view: Node2D, camera: Camera3D, observer: Vector3, target: Vector3): PlaceOfMark {
  const { width, height } = view.parent ?? stage;
  const within = (value: number, end: number) => Math.min(Math.max(value, EDGE_DISTANCE), end - EDGE_DISTANCE);
  GeometryUtils.worldToScreen(target, camera, projected);
  const isInFront = projected.w > 0;
  const { x, y } = isInFront ? view.stageToLocal(projected) : besideScreen(target, observer, camera, { width, height });
  const place = besideControls({ x: within(x, width), y: within(y, height) }, { width, height });
  return { ...place, isInPicture: isInFront && x > 0 && x < width && y > 0 && y < height };
}
