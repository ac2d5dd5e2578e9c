import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { ArmSpace, EDGE, type Moment } from "./ArmSpace.ts";
import type { CameraPreset } from "./cameraPresets.ts";
import { FightSeat } from "./FightSeat.ts";
import { Forecast } from "./Forecast.ts";
import { freeWay } from "./freeWay.ts";
import { Glide } from "./Glide.ts";
import { BETTER, ShoulderSeat } from "./ShoulderSeat.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** How quickly it turns, comes closer and goes back, as a share of a tick; the same for a hunter's fight, and with somebody else close by; and how quickly it draws back from who flees. */
const TURNS = 0.15;
const COMES = 0.2;
const GOES = 0.05;
const AIMS = 0.14;
const PASSES = 0.12;
const YIELDS = 0.11;
const RETREATS = 0.06;
/** Degrees a tick by which the picture swings round somebody at most, since nobody likes to be whipped round. */
const FASTEST = 1.6;
/** Degrees of its way that it knows ahead. */
const CORNER = 7;
/** Metres by which it may be too long to get round the end of a wall. */
const CLEARS = 0.02;
/** The same after the view has been whipped round by so many degrees a tick, and what is left of that haste in each tick after it. */
const HASTE = 0.5;
const WHIPS = 8;
const CALMS = 0.85;
/** The same, from 0 to 1, while the wall beside a door stands between: whom it follows has gone on round it. */
const PASSED = 0.2;

const way = new Vector3();

/** Where the camera would stand in the open: degrees, metres, and metres above the feet where it looks. */
interface Wish {
  yaw: number;
  pitch: number;
  radius: number;
  height: number;
  /** Whether the player lets the view turn to that side: degrees to the left. */
  mayTurn(degrees: number): boolean;
  /** One plays a hunter. */
  hunts: boolean;
  /** A hider reels from a blow, and no finger has chosen where to look since. */
  isStruck: boolean;
  /** Whom one is after sits in a place to hide. */
  hides: boolean;
  /** That one is up, and runs. */
  chases: boolean;
  /** That one lies there. */
  tends: boolean;
  /** A finger turns the view. */
  isFingered: boolean;
}

/**
 * The arm that holds the camera behind whom it follows, over a shoulder, or beside a hunter and its prey. It lies where the player looks; where
 * a wall is in the way, it ends as near to its place as that one can be seen from. It comes closer early, since it knows where a runner will be,
 * and goes back slowly.
 */
export class CameraArm {
  readonly forecast = new Forecast();
  /** Where it ends. */
  readonly place = new Vector3();
  private readonly length = new Glide(0, COMES);
  private readonly turn = new Glide(0, TURNS);
  private readonly now: Moment = { neck: new Vector3(), yaw: 0 };
  private readonly space = new ArmSpace();
  private readonly shoulderSeat = new ShoulderSeat(this.space, this.now, (ticks) => this.foresee(ticks));
  private readonly fightSeat = new FightSeat(this.space);
  /** Degrees by which the view has just turned, either way, and by which it will go on in each tick. */
  private turned = 0;
  private turning = 0;
  private isFingered = false;
  /** From 0 to 1 when the view has been whipped round, or whom it follows is elsewhere all at once: nobody sees then how the arm gets to its place. */
  private haste = 0;

  /** Degrees by which it lies to the right of straight behind. */
  get angle(): number {
    return this.turn.value;
  }

  /** Degrees by which it rises. */
  get slope(): number {
    return Math.atan2(this.space.heightAt(this.length.value), this.length.value) / RADIANS;
  }

  get neck(): Vector3 {
    return this.now.neck;
  }

  /** Metres, seen from above. */
  get metres(): number {
    return this.length.value;
  }

  /** Of its full length. */
  get share(): number {
    return this.length.value / this.space.back;
  }

  /** The view has turned, and it stays where it is. */
  viewTurned(degrees: number): void {
    this.turn.shift(-degrees);
    this.fightSeat.viewTurned(degrees);
    this.now.yaw += degrees;
  }

