import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Cosines of the angle from the view from which on one sees nothing of the light, and from which on it is behind. */
const OUTSIDE = 0.7;
const BEHIND = -0.7;

/** On which side of the picture the light goes on; undefined while one sees it there. */
export function sideOf(way: Vector3, view: Vector3): string | undefined {
  const ahead = way.dot(view) / way.length();
  if (!(ahead < OUTSIDE)) return undefined;
  if (ahead < BEHIND) return "身后";
  return way.z * view.x > way.x * view.z ? "右边" : "左边";
}
