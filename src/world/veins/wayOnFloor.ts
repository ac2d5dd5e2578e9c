import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres between two points, and above the floor. */
const STEP = 0.6;
const LIFT = 0.03;
/** How often corners are rounded. */
const ROUNDS = 2;

function rounded(points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => {
    const [before, after] = [points[i - 1], points[i + 1]];
    return before && after ? point.clone().lerp(before.clone().lerp(after, 0.5), 0.5) : point;
  });
}

/** Points along the way that somebody would walk, stairs too; none where no way leads. */
export function wayOnFloor(from: Vector3, to: Vector3): Vector3[] {
  const path = NavMgr.instance.findPath(from, to);
  const corners = path.success ? path.pathPoints : [];
  let points: Vector3[] = [];
  let height = from.y;
  for (let i = 1; i < corners.length; i++) {
    const steps = Math.ceil(corners[i - 1].distanceTo(corners[i]) / STEP);
    for (let step = 0; step < steps; step++) {
      const point = corners[i - 1].clone().lerp(corners[i], step / steps);
      height = floorUnder(point.setY(height)) ?? height;
      points.push(point.setY(height + LIFT));
    }
  }
  path.recover();
  // What stands at the goal is in the way of who walks, and not of a vein.
  if (points.length) points.push(new Vector3(to.x, height + LIFT, to.z));
  for (let i = 0; i < ROUNDS; i++) points = rounded(points);
  return points;
}