  /** Called in each tick. `neck` is seen from the feet. `other`: where somebody stands who is to be seen, too; `fights`: whom a hunter is after. */
  follow(feet: Vector3, neck: Vector3, wish: Wish, preset: CameraPreset, other?: Vector3, fights = false): void {
    const { space } = this;
    const { yaw, pitch, radius, height, isFingered } = wish;
    space.back = radius * Math.cos(pitch * RADIANS);
    space.rise = height + radius * Math.sin(pitch * RADIANS) - neck.y;
    space.lift = preset.lift;
    this.isFingered = isFingered;
    const walks = this.forecast.watch(feet);
    this.now.neck.copy(feet).add(neck);
    this.watchTurn(yaw);
    if (!walks) this.haste = 1;
    way.copy(this.place).sub(this.neck);
    if (wallHit(this.neck, way, way.length(), CollisionGroups.CameraWall1).succeeded) this.haste = Math.max(this.haste, PASSED);
    const isHasty = this.haste === 1;
    if (fights && other) this.fight(other, wish, isHasty);
    else this.trail(preset, isHasty, other);
    this.stand();
    this.keepSight();
  }

  /** Goes to where a hunter and its prey are both seen. */
  private fight(prey: Vector3, wish: Wish, isHasty: boolean): void {
    const fight = { now: this.now, foresee: (ticks: number) => this.foresee(ticks), prey, runs: this.forecast.speed, ...wish };
    const { angle, length } = this.fightSeat.choose(fight, this.angle, this.length.value);
    if (isHasty) this.set(angle, length);
    this.glide(angle, length, AIMS, YIELDS, wish.tends);
  }

  /** Goes on behind somebody's shoulder. */
  private trail(preset: CameraPreset, isHasty: boolean, other?: Vector3): void {
    this.fightSeat.leave();
    const { angle, length, off } = this.shoulderSeat.choose(preset, this.angle, this.haste === 1, other);
    if (isHasty) this.set(angle, length);
    this.glide(angle, length, other || off < BETTER ? PASSES : TURNS, other ? RETREATS : GOES);
  }

  /** Round the end of a wall it passes close behind the back. `waits`: it gets no further round until it is there. */
  private glide(angle: number, length: number, turns: number, goes: number, waits = false): void {
    const next = this.angle + Math.max(-CORNER, Math.min(CORNER, angle - this.angle));
    const free = Math.min(length, this.space.room(this.now, next, length, EDGE));
    const isTooLong = waits && this.length.value > free + CLEARS;
    this.turn.to(isTooLong ? this.angle : angle, this.hurry(turns), this.calm(Math.max(0, FASTEST - this.turned)));
    this.length.to(waits && free < length ? free - CLEARS * 3 : free, this.hurry(free < this.length.value ? COMES : goes));
  }

  /** So many degrees a tick, or more while a finger turns the view, and soon after that. */
  calm(degrees: number): number {
    return this.haste === 1 || this.isFingered ? Infinity : degrees / (1 - this.haste) ** 2;
  }

  private hurry(calm: number): number {
    return calm + (HASTE - calm) * this.haste;
  }

  private watchTurn(yaw: number): void {
    const turned = yaw - this.now.yaw;
    this.now.yaw = yaw;
    this.turning = Math.max(-3, Math.min(3, turned));
    this.turned = Math.abs(turned);
    this.haste = this.turned > WHIPS ? 1 : this.haste * CALMS;
  }

  /** Where that one will be in so many ticks, and where the view looks then. */
  private foresee(ticks: number): Moment {
    return { neck: this.forecast.in(ticks, this.neck, new Vector3()), yaw: this.now.yaw + this.turning * ticks * 0.5 };
  }

  private set(angle: number, length: number): void {
    this.turn.set(angle);
    this.length.set(length);
  }

  private stand(): void {
    this.space.endAt(this.now, this.angle, this.length.value, this.place);
  }

  /** Where something has come between all the same, it goes the shortest way to where it sees that one. */
  private keepSight(): void {
    const { now } = this;
    way.copy(this.place).sub(now.neck);
    if (freeWay(now.neck, way) === way.length()) return;
    const end = this.space.nearestEnd(now, this.angle, this.length.value, EDGE);
    this.set(end.angle, end.length);
    this.stand();
    way.copy(this.place).sub(now.neck);
    this.place.copy(now.neck).add(way.setLength(freeWay(now.neck, way)));
  }
}
