import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Distance between two points, and their heights above the floor and above the edges of steps, in metres. */
const STEP = 0.6;
const LIFT = 0.03;
const EDGES = 0.1;
/** Metres by which two neighbours differ in height on stairs. */
const RISE = 0.1;
/** Metres that are kept free on both sides, where there is room: furniture would hide a part of the way. */
const ROOM = 1.2;
/** How often the points are moved: the first time corners of furniture still stand out. */
const ROUNDS = 3;

/** Moves the points of a way off furniture and walls: each to the middle of what is free on its two sides. */
function keepClear(points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => {
    const [before, after] = [points[i - 1] ?? point, points[i + 1] ?? point];
    const left = new Vector3(after.z - before.z, 0, before.x - after.x).normalize();
    const reach = (metres: number) => NavMgr.instance.step(point, point.clone().addScaledVector(left, metres)) ?? point;
    const [onLeft, onRight] = [ROOM, -ROOM].map((metres) => reach(metres).sub(point).dot(left));
    return reach((onLeft + onRight) / 2).setY(point.y);
  });
}

/** Points along a way that somebody would walk, right over the floor, and over the edges of steps. */
export function wayOnFloor(corners: readonly Vector3[]): Vector3[] {
  let points: Vector3[] = [];
  let height = corners[0]?.y;
  for (let i = 1; i < corners.length; i++) {
    const steps = Math.ceil(corners[i - 1].distanceTo(corners[i]) / STEP);
    for (let step = 0; step < steps; step++) {
      const point = corners[i - 1].clone().lerp(corners[i], step / steps);
      points.push(point.setY((height = floorUnder(point.setY(height)) ?? height)));
    }
  }
  for (let i = 0; i < ROUNDS; i++) points = keepClear(points);
  const rises = points.map(({ y }, i) => Math.abs(y - (points[i - 1] ?? points[i]).y) > RISE);
  for (const [i, point] of points.entries()) point.y += rises[i] || rises[i + 1] ? EDGES : LIFT;
  return points;
}
