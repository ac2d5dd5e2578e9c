import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Distance between two points, in metres. */
const POINT_DISTANCE = 0.6;
/** Height above the floor, in metres. */
const FLOOR_OFFSET = 0.03;
/** Height above the edges of steps, in metres. */
const STAIR_OFFSET = 0.1;
/** Difference in height between two points on stairs, in metres. */
const STAIR_RISE = 0.1;
/** Distance that is kept free on both sides if possible, in metres. */
const SIDE_CLEARANCE = 1.2;
/** Number of times that the points are moved away from furniture. */
const CLEARING_COUNT = 3;

/** Moves the points away from furniture and walls, to the middle of the free space. */
function keepClear(points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => {
    const [before, after] = [points[i - 1] ?? point, points[i + 1] ?? point];
    const left = new Vector3(after.z - before.z, 0, before.x - after.x).normalize();
    const reach = (metres: number) => NavMgr.instance.step(point, point.clone().addScaledVector(left, metres)) ?? point;
    const [onLeft, onRight] = [SIDE_CLEARANCE, -SIDE_CLEARANCE].map((metres) => reach(metres).sub(point).dot(left));
    return reach((onLeft + onRight) / 2).setY(point.y);
  });
}

/** Points along a path, right above the floor and the edges of steps. */
export function wayOnFloor(corners: readonly Vector3[]): Vector3[] {
  let points: Vector3[] = [];
  let height = corners[0]?.y;
  for (let i = 1; i < corners.length; i++) {
    const steps = Math.ceil(corners[i - 1].distanceTo(corners[i]) / POINT_DISTANCE);
    for (let step = 0; step < steps; step++) {
      const point = corners[i - 1].clone().lerp(corners[i], step / steps);
      points.push(point.setY((height = floorUnder(point.setY(height)) ?? height)));
    }
  }
  for (let i = 0; i < CLEARING_COUNT; i++) points = keepClear(points);
  const rises = points.map(({ y }, i) => Math.abs(y - (points[i - 1] ?? points[i]).y) > STAIR_RISE);
  for (const [i, point] of points.entries()) point.y += rises[i] || rises[i + 1] ? STAIR_OFFSET : FLOOR_OFFSET;
  return points;
}
