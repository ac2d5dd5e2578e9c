import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";

/** Metres between two points, above the floor, and above the edges of steps. */
const STEP = 0.6;
const LIFT = 0.03;
const EDGES = 0.1;
/** Metres by which two neighbours differ in height on stairs. */
const RISE = 0.1;
/** Metres by which a corner is taken wider; twice as far where one turns back. */
const SWING = 0.6;
/** How often corners are rounded, as seen from above, and then heights. */
const BENDS = 5;
const HEIGHTS = 2;
/** Metres that a line beside a way keeps from walls, and by which it comes nearer to the way with each point. */
const MARGIN = 0.4;
const SLANT = 0.2;
/** Metres of a stride to the side, and by which it may end elsewhere. */
const STRIDE = 0.2;
const SLIP = 0.05;

function rounded(points: readonly Vector3[], times: number): Vector3[] {
  if (!times) return [...points];
  const next = points.map((point, i) => {
    const [before, after] = [points[i - 1], points[i + 1]];
    return before && after ? point.clone().lerp(before.clone().lerp(after, 0.5), 0.5) : point;
  });
  return rounded(next, times - 1);
}

/** Lays each point on the floor that goes on from the one before. */
function layDown(points: readonly Vector3[], start: number): void {
  let height = start;
  for (const point of points) point.setY((height = floorUnder(point.setY(height)) ?? height));
}

/** Points as near to these as one gets from a way: a rounded corner may lie in the wall round which that leads. */
function within(way: readonly Vector3[], points: readonly Vector3[]): Vector3[] {
  return points.map((point, i) => NavMgr.instance.step(way[i], point) ?? point.clone());
}

/** Right over the floor, and over the edges of steps. */
function onFloor(points: readonly Vector3[], start: number): Vector3[] {
  layDown(points, start);
  const rises = points.map(({ y }, i) => Math.abs(y - (points[i - 1] ?? points[i]).y) > RISE);
  for (const [i, point] of points.entries()) point.y += rises[i] || rises[i + 1] ? EDGES : LIFT;
  return rounded(points, HEIGHTS);
}

/** Metres that one gets straight on from a place, up to `metres`. A step as long as that would slip round the corner of a door into the next room. */
function freeAlong(place: Vector3, way: Vector3, metres: number): number {
  let at = place;
  for (let free = 0; free < metres; free += STRIDE) {
    const next = at.clone().addScaledVector(way, STRIDE);
    const reached = NavMgr.instance.step(at, next);
    if (!reached || Math.hypot(reached.x - next.x, reached.z - next.z) > SLIP) return free;
    at = next.setY(reached.y);
  }
  return metres;
}

/** Metres beside each point of a way, on its left or, below 0, right, at which a line runs free of walls, banisters and furniture; none at its end. */
function roomBeside(way: readonly Vector3[], metres: number): readonly number[] {
  const wanted = Math.abs(metres);
  return way.map((point, i) => {
    if (i === way.length - 1) return 0;
    const free = freeAlong(point, leftOf(way, i).multiplyScalar(Math.sign(metres)), wanted + MARGIN);
    return Math.max(0, Math.min(wanted, free - MARGIN));
  });
}

function leftOf(way: readonly Vector3[], i: number): Vector3 {
  const along = way[Math.min(way.length - 1, i + 2)].clone().sub(way[Math.max(0, i - 2)]);
  return new Vector3(along.z, 0, -along.x).normalize();
}

/**
 * The same way, so many metres to its left: the back of who walks it hides nothing. It comes nearer in good time before a door, a wall or
 * furniture, and so leads through that door and not into the wall beside it. It ends where the way does.
 */
export function besideWay(way: readonly Vector3[], metres: number): Vector3[] {
  const free = roomBeside(way, metres);
  const beside = way.map((point, i) => {
    const room = Math.min(...free.map((least, other) => least + SLANT * Math.abs(i - other)));
    return leftOf(way, i).multiplyScalar(Math.sign(metres) * room).add(point);
  });
  return onFloor(within(way, rounded(beside, BENDS)), way[0]?.y);
}

/** The corners of a way, each a little outward: it bends round a post as people do, and not through it. */
function wide(corners: readonly Vector3[]): readonly Vector3[] {
  return corners.map((corner, i) => {
    const [before, after] = [corners[i - 1], corners[i + 1]];
    if (!before || !after) return corner;
    const outward = corner.clone().sub(before).normalize().sub(after.clone().sub(corner).normalize()).setY(0);
    return NavMgr.instance.step(corner, outward.multiplyScalar(SWING).add(corner)) ?? corner;
  });
}

/** Points along the way that somebody would walk, stairs too; none where no way leads. `avoided`: whom it should rather not pass. */
export function wayOnFloor(from: Vector3, to: Vector3, avoided?: readonly Vector3[]): Vector3[] {
  const path = NavMgr.instance.findPath(from, to, undefined, avoided);
  const corners = path.success ? wide(path.pathPoints) : [];
  const way: Vector3[] = [];
  for (let i = 1; i < corners.length; i++) {
    const steps = Math.ceil(corners[i - 1].distanceTo(corners[i]) / STEP);
    for (let step = 0; step < steps; step++) way.push(corners[i - 1].clone().lerp(corners[i], step / steps));
  }
  path.recover();
  // What stands at the goal is in the way of who walks, and not of a vein.
  if (way.length) way.push(to.clone());
  return onFloor(within(way, rounded(way, BENDS)), from.y);
}
