import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres between two points. */
const STEP = 1.7;
/** After so many no further stretch is begun. */
const MOST = 20;

/** Points at equal distances along a way. The corners of its long stretches are left out. */
export function pointsAlong(corners: readonly Vector3[]): Vector3[] {
  const points: Vector3[] = [];
  for (let i = 0; i + 1 < corners.length && points.length <= MOST; i++) {
    const [from, to] = [corners[i], corners[i + 1]];
    const length = from.distanceTo(to);
    if (length <= STEP) points.push(to.clone());
    else for (let at = STEP; length - at > 0; at += STEP) points.push(from.clone().lerp(to, at / length));
  }
  return points;
}
