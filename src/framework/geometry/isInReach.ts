import type { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "./isSameFloor.ts";

/** Whether two places lie less than `reach` apart, with a difference in height below `height`. Both in metres. Without `height`: on one floor. */
export const isInReach = (a: Vector3, b: Vector3, reach: number, height?: number): boolean =>
  a.distanceTo(b) < reach && (height === undefined ? isSameFloor(a.y, b.y) : Math.abs(a.y - b.y) < height);
