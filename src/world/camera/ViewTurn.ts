import { within } from "../../engine/base/within.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import { freerSide } from "./freerSide.ts";
import { GateAim } from "./GateAim.ts";
import { Glide } from "./Glide.ts";
import { LightAim } from "./LightAim.ts";
import { PreyAim } from "./PreyAim.ts";
import { RoomAim } from "./RoomAim.ts";
import { RunAim } from "./RunAim.ts";
import { runsAtWall } from "./runsAtWall.ts";
import { SteadyStick } from "./SteadyStick.ts";
import { yawOf } from "./yawOf.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Share of the way to where a finger points that the yaw turns in each tick. */
const SHARE = 0.3;
/** Degrees that a finger has asked for, and that count for nothing. */
const LITTLE = 0.3;
/** ms for which a finger's choice stays, whatever happens; for who strikes then; and while nobody pushes to one side. It also stays as long as one runs that way, give or take some degrees, but for who runs at a wall, so many metres ahead. */
const TOLD = { always: 1500, aims: 300, ahead: 3000, along: 30, wall: 4 } as const;
/** ms after which a finger that has only pointed at a hunter's prey, or at light, no longer holds the view: that one may slip past, and light bends. Degrees beside them that count as that, and for a finger that turned there, by so many at least, but not far enough. */
const POINTED = { ms: 400, at: 25, towards: 60, least: 8 } as const;
/** Degrees from the view to its aim from which on it turns, and with which it is content. */
const ASTRAY = 18;
const FINE = 4;
/** The same from which on it may turn there by either side, and stays with the one. */
const BACK = 145;
const BEHIND = 120;
/** Degrees a tick from which on it turns already: then it goes on to that side, even if the other one is shorter by a little. */
const TURNING = 0.3;
/** Degrees from the view to light from which on it turns to that as fast as back. */
const SHARP = 60;
/** Degrees a tick at most, and back, where one runs blind; as a share of what is left; and by which that changes in a tick. Faster, it would have turned too far until one sees it: the thumb would aim at what was there before. */
const FASTEST = { ahead: 1.2, back: 1.6 } as const;
const REST = 0.05;
const SOON = 0.15;
/** Degrees beside its aim up to which a thumb to one side goes on leading there. */
const PULLS = 90;
/** How quickly "up" swings to where it leads, as a share of a tick. */
const MEETS = 0.15;

/**
 * Where the player looks, seen from above. A finger turns it, and wins. Else it goes to one aim, the first for which there is a reason, at a calm
 * pace, and never to the other side than the thumb pushes.
 */
export class ViewTurn {
  /** Degrees; the rig is turned by as much the other way. 180 is behind somebody who looks along +z. */
  aim = 180;
  /** The rig's, on its way there. */
  yaw = -180;
  readonly stick = new SteadyStick();
  readonly light = new LightAim();
  private readonly run = new RunAim();
  private readonly aims: readonly Aim[] = [new RoomAim(), new GateAim(), new PreyAim(), this.light, this.run];
  /** Degrees a tick by which it turns by itself. */
  private pace = 0;
  /** 1 while it turns back by the left, -1 by the right. */
  private round = 0;
  private turns = false;
  /** Degrees from the view to where "forward" leads. */
  private readonly ahead = new Glide(0, MEETS);
  private bend = 0;
  /** The same from where a thumb to one side, or back, leads, and from there to whom it was pushed at. */
  private readonly beside = new Glide(0, MEETS);
  private pull = 0;
  /** Degrees: where the thumb leads. */
  private wish: number | undefined;
  /** ms when a finger last turned it. */
  toldAt = -Infinity;
  /** A finger has just chosen where it looks. */
  isTold = false;
  /** It has pointed at prey, or at light. */
  private isAtAim = false;
  /** Degrees to the left by which it has turned the view. */
  private swept = 0;
  /** Degrees that a finger has asked for and that it hasn't turned yet. */
  private dragged = 0;
  /** Degrees by which it has turned after somebody since a finger turned it. */
  private led = 0;
  /** Degrees by which it has just turned for who stands: that one turns along, and needn't look at its own face. */
  turnedAtRest = 0;

