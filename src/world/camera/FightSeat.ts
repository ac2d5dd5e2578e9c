import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { leastTurn } from "./leastTurn.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Degrees beside the middle of the picture up to which nothing lies under a thumb. */
const MIDDLE = 26;
/** Degrees from the present seat, and shares of the usual distance, at which it looks for a better one. */
const STEPS = [0, -12, 12, -26, 26, -45, 45, -75, 75];
const SHARES = [1, 1.3, 0.8, 0.6];
/** Metres above the feet at which prey is to be seen. */
const CHEST = 1;
/** Metres from the camera from which on somebody is seen from head to foot. */
const WHOLE = 2.9;
/** Metres from the middle of a hunter to the edge of what its body and weapon hide while it runs, and while it stands and strikes; and to that of its prey. */
const HUNTER = { runs: 0.6, rests: 1 } as const;
const PREY = 0.3;
/** Degrees from the middle of the picture at which walls are looked for, and metres from which on they aren't close. */
const ACROSS = [-48, -30, -12, 12, 30, 48];
const AIRY = 1.9;
/** What it costs: each degree that the two don't fit into the picture, or by which one hides the other; each metre that one is too close; a wall before the prey, the frame of a door before it or the hunter; a wall right at the lens; each degree that the picture turns, and each degree and metre of the way there. */
const COSTS = { spread: 2, back: 3, near: 30, wall: 70, frame: 20, crowds: 14, after: 0.35, beside: 0.08, turn: 0.4, told: 2, way: 0.25, metre: 5, usual: 5 } as const;

const place = new Vector3();
const way = new Vector3();

/** Where a camera can stand round a hunter: `yaw` is the way from there to the hunter, in degrees. */
export interface Seats {
  /** Metres free of walls on that side. */
  room(yaw: number, length: number): number;
  /** Sets `out` to the place at so many metres. */
  at(yaw: number, length: number, out: Vector3): Vector3;
}

export interface Fight {
  neck: Vector3;
  /** Its feet. */
  prey: Vector3;
  /** Where the player looks. */
  yaw: number;
  /** Metres that the camera stands back as a rule, seen from above. */
  length: number;
  /** Degrees of the way from the hunter to its prey, and whether it runs. */
  toPrey: number;
  runs: boolean;
  /** Whether the player lets the view turn to that side. */
  mayTurn(degrees: number): boolean;
}

/** Degrees by which a picture seen from there has to turn until it shows both. */
export function turnToBoth(eye: Vector3, yaw: number, both: readonly Vector3[]): number {
  return leastTurn(both.map((one) => shortTurn(yawOf(way.copy(one).sub(eye)) - yaw)), -MIDDLE, MIDDLE);
}

const isBlocked = (from: Vector3, to: Vector3, things?: number): boolean => {
  way.copy(to).sub(from);
  return wallHit(from, way, way.length(), things).succeeded;
};

/** Finds where a camera sees a hunter and its prey whole, beside each other and before no wall, as near as possible to where it is. */
export class FightSeat {
  yaw = 0;
  length = 0;
  private readonly chest = new Vector3();

  /** `here`: where the camera is now. */
  choose(seats: Seats, fight: Fight, here: { yaw: number; length: number }): void {
    let least = Infinity;
    const { chest } = this;
    chest.copy(fight.prey).setY(fight.prey.y + CHEST);
    for (const step of STEPS) {
      const yaw = here.yaw + step;
      const room = seats.room(yaw, fight.length * SHARES[1]);
      for (const share of SHARES) {
        const length = Math.min(room, fight.length * share);
        if (length < room && share === 1.3) continue;
        seats.at(yaw, length, place);
        const cost = this.cost(fight, yaw, length, least, here);
        if (cost < least) [least, this.yaw, this.length] = [cost, yaw, length];
      }
    }
  }

  private cost(fight: Fight, yaw: number, length: number, enough: number, here: { yaw: number; length: number }): number {
    const { neck } = fight;
    const { chest } = this;
    way.copy(chest).sub(place);
    const toPrey = Math.hypot(way.x, way.z);
    const apart = Math.abs(shortTurn(yawOf(way) - yaw));
    const covers = Math.atan((fight.runs ? HUNTER.runs : HUNTER.rests) / length) / RADIANS + Math.atan(PREY / Math.max(PREY, toPrey)) / RADIANS;
    const turn = turnToBoth(place, fight.yaw, [neck, chest]);
    let cost =
      Math.max(0, apart - 2 * MIDDLE) * COSTS.spread +
      Math.max(0, covers - apart) * COSTS.back +
      Math.max(0, WHOLE - Math.min(length, toPrey)) * COSTS.near +
      Math.abs(shortTurn(yaw - fight.toPrey)) * (fight.runs ? COSTS.after : COSTS.beside) +
      Math.abs(turn) * (fight.mayTurn(turn) ? COSTS.turn : COSTS.told) +
      Math.abs(shortTurn(yaw - here.yaw)) * COSTS.way +
      Math.abs(length - here.length) * COSTS.metre +
      Math.abs(length - fight.length) * COSTS.usual;
    if (cost < enough && isBlocked(place, chest)) cost += COSTS.wall;
    else if (cost < enough && isBlocked(place, chest, CollisionGroups.CameraWall1)) cost += COSTS.frame;
    if (cost < enough && isBlocked(place, neck, CollisionGroups.CameraWall1)) cost += COSTS.frame;
    for (const side of ACROSS) {
      if (cost >= enough) return cost;
      const round = (fight.yaw + turn + side) * RADIANS;
      const { succeeded, point } = wallHit(place, way.set(-Math.sin(round), 0, -Math.cos(round)), AIRY, CollisionGroups.CameraWall1);
      if (succeeded) cost += (1 - point.distanceTo(place) / AIRY) * COSTS.crowds;
    }
    return cost;
  }
}
