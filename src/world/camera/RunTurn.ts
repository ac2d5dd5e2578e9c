import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Metres a tick from which somebody runs, and slides along something while it pushes nearly straight against that. */
const RUNS = 0.03;
const CREEPS = 0.012;
/** Degrees between the way and the view from which it turns, and with which it is content. */
const ASIDE = 25;
const FINE = 8;
/** Degrees between where somebody runs and where it wants to from which it slides along something, and from which something throws it there. */
const SLIDES = 30;
const FLUNG = 75;
const ACROSS = 95;
/** Metres further along that and beyond it at which a door would let that one through. */
const GAP = { along: 1.2, beyond: 0.9 } as const;
/** Metres up to a wall with which there is something to see before it, and above the feet at which that is looked for. */
const ROOM = 1.7;
const EYES = 1.3;
/** Degrees from which on it goes on turning to the same side, though the way slips to the other. */
const BEHIND = 120;
/** The same from which on it may turn there by either side. */
const BACK = 145;
/** Degrees a tick meanwhile: one runs blind. And metres of room that count for the camera, which comes round on the other side. */
const ROUND = { pace: 1.6, room: 3 } as const;
/** ms for which a finger's choice stays. */
const RESPECT = 1500;
/** Degrees a tick at most, and for each that is left; by which that grows and shrinks in each tick. Faster, it would have turned too far until one sees it: the thumb would aim at what was there before. */
const FASTEST = 1.2;
const SHARE = 0.03;
const GROWS = 0.1;
const SHRINKS = 0.2;

const place = new Vector3();

/** A unit vector for the heading, in degrees, times so many metres. */
const step = (yaw: number, metres: number): void => void place.add({ x: -Math.sin(yaw * RADIANS) * metres, y: 0, z: -Math.cos(yaw * RADIANS) * metres });

/** Turns the view calmly to where somebody runs, or to the door to which it slides along a wall; never against a finger. */
export class RunTurn {
  /** Degrees a tick. */
  private pace = 0;
  private fingerAt = -Infinity;
  private turns = false;
  /** 1 while it turns back by the left, -1 by the right. */
  private round = 0;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
    this.pace = 0;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `wish`: degrees to the left of that, where somebody wants to go. Answers by how many degrees it turns. */
  step({ feet, speed }: { feet: Vector3; speed: Vector3 }, yaw: number, wish: number | undefined, seesPrey: () => boolean): number {
    const runs = shortTurn(yawOf(speed) - yaw);
    const astray = wish === undefined ? Infinity : Math.abs(shortTurn(runs - wish));
    const slides = astray > SLIDES && astray < ACROSS && this.findsDoor(feet, yaw + runs, yaw + wish!);
    // Right before the door there may still be a wall.
    const off = slides && !this.endsAtWall(feet, yaw + wish!) ? wish! : runs;
    const metres = Math.hypot(speed.x, speed.z);
    const may = (astray < FLUNG ? metres > RUNS : metres > CREEPS && metres < RUNS && astray < ACROSS) && matchTimer.now - this.fingerAt > RESPECT;
    this.turns = may && Math.abs(off) > (this.turns ? FINE : ASIDE) && !seesPrey() && !this.endsAtWall(feet, yaw + off);
    this.round = this.sideTo(off, feet, yaw);
    const side = this.round || Math.sign(off);
    const aim = this.turns ? side * Math.min(this.round ? ROUND.pace : FASTEST, Math.abs(off) * SHARE) : 0;
    const change = aim * this.pace >= 0 && Math.abs(aim) > Math.abs(this.pace) ? GROWS : SHRINKS;
    return (this.pace += Math.max(-change, Math.min(change, aim - this.pace)));
  }

  /** Whether the way that somebody runs lies to that side of the view, and no finger has chosen another. */
  leadsTo(side: number, speed: Vector3, yaw: number): boolean {
    const off = shortTurn(yawOf(speed) - yaw) * Math.sign(side);
    return Math.hypot(speed.x, speed.z) > RUNS && off > ASIDE && matchTimer.now - this.fingerAt > RESPECT;
  }

  private sideTo(off: number, feet: Vector3, yaw: number): number {
    if (Math.abs(off) < BEHIND) return 0;
    return this.round || (Math.abs(off) > BACK ? this.freerSide(feet, yaw) : Math.sign(this.pace || off));
  }

  /** 1 to turn to the left, since there is more room to the right. */
  private freerSide(feet: Vector3, yaw: number): number {
    const [left, right] = [90, -90].map((aside) => {
      place.set(0, 0, 0);
      step(yaw + aside, 1);
      const eyes = feet.clone().setY(feet.y + EYES);
      const { succeeded, point } = wallHit(eyes, place, ROUND.room);
      return succeeded ? point.distanceTo(eyes) : ROUND.room;
    });
    return left > right ? -1 : 1;
  }

  /** There is nothing to see. */
  private endsAtWall(feet: Vector3, heading: number): boolean {
    place.set(0, 0, 0);
    step(heading, ROOM);
    return wallHit(feet.clone().setY(feet.y + EYES), place, ROOM).succeeded;
  }

  /** Who slides along something soon gets to where it wants to. */
  private findsDoor(feet: Vector3, runs: number, wants: number): boolean {
    place.copy(feet);
    step(runs, GAP.along);
    step(wants, GAP.beyond);
    return floorUnder(place) !== undefined;
  }
}
