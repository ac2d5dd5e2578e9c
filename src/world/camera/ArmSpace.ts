import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { freeWay } from "./freeWay.ts";
import { lengthToSeeAhead } from "./lengthToSeeAhead.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Degrees between the ways on which it looks for room, and how many there are to each side. */
const STEP = 10;
const WAYS = 6;
/** Metres to both sides of the camera that have to be free, too: a wall beside it would fill half the picture. The last ones where it hurries. */
const BREADTH = 0.3;
export const EDGE = 0.12;
/** Metres of room from which on it does with that little. */
const TIGHT = 1.2;
/** Square metres that a look through the frame of a door costs, and metres that it keeps off the frame. */
const FRAME = 6;
const TRIM = 0.2;
/** Metres of room below which it rather goes further round, and square metres that each lacking one costs: nobody wants to be looked at from so near. */
const CLOSE = 1.2;
const LACKS = 4;
/** Metres that it rises for each that it stands further back than usual. */
const HIGHER = 0.35;

/** Degrees from the view at which it has to see the room about somebody. */
const ABOUT = [-60, 60];

const way = new Vector3();
const from = new Vector3();
const place = new Vector3();

/** Somebody's neck at one time, and where the view looks then: degrees. */
export interface Moment {
  neck: Vector3;
  yaw: number;
}

/** Where an arm can end, seen from above: degrees to the right of straight behind, metres, and the square of those to where it should. */
export interface End {
  angle: number;
  length: number;
  off: number;
}

/** Of the metres between the ends of two arms, so many degrees apart. */
const squareBetween = (one: number, other: number, degrees: number): number => one ** 2 + other ** 2 - 2 * one * other * Math.cos(degrees * RADIANS);

/** Where an arm behind somebody's neck can end, and how much room walls leave it. */
export class ArmSpace {
  /** Metres of its full length, seen from above, and from the neck up to its end: then, and close by. */
  back = 0;
  rise = 0;
  lift = 0;

  /** From where a neck is seen, as near as possible to a place. */
  nearestEnd(moment: Moment, angle: number, length: number, breadth = BREADTH): End {
    let best: End = { angle, length: 0, off: Infinity };
    for (let i = 0; i <= WAYS * 2; i++) {
      const turn = (i % 2 ? 1 : -1) * Math.ceil(i / 2) * STEP;
      const across = (length * Math.sin(turn * RADIANS)) ** 2;
      // However much room is there, it can't be nearer.
      if (across >= best.off) break;
      // Nor is it with less room than this.
      const least = length * Math.cos(turn * RADIANS) - Math.sqrt(best.off - across);
      const room = this.room(moment, angle + turn, length, breadth, least);
      if (room <= least) continue;
      const free = Math.min(room, this.roomBeforeFrame(moment, angle + turn, room));
      const off = squareBetween(room, length, turn) + Math.max(0, CLOSE - room) * LACKS + (free < room ? FRAME : 0);
      if (off < best.off) best = { angle: angle + turn, length: room, off };
      if (free === room) continue;
      const offBefore = squareBetween(free, length, turn) + Math.max(0, CLOSE - free) * LACKS;
      if (offBefore < best.off) best = { angle: angle + turn, length: free, off: offBefore };
    }
    return breadth > EDGE && best.length < TIGHT ? this.nearestEnd(moment, angle, length, EDGE) : best;
  }

  /** Sets `out` to where it ends with this angle and length. */
  endAt({ neck, yaw }: Moment, angle: number, length: number, out: Vector3): Vector3 {
    const round = (yaw + angle) * RADIANS;
    return out.set(Math.sin(round) * length, this.heightAt(length), Math.cos(round) * length).add(neck);
  }

  /** Metres of an arm, at most `length` and at least `least`, from whose end one sees the room about somebody who has gone through a door, and not the wall beside that. */
  lengthInRoom(moment: Moment, angle: number, length: number, least: number): number {
    if (length <= least) return length;
    return Math.max(least, lengthToSeeAhead(moment.neck, moment.yaw, length, (metres) => this.endAt(moment, angle, metres, place), ABOUT));
  }

  /** Metres over the neck. */
  heightAt(length: number): number {
    return this.lift + (this.rise - this.lift) * Math.min(1, length / this.back) + Math.max(0, length - this.back) * HIGHER;
  }

  /** Metres up to the wall beside a door, which thins out: one would see somebody through it. */
  private roomBeforeFrame(moment: Moment, angle: number, length: number): number {
    this.endAt(moment, angle, length, way).sub(moment.neck);
    const { succeeded, point } = wallHit(moment.neck, way, way.length(), CollisionGroups.CameraWall1);
    return succeeded ? Math.max(0, point.distanceTo(moment.neck) - TRIM) : length;
  }

  /** Metres that are free behind a neck, or behind both shoulders, seen from above, and a little to both sides: door frames stand out. Measures only one side where that leaves no more than `least`. */
  room(moment: Moment, angle: number, length: number, breadth: number, least = 0): number {
    const left = length * this.freeShare(moment, angle, length, -breadth);
    return left <= least ? left : Math.min(left, length * this.freeShare(moment, angle, length, breadth));
  }

  /** Of the way on one side; `beside`: metres to the right. */
  private freeShare(moment: Moment, angle: number, length: number, beside: number): number {
    const round = (moment.yaw + angle) * RADIANS;
    from.set(Math.cos(round), 0, -Math.sin(round)).multiplyScalar(beside - Math.sign(beside) * EDGE).add(moment.neck);
    this.endAt(moment, angle + Math.atan(beside / length) / RADIANS, length, way).sub(from);
    return freeWay(from, way) / way.length();
  }
}
