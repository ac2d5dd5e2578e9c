import { floorUnder } from "../../ai/walking/floorUnder.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres between two points, above the floor, and above the edges of steps. */
const STEP = 0.6;
const LIFT = 0.03;
const EDGES = 0.1;
/** Metres by which two neighbours differ in height on stairs. */
const RISE = 0.1;

/** Points along a way that somebody would walk, right over the floor, and over the edges of steps. */
export function wayOnFloor(corners: readonly Vector3[]): Vector3[] {
  const points: Vector3[] = [];
  let height = corners[0]?.y;
  for (let i = 1; i < corners.length; i++) {
    const steps = Math.ceil(corners[i - 1].distanceTo(corners[i]) / STEP);
    for (let step = 0; step < steps; step++) {
      const point = corners[i - 1].clone().lerp(corners[i], step / steps);
      points.push(point.setY((height = floorUnder(point.setY(height)) ?? height)));
    }
  }
  const rises = points.map(({ y }, i) => Math.abs(y - (points[i - 1] ?? points[i]).y) > RISE);
  for (const [i, point] of points.entries()) point.y += rises[i] || rises[i + 1] ? EDGES : LIFT;
  return points;
}
