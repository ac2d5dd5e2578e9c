import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";

const SIDES = 48;
/** Metres by which stairs rise with each metre, at the most, and by which a floor is uneven. */
const SLOPE = 0.7;
const UNEVEN = 0.1;
/** How often the place is halved in which a floor ends: it is found within a hand's breadth. */
const HALVES = 4;
/** Metres above the floor where walls are looked for: above steps, below the arches of doors; and over these. */
const HIPS = 1;
const OVER_DOORS = 4.1;
/** Metres from a door within which the floor goes on through it. */
const IN_DOOR = 1;

/** Metres from a wall to the floor at its foot. */
const FOOT = 0.1;

/** Steps on from a place along a floor, stairs too; undefined where it ends. */
function stepOn(from: Vector3, way: Vector3, metres: number): Vector3 | undefined {
  const place = from.clone().addScaledVector(way, metres);
  const height = floorUnder(place);
  return height !== undefined && Math.abs(height - from.y) < SLOPE * metres + UNEVEN ? place.setY(height) : undefined;
}

/** As far as the floor goes. */
function stepToEdge(from: Vector3, way: Vector3, metres: number): Vector3 {
  let [edge, rest] = [from, metres];
  for (let i = 0; i < HALVES; i++) edge = stepOn(edge, way, (rest /= 2)) ?? edge;
  return edge;
}

/** Where a wall stands between two places of a floor, or the second one. A door is part of its wall: in the next room there would only be a strip. */
function beforeWall(from: Vector3, to: Vector3): Vector3 {
  for (const height of [OVER_DOORS, HIPS]) {
    const [start, end] = [from, to].map((place) => place.clone().setY(place.y + height));
    const { succeeded, point } = RayCastQueue.instance.rayCastFromTo(start, end, CollisionGroups.AllWall, CollisionGroups.CameraWall1);
    if (succeeded && (height === HIPS || point.distanceTo(start) > IN_DOOR)) return point.clone().setY(point.y - height);
  }
  return to;
}

/**
 * The floor round a place, as lines that run from there to all sides: their points are so many metres away, or where the floor ends at a
 * wall or an edge before that. Furniture doesn't end it.
 */
export function floorAround(middle: Vector3, metres: readonly number[]): Vector3[][] {
  return Array.from({ length: SIDES }, (_, side) => {
    const turn = (side / SIDES) * Math.PI * 2;
    const way = new Vector3(Math.sin(turn), 0, Math.cos(turn));
    const line = [middle.clone()];
    let isOn = true;
    metres.forEach((far, i) => {
      const last = line[i];
      const step = far - (metres[i - 1] ?? 0);
      const next = isOn ? stepOn(last, way, step) : last;
      isOn = isOn && next !== undefined;
      line.push(next ?? stepToEdge(last, way, step));
    });
    const end = beforeWall(middle, line.at(-1)!);
    const free = end.distanceToSquared(middle);
    if (!line.includes(end)) {
      // Behind the wall there may be stairs.
      const y = line.reduce((height, place) => (place.distanceToSquared(middle) < free ? place.y : height), middle.y);
      end.setY(floorUnder(end.clone().addScaledVector(way, -FOOT).setY(y)) ?? y);
    }
    return line.map((place) => (place.distanceToSquared(middle) < free ? place : end));
  });
}
