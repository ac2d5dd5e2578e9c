import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { CameraArm } from "./CameraArm.ts";
import type { FightView } from "./FightView.ts";
import { Glide } from "./Glide.ts";
import { HuntTurn } from "./HuntTurn.ts";
import { RoomTurn } from "./RoomTurn.ts";
import { RunTurn } from "./RunTurn.ts";
import { SteadyStick } from "./SteadyStick.ts";
import { WayTurn } from "./WayTurn.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Share of the way to its aim that the yaw turns in each tick. */
const SHARE = 0.3;
/** Degrees beside somebody's back from which on the view turns with the arm. */
const LED = 25;
/** Share of a fight's turn by which the stick follows in a tick. */
const FOLLOWS = 0.15;
/** Degrees from straight ahead from which on a thumb pushes to one side, and back. */
const PUSHES = { aside: 25, back: 155 } as const;
/** Degrees a tick by which a view that has turned to prey still glides: light may lead it again. */
const STILL = 0.05;

/** Degrees a tick by which all of them together turn it: nobody likes to be whipped round. */
const FASTEST = 1.8;
/** How quickly "up" swings to the middle of the picture, as a share of a tick. */
const MEETS = 0.08;
/** Degrees that a finger has asked for, and that count for nothing. */
const LITTLE = 0.3;

/** Whom the view shows, and what that one does. */
interface Runner {
  feet: Vector3;
  /** Metres a tick. */
  speed: Vector3;
  /** From there to whom a hunter is after. */
  prey: Vector3 | undefined;
  /** A hunter waits beside a victim, and sees what becomes of it. */
  watches: boolean;
  /** That one has just slipped past. */
  slips: boolean;
  /** A hider, felled. */
  lies: boolean;
}

/** Where the player looks, seen from above, and all that turns it: first a finger, else the way that one runs, prey, and light in the floor. */
export class ViewTurn {
  /** Degrees; the rig is turned by as much the other way. 180 is behind somebody who looks along +z. */
  aim = 180;
  /** The rig's, on its way there. */
  yaw = -180;
  readonly stick = new SteadyStick();
  readonly way = new WayTurn();
  private readonly run = new RunTurn();
  private readonly hunt = new HuntTurn();
  private readonly room = new RoomTurn();
  private readonly middle = new Glide(0, MEETS);
  /** Runs after prey. */
  private hunts = false;
  /** Degrees by which it has turned after somebody since a finger turned it. */
  private led = 0;
  /** Degrees by which it has just turned for who stands: that one turns along, and needn't look at its own face. */
  turnedAtRest = 0;
  /** Degrees that a finger has asked for and that it hasn't turned yet. */
  private dragged = 0;

  /** Hiders know what a player sees: it heeds fingers, not what turns the view after somebody. */
  get lookWay(): Vector3 {
    return new Vector3(0, 0, -1).applyAxisAngle(UP, -(this.aim + this.led) * RADIANS);
  }

  /** Where the thumb pushes; undefined while it rests. */
  get pushWay(): Vector3 | undefined {
    const { way } = this.stick;
    return way === undefined ? undefined : new Vector3(0, 0, -1).applyAxisAngle(UP, (this.yaw + way) * RADIANS);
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
    this.run.finger();
    this.hunt.finger();
    this.way.finger();
    this.room.finger();
    this.led = 0;
    this.aim += degrees;
    this.dragged -= degrees;
  }

  /** Answers the yaw of "up" on the stick. `middle`: degrees to the left to what is in the middle of the picture: "up" leads there, or to prey. */
  steer(thumb: number | undefined, middle: number): number {
    if (this.stick.isAnew(thumb)) this.way.pushAnew();
    const up = this.stick.up(this.yaw, thumb);
    return up + this.stick.straightness * (this.hunt.ahead + this.middle.to(this.hunts ? 0 : middle));
  }

  /** A finger has just chosen where it looks. */
  get isTold(): boolean {
    return this.hunt.isTold;
  }

  /** ms when a finger last turned it. */
  get toldAt(): number {
    return this.hunt.fingerAt;
  }

  /** Never against a finger, nor to the other side than the thumb pushes. */
  mayTurn(degrees: number): boolean {
    return !this.isTold && !this.isAgainstThumb(degrees);
  }

  private isAgainstThumb(degrees: number): boolean {
    const way = this.stick.way ?? 0;
    const isAside = Math.abs(way) > PUSHES.aside && Math.abs(way) < PUSHES.back;
    return isAside && way * degrees < 0;
  }

  /** Called in each tick. */
  step(runner: Runner, seesPrey: () => boolean): void {
    const { feet, speed, prey, watches, slips, lies } = runner;
    this.yaw += this.wayToAim() * SHARE;
    this.hunts = prey !== undefined;
    const run = this.run.step(runner, this.yaw, this.stick.way, () => this.way.turns || seesPrey());
    this.turn(run);
    this.turn(this.room.step(lies, feet, this.yaw));
    // Who has just been helped up looks round first.
    if (lies) this.way.finger();
    const toPrey = this.hunt.step(speed, this.yaw, prey, slips);
    const led = toPrey + (watches || Math.abs(toPrey) > STILL ? 0 : this.way.step(speed, this.yaw, feet, this.stick));
    const turned = Math.max(-FASTEST - run, Math.min(FASTEST - run, led));
    const may = slips || !this.isAgainstThumb(turned);
    if (may) this.lead(turned);
    this.turnedAtRest = may && this.stick.way === undefined ? turned : 0;
  }

  /** Where a corner or a door leads the arm round, the picture turns with it: it goes on from there, lest it swing back at once. */
  keepWith(arm: CameraArm): void {
    const beyond = arm.angle - Math.max(-LED, Math.min(LED, arm.angle));
    if (!beyond || this.stick.leadsAhead || !this.run.leadsTo(beyond, arm.forecast.speed, this.yaw)) return;
    this.lead(beyond);
    arm.viewTurned(beyond);
  }

  /** In a fight the player soon looks where the picture does, and the stick leads there. */
  keepFacing(fight: FightView, arm: CameraArm): void {
    if (this.isTold) return;
    const turned = fight.turn * fight.share * FOLLOWS;
    this.lead(turned);
    fight.viewTurned(turned);
    arm.viewTurned(turned);
  }

  /** Degrees, the short way round; but who drags by more than half a turn sees it go where the finger went. */
  private wayToAim(): number {
    const way = shortTurn(-this.aim - this.yaw);
    const { dragged } = this;
    this.dragged *= 1 - SHARE;
    return Math.abs(dragged) > 90 && way * dragged < 0 ? way + 360 * Math.sign(dragged) : way;
  }

  /** After somebody: hiders notice nothing of that. */
  lead(degrees: number): void {
    this.turn(degrees);
    this.led += degrees;
  }

  /** By itself. */
  private turn(degrees: number): void {
    this.yaw += degrees;
    this.aim -= degrees;
    this.stick.viewTurned(degrees);
  }
}
