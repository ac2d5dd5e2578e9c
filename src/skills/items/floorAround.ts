import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const LINE_COUNT = 48;
/** Largest rise of stairs per metre. */
const MAX_SLOPE = 0.7;
/** Step that still counts as level floor, in metres. */
const MAX_STEP = 0.1;
/** Bisections that find the end of a floor. */
const EDGE_BISECTIONS = 4;
/** Height of the rays that look for walls: above stairs, below the arches of doors. In metres. */
const WALL_RAY_HEIGHT = 1;
/** Height of the rays that look for walls with a door in them, in metres. */
const LINTEL_RAY_HEIGHT = 4.1;
/** Distance from a door at which the floor still goes on through it, in metres. */
const DOORWAY_DEPTH = 1;
/** Distance from a wall to the floor at its foot, in metres. */
const WALL_FOOT = 0.1;

/** Next place along a floor or stairs; undefined where the floor ends. */
function stepOn(from: Vector3, direction: Vector3, metres: number): Vector3 | undefined {
  const place = from.clone().addScaledVector(direction, metres);
  const height = floorUnder(place);
  const isConnected = height !== undefined && Math.abs(height - from.y) < MAX_SLOPE * metres + MAX_STEP;
  return isConnected ? place.setY(height) : undefined;
}

/** Last place before the floor ends. */
function stepToEdge(from: Vector3, direction: Vector3, metres: number): Vector3 {
  let [edge, step] = [from, metres];
  for (let i = 0; i < EDGE_BISECTIONS; i++) edge = stepOn(edge, direction, (step /= 2)) ?? edge;
  return edge;
}

/** Foot of the first wall between two places of a floor, or the second place. Doors belong to their wall. */
function beforeWall(from: Vector3, to: Vector3): Vector3 {
  for (const height of [LINTEL_RAY_HEIGHT, WALL_RAY_HEIGHT]) {
    const [start, end] = [from, to].map((place) => place.clone().setY(place.y + height));
    const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(
      start,
      end,
      CollisionGroups.AllWall,
      CollisionGroups.CameraWall1,
    );
    const isInDoorway = height === LINTEL_RAY_HEIGHT && point.distanceTo(start) <= DOORWAY_DEPTH;
    if (succeeded && !isInDoorway) return point.clone().setY(point.y - height);
  }
  return to;
}

/**
 * The floor round a place, as lines from there to all sides. `distances`: of the points of each line, in metres; points
 * behind a wall or an edge lie there. Furniture is no wall.
 */
export function floorAround(middle: Vector3, distances: readonly number[]): Vector3[][] {
  return Array.from({ length: LINE_COUNT }, (_, side) => {
    const angle = (side / LINE_COUNT) * Math.PI * 2;
    const direction = new Vector3(Math.sin(angle), 0, Math.cos(angle));
    const line = [middle.clone()];
    let isOnFloor = true;
    distances.forEach((distance, i) => {
      const last = line[i];
      const step = distance - (distances[i - 1] ?? 0);
      const next = isOnFloor ? stepOn(last, direction, step) : last;
      isOnFloor = isOnFloor && next !== undefined;
      line.push(next ?? stepToEdge(last, direction, step));
    });
    const end = beforeWall(middle, line.at(-1)!);
    const free = end.distanceToSquared(middle);
    if (!line.includes(end)) {
      // The last point may lie on stairs behind the wall.
      const y = line.reduce((height, place) => (place.distanceToSquared(middle) < free ? place.y : height), middle.y);
      end.setY(floorUnder(end.clone().addScaledVector(direction, -WALL_FOOT).setY(y)) ?? y);
    }
    return line.map((place) => (place.distanceToSquared(middle) < free ? place : end));
  });
}
