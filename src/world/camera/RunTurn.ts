import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Metres a tick from which somebody runs. */
const RUNS = 0.03;
/** Degrees between the way and the view: less is ahead. */
const ASIDE = 30;
/** Degrees with which it is content. */
const FINE = 10;
/** Degrees between where somebody runs and where it wants to from which it slides along something, and from which something throws it there. */
const SLIDES = 30;
const FLUNG = 75;
/** Metres further along that and beyond it at which a door would let that one through. */
const GAP = { along: 1.2, beyond: 0.9 } as const;
/** Degrees from which on somebody runs towards the camera, and sees nothing of the way. */
const BACK = 120;
/** Ticks of running to one side, back, and from a hunter, before it begins: a short push only gets round something. ms for which a finger's choice stays. */
const LONG = { aside: 24, back: 8, flees: 12 } as const;
const RESPECT = 1500;
/** Degrees a tick at most, and by which that grows and shrinks in each tick: it begins and ends softly. */
const FASTEST = 3.2;
const GROWS = 0.25;
const SHRINKS = 0.14;

const place = new Vector3();

/** A unit vector for the heading, in degrees, times so many metres. */
const step = (yaw: number, metres: number): void => void place.add({ x: -Math.sin(yaw * RADIANS) * metres, y: 0, z: -Math.cos(yaw * RADIANS) * metres });

/** Turns the view calmly to where somebody runs; not towards what is nearly ahead, nor to a wall along which that one gets to a door, and never against a finger. */
export class RunTurn {
  /** Degrees a tick. */
  private pace = 0;
  private fingerAt = -Infinity;
  private ran = 0;
  private turns = false;

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
  }

  /**
   * Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `wish`: degrees to the left of that, where somebody wants to
   * go; `flees`: from a hunter. Answers by how many degrees it turns.
   */
  step({ feet, speed, flees }: { feet: Vector3; speed: Vector3; flees: boolean }, yaw: number, wish: number | undefined, seesPrey: () => boolean): number {
    const off = shortTurn(yawOf(speed) - yaw);
    const astray = wish === undefined ? Infinity : Math.abs(shortTurn(off - wish));
    const runs = Math.hypot(speed.x, speed.z) > RUNS && astray < FLUNG && !(astray > SLIDES && this.findsDoor(feet, yaw + off, yaw + wish!));
    this.ran = runs && Math.abs(off) > (this.turns ? FINE : ASIDE) ? this.ran + 1 : 0;
    const isLong = this.ran > (Math.abs(off) > BACK ? LONG.back : flees ? LONG.flees : LONG.aside);
    this.turns = isLong && matchTimer.now - this.fingerAt > RESPECT && !seesPrey();
    const aim = this.turns ? Math.sign(off) * Math.min(FASTEST, Math.sqrt(2 * SHRINKS * Math.abs(off))) : 0;
    return (this.pace += Math.max(-GROWS, Math.min(GROWS, aim - this.pace)));
  }

  /** Whether the way that somebody runs lies to that side of the view, and no finger has chosen another. */
  leadsTo(side: number, speed: Vector3, yaw: number): boolean {
    const off = shortTurn(yawOf(speed) - yaw) * Math.sign(side);
    return Math.hypot(speed.x, speed.z) > RUNS && off > ASIDE && matchTimer.now - this.fingerAt > RESPECT;
  }

  /** Who slides along something soon gets to where it wants to. */
  private findsDoor(feet: Vector3, runs: number, wants: number): boolean {
    place.copy(feet);
    step(runs, GAP.along);
    step(wants, GAP.beyond);
    return floorUnder(place) !== undefined;
  }
}
