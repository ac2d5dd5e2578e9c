import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { besideScreen } from "../../../framework/geometry/besideScreen.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { besideControls } from "./besideControls.ts";

export interface PlaceOfMark extends Point {
  /** Whether the target itself is inside the picture; else the mark stands at the edge. */
  isInPicture: boolean;
}

/** Pixels that a mark keeps from the edges. */
const BORDER = 50;

const projected = new Vector4();

/**
 * Where a mark inside `view` points at something in the world: on it, or at the edge on its side when it lies behind
 * the camera; beside what is pressed or read there. `view` has the size of what holds it.
 */
export function placeOfMark(view: Node2D, camera: Camera3D, observer: Vector3, target: Vector3): PlaceOfMark {
  const { width, height } = view.parent ?? stage;
  const within = (value: number, end: number) => Math.min(Math.max(value, BORDER), end - BORDER);
  GeometryUtils.worldToScreen(target, camera, projected);
  const isInFront = projected.w > 0;
  const { x, y } = isInFront ? view.stageToLocal(projected) : besideScreen(target, observer, camera, { width, height });
  const place = besideControls({ x: within(x, width), y: within(y, height) }, { width, height });
  return { ...place, isInPicture: isInFront && x > 0 && x < width && y > 0 && y < height };
}
