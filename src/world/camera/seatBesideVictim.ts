import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { type ArmSpace, EDGE, type Moment } from "./ArmSpace.ts";
import { isBlocked } from "./isBlocked.ts";
import { MIDDLE, turnToBoth } from "./turnToBoth.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const { CameraWall1, Obstacle } = CollisionGroups;
const RADIANS = Math.PI / 180;

/** Degrees between two ways on which it looks for a seat, and how many there are to each side; shares of the usual distance. */
const STEP = 12;
const STEPS = 10;
const SHARES = [1, 1.3, 0.8, 0.66, 0.55];
/** Metres behind the back through which the camera gets past the end of a wall, and parts of a step at which that is measured, too: posts are thin. */
const PASSAGE = 0.7;
const PARTS = [0.33, 0.67, 1];
/** Metres from which on a seat has room. */
const LEAST = 0.9;
/** Metres above the floor at which somebody lies there, and to both sides of the middle of that one. */
const LYING = 0.3;
const REACH = 0.4;
/** Metres from the middle of a hunter to its outline, with arms and weapon, and of who lies there. */
const HUNTER = 0.8;
const VICTIM = 0.4;
/** Degrees from the middle of the picture at which it measures the room, and metres up to which more is better. */
const ACROSS = [-44, -30, -15, -7, 0, 7, 15, 30, 44];
const DEPTH = 9;
/** Metres to the victim below which it would be under the picture, and degrees from behind the hunter from which on one sees its face. */
const CLOSE = 2.6;
const FACE = 75;
/** What it is worth that all of the room is seen; and what it costs: a wall before either end of the victim, or before the hunter, and furniture there; each degree by which the hunter hides it, or the two don't fit into the picture; each degree of its face; each metre that one is too close; each degree and metre of the way there, that it leads past the hunter's back, and each metre from the usual distance. */
const WORTH = { room: 120, wall: 120, neck: 25, thing: 12, back: 8, spread: 2, face: 0.6, close: 60, way: 0.4, across: 15, metre: 1, usual: 5 } as const;

const eye = new Vector3();
const way = new Vector3();
const side = new Vector3();
const end = new Vector3();

export interface Seat {
  /** Degrees to the right of straight behind. */
  angle: number;
  /** Metres, seen from above. */
  length: number;
}

/** Share of the room that is seen from the eye. */
function roomSeen(yaw: number): number {
  const metres = ACROSS.map((aside) => {
    const round = (yaw + aside) * RADIANS;
    const { succeeded, point } = wallHit(eye, way.set(-Math.sin(round), -0.15, -Math.cos(round)), DEPTH, CameraWall1);
    return succeeded ? Math.min(DEPTH, point.distanceTo(eye)) : DEPTH;
  });
  return metres.reduce((sum, depth) => sum + depth, 0) / DEPTH / ACROSS.length;
}

/** Of a seat from which the picture sees the two; `victim`: the middle of its body; `goes`: what it costs to be there. It looks no further once that can't be more than `least`. */
function worthOf({ angle, length }: Seat, { neck, yaw }: Moment, victim: Vector3, goes: number, least: number): number {
  way.copy(victim).sub(eye);
  const toVictim = Math.hypot(way.x, way.z);
  const apart = Math.abs(shortTurn(yawOf(way) - yaw - angle));
  const covers = (Math.atan(HUNTER / length) + Math.atan(VICTIM / Math.max(VICTIM, toVictim))) / RADIANS;
  const costs = goes + Math.max(0, covers - apart) * WORTH.back + Math.max(0, apart - 2 * MIDDLE) * WORTH.spread + Math.max(0, CLOSE - toVictim) * WORTH.close;
  if (WORTH.room - costs <= least) return least;
  side.set(way.z, 0, -way.x).setLength(REACH);
  const hides = (place: Vector3, cost: number): number => {
    if (!isBlocked(eye, place, CameraWall1 | Obstacle)) return 0;
    return isBlocked(eye, place, CameraWall1) ? cost : WORTH.thing;
  };
  const hidden = hides(end.copy(victim).addScaledVector(side, 1), WORTH.wall) + hides(end.copy(victim).addScaledVector(side, -1), WORTH.wall) + hides(neck, WORTH.neck);
  if (WORTH.room - costs - hidden <= least) return least;
  return roomSeen(yaw + turnToBoth(eye, yaw, [neck, victim])) * WORTH.room - costs - hidden;
}

/**
 * Where a camera sees best a hunter who stands there, whom it has felled, and the room: one looks at that for seconds. In a doorway that may
 * be beyond the door, for it finds every seat to which it gets round the hunter's back. `here`: where it is; `prey`: the victim's feet;
 * `most`: degrees beside the back at which it may be.
 */
export function seatBesideVictim(space: ArmSpace, moment: Moment, prey: Vector3, here: Seat, most = 180): Seat {
  const victim = prey.clone().setY(prey.y + LYING);
  const behind = shortTurn(yawOf(way.copy(victim).sub(moment.neck)) - moment.yaw);
  const judge = (seat: Seat, least: number): number => {
    const { angle, length } = seat;
    space.endAt(moment, angle, length, eye);
    const face = Math.max(0, Math.abs(shortTurn(angle - behind)) - FACE) * WORTH.face;
    const crosses = shortTurn(angle - behind) * shortTurn(here.angle - behind) < 0;
    const goes = (crosses ? WORTH.across : 0) + Math.abs(angle - here.angle) * WORTH.way + Math.abs(length - here.length) * WORTH.metre + Math.abs(length - space.back) * WORTH.usual;
    return worthOf(seat, moment, victim, face + goes, least);
  };
  let best = here;
  let highest = judge(here, -Infinity);
  const look = (angle: number): void => {
    if (Math.abs(shortTurn(angle)) > most) return;
    const room = space.room(moment, angle, space.back * Math.max(...SHARES), EDGE);
    for (const length of SHARES.map((share) => space.back * share)) {
      if (length > Math.max(room, LEAST)) continue;
      const worth = judge({ angle, length }, highest);
      if (worth > highest) [highest, best] = [worth, { angle, length }];
    }
  };
  look(here.angle);
  for (const step of [STEP, -STEP]) {
    for (let i = 1; i <= STEPS; i++) {
      if (PARTS.some((part) => space.room(moment, here.angle + (i - 1 + part) * step, PASSAGE * 1.2, EDGE) < PASSAGE)) break;
      look(here.angle + i * step);
    }
  }
  return best;
}
