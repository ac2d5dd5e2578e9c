import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Degrees from the middle of the picture up to which both are clear of stick and buttons, and to its edges. */
const CLEAR = 20;
const EDGE = 48;
/** Degrees between two ways on which it looks for walls, how far those lead down, and metres up to which a wall is close. */
const STEP = 6;
const DOWN = -0.15;
const CLOSE = 5;
/** What a degree of turning costs, as a share of a picture full of wall. */
const TURNS = 0.003;

const way = new Vector3();

/** Degrees to the left by which a picture seen from there has to turn until it shows both, and as little as possible of close walls. */
export function turnToRoom(eye: Vector3, yaw: number, both: readonly Vector3[]): number {
  const angles = both.map((one) => shortTurn(yawOf(way.copy(one).sub(eye)) - yaw));
  const [from, to] = [Math.max(...angles) - CLEAR, Math.min(...angles) + CLEAR];
  if (from >= to) return (from + to) / 2;
  const crowds = new Map<number, number>();
  /** How much of the room a wall takes away there. */
  const crowdAt = (steps: number): number => {
    let crowd = crowds.get(steps);
    if (crowd !== undefined) return crowd;
    const round = (yaw + steps * STEP) * RADIANS;
    const { succeeded, point } = wallHit(eye, way.set(-Math.sin(round), DOWN, -Math.cos(round)), CLOSE, CollisionGroups.CameraWall1);
    crowd = succeeded ? 1 - point.distanceTo(eye) / CLOSE : 0;
    crowds.set(steps, crowd);
    return crowd;
  };
  const across = EDGE / STEP;
  const nearest = Math.max(from, Math.min(to, 0));
  let best = nearest;
  let least = Infinity;
  for (let steps = Math.ceil(from / STEP); steps <= to / STEP; steps++) {
    let cost = Math.abs(steps * STEP - nearest) * TURNS;
    for (let side = -across; side <= across; side++) cost += crowdAt(steps + side) / (2 * across + 1);
    if (cost < least) [least, best] = [cost, steps * STEP];
  }
  return best;
}