  /** Hiders know what a player sees: it heeds fingers, not what turns the view after somebody. */
  get lookWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -(this.aim + this.led) * RADIANS);
  }

  get aheadWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -this.aim * RADIANS);
  }

  /** Where the thumb pushes; undefined while it rests. */
  get pushWay(): Vector3 | undefined {
    const { way } = this.stick;
    return way === undefined ? undefined : new Vector3(0, 0, -1).applyAxisAngle(UP, (this.yaw + way) * RADIANS);
  }

  /** A finger has chosen where it looks, and neither prey nor light is there. */
  get leaves(): boolean {
    return this.isTold && !this.isAtAim && matchTimer.now - this.toldAt > POINTED.ms / 4;
  }

  /** A finger turns it now. */
  get isFingered(): boolean {
    return Math.abs(this.dragged) > LITTLE;
  }

  set(aim: number): void {
    this.aim = aim;
    this.yaw = -aim;
  }

  /** Degrees by which a finger turns it. */
  drag(degrees: number): void {
    for (const aim of this.aims) aim.forget?.();
    if (matchTimer.now - this.toldAt > POINTED.ms) this.swept = 0;
    this.swept -= degrees;
    this.toldAt = matchTimer.now;
    this.isTold = true;
    this.isAtAim = false;
    this.pace = this.led = 0;
    this.aim += degrees;
    this.dragged -= degrees;
  }

  /** The player strikes at somebody, and wants to see that one: what a finger has chosen before is over. */
  strike(): void {
    if (matchTimer.now - this.toldAt > TOLD.aims) this.isTold = false;
  }

  /** Answers the yaw of "up" on the stick. `middle`: degrees to the left to what is in the middle of the picture: "up" leads there, or to light ahead, or to what it aims at. */
  steer(thumb: number | undefined, middle: number): number {
    if (this.stick.isAnew(thumb)) this.pull = 0;
    const up = this.stick.up(this.yaw, thumb) + this.stick.straightness * this.ahead.to(this.bend || (this.light.ahead ?? middle)) + this.beside.to(this.pull);
    this.wish = thumb === undefined ? undefined : up + this.stick.aside;
    return up;
  }

  /** Never against a finger, nor to the other side than the thumb pushes. */
  mayTurn(degrees: number): boolean {
    return !this.isTold && degrees * this.stick.side >= 0;
  }

  /** Called in each tick; without a runner nothing but a finger turns it, as while somebody reels from a blow. */
  step(runner?: Omit<Runner, "yaw" | "stick" | "wish">): void {
    this.yaw += this.wayToAim() * SHARE;
    const turned = runner ? this.turnFor({ yaw: this.yaw, stick: this.stick, wish: this.wish, ...runner }) : 0;
    this.turnedAtRest = this.stick.way === undefined ? turned : 0;
  }

  /** Answers by how many degrees it turns. */
  private turnFor(runner: Runner): number {
    this.isTold = this.staysTold(runner);
    // Each of them is asked: it may have to know what was before.
    const wishes = this.aims.map((aim) => ({ aim, heading: aim.look(runner) }));
    const first = this.isTold ? undefined : wishes.find(({ heading }) => heading !== undefined);
    const off = first ? shortTurn(first.heading! - this.yaw) : 0;
    const bends = first?.aim.bends ?? 0;
    this.bend = Math.max(-bends, Math.min(bends, off + (first?.aim.before ?? 0)));
    this.pull = first?.aim.pulls ? this.pullTo(off + (first.aim.before ?? 0), first.aim) : 0;
    const turned = this.paceTo(off, runner.feet, first?.aim === this.light && Math.abs(off) > SHARP);
    if (first?.aim === this.run) this.turn(turned);
    else this.lead(turned);
    return turned;
  }

  /** A thumb that was pushed at somebody, or at light, goes on leading there, however that and the view have turned since. `off`: degrees to the left of the view. */
  private pullTo(off: number, { pulls = 0, pullsBy = PULLS }: Aim): number {
    const { way, leadsAhead } = this.stick;
    const beside = way === undefined || leadsAhead ? 0 : shortTurn(off - way);
    return Math.abs(beside) < (this.pull ? PULLS : pulls) ? within(beside, -pullsBy, pullsBy) : 0;
  }

  private staysTold({ feet, speed, yaw, stick, prey }: Runner): boolean {
    const passed = matchTimer.now - this.toldAt;
    const isPointedAt = (place: Vector3 | undefined): boolean => {
      const off = place ? shortTurn(yawOf(place.clone().sub(feet)) + this.aim) : Infinity;
      return Math.abs(off) < POINTED[off * Math.sign(this.swept) > 0 && Math.abs(this.swept) > POINTED.least ? "towards" : "at"];
    };
    if (passed < POINTED.ms) this.isAtAim ||= isPointedAt(prey) || isPointedAt(this.light.place);
    else if (this.isAtAim) return false;
    if (passed < TOLD.always || !this.isTold) return this.isTold;
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    if (stick.side || (runs && runsAtWall(feet, speed, TOLD.wall))) return false;
    return passed < TOLD.ahead || (runs && Math.abs(shortTurn(yawOf(speed) - yaw)) < TOLD.along);
  }

  /** Degrees by which it turns now to what is so many degrees beside it; `isSharp`: round a corner of the light, which one would lose. */
  private paceTo(off: number, feet: Vector3, isSharp: boolean): number {
    const size = Math.abs(off);
    this.turns = size > (this.turns ? FINE : ASTRAY);
    if (!this.turns || size < BEHIND) this.round = 0;
    else this.round ||= size < BACK ? Math.sign(off) : Math.abs(this.pace) > TURNING ? Math.sign(this.pace) : freerSide(feet, this.yaw);
    const fastest = FASTEST[this.round || isSharp ? "back" : "ahead"];
    const wish = this.turns ? (this.round || Math.sign(off)) * Math.min(fastest, size * REST) : 0;
    this.pace += Math.max(-SOON, Math.min(SOON, wish - this.pace));
    if (!this.mayTurn(this.pace)) this.pace = 0;
    return this.pace;
  }

  /** The player looks where the picture does, or so far on the way there: degrees to the left. */
  lead(degrees: number): void {
    this.turn(degrees);
    this.led += degrees;
  }

  /** Degrees, the short way round; but who drags by more than half a turn sees it go where the finger went. */
  private wayToAim(): number {
    const way = shortTurn(-this.aim - this.yaw);
    const { dragged } = this;
    this.dragged *= 1 - SHARE;
    return Math.abs(dragged) > 90 && way * dragged < 0 ? way + 360 * Math.sign(dragged) : way;
  }

  /** By itself. */
  private turn(degrees: number): void {
    this.yaw += degrees;
    this.aim -= degrees;
    this.stick.viewTurned(degrees);
  }
}
