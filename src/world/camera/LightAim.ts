import { within } from "../../engine/base/within.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import type { SteadyStick } from "./SteadyStick.ts";
import { runsAtWall } from "./runsAtWall.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees beside the way that lead along it; more for a thumb that leans there, by so many degrees at least, for who runs at a wall, and for who has followed it so far, since it turns round posts. */
const ALONG = { begins: 25, leans: 60, stays: 150 } as const;
const LEANS = 8;
/** Degrees by which "forward" bends there at most. */
const BENDS = 30;
/** Degrees beside the view up to which who stands sees a way, and its end from so many metres; and at which it is shown, if not: nobody who touches nothing likes to be turned. */
const SEEN = 38;
const NEAR = 9;
const BESIDE = 18;
/** Degrees beside the view up to which somebody is before the player, who isn't turned so far away from a hunter there. */
const BEFORE = 75;
/** ms for which a new light is still shown to who ran on when it came, and after which he stands: a thumb that only takes hold anew turns nothing. */
const FRESH = 4000;
const STANDS = 300;
/** Ticks after which who pushes ahead against something has lost the way. */
const LOST = 45;
/** Degrees beside light that isn't in the picture up to which a new push means that: less for who flees, and dodges. */
const SOUGHT = { calm: 75, flees: 45 } as const;
/** Degrees by which it bends their way at most. */
const PULLS = 40;
/** Ticks before a corner of its way from which on the view turns into the next one, and metres with which it has done so, by so many degrees at most: who runs there still sees where; and with which he has passed it. */
const CORNER = { soon: 52, there: 1.5, passed: 0.9, degrees: 38 } as const;
/** Degrees between where somebody wants to and runs from which on he slides along something. */
const SLIDES = 15;
/** Metres ahead up to which a wall ends somebody's way; and up to which it is before the nose, and degrees beside the light up to which that leads on there. */
const END = 8;
const CLOSE = { metres: 3, degrees: 100 } as const;

const wayTo = (yaw: number): Vector3 => new Vector3(-Math.sin((yaw * Math.PI) / 180), 0, -Math.cos((yaw * Math.PI) / 180));

/** What shows a way. */
export interface WayShown {
  /** A place on it, a few metres ahead. */
  next: Vector3 | undefined;
  /** Where it leads on from there. */
  beyond?: Vector3 | undefined;
  /** The next metres of the light. */
  line?: readonly Vector3[];
  /** Its end. */
  goal?: Vector3 | undefined;
  /** When it was led another way. */
  grownAt: number;
  /** Where a hunter is whom the player feels: who stands wants to see that, rather than light. */
  danger?: Vector3 | undefined;
  /** The thumb pushes at something else that one could want. */
  isRivalled?: boolean;
  /** From a hunter: it turns only who runs straight on along it, where that way ends. */
  flees?: boolean;
  /** Who pushes ahead means it, though it begins behind his back. */
  turnsBack?: boolean;
}

/** Light in the floor, for who runs along it; for who stands, each new one once. */
export class LightAim implements Aim {
  /** Degrees from the view to light that is nearly ahead. */
  ahead: number | undefined;
  /** Where it leads, a few metres ahead. */
  place: Vector3 | undefined;
  line: readonly Vector3[] = [];
  private goal: Vector3 | undefined;
  private beyond: Vector3 | undefined;
  private danger: Vector3 | undefined;
  before = 0;
  private knownAt = -Infinity;
  /** Who stands hasn't seen it yet. */
  private isNew = false;
  /** ms since when there is one, and when a thumb last pushed. */
  private newAt = -Infinity;
  private pushedAt = -Infinity;
  /** Where the view of who stands turns for that. */
  private shown: number | undefined;
  /** The player has done something since it last turned to a new light: who only stands there isn't turned again and again. */
  private isAwake = true;
  private flees = false;
  private turnsBack = false;
  /** It leads who runs along it. */
  private isFollowed = false;
  /** For how many ticks the player has pushed ahead and got nowhere. */
  private held = 0;

  /** That is why it leads there. */
  private isLost = false;

  /** When a thumb last chose its way, and whether it was pushed at this light beside or behind the picture: it goes on leading there. */
  private chosenAt = -Infinity;
  private isSought = false;
  private isRivalled = false;
  /** That way leads nowhere else, such as through a door. */
  private endsAtWall = false;
  readonly pullsBy = PULLS;

  get bends(): number {
    return this.isFollowed ? BENDS : 0;
  }

  get pulls(): number {
    return this.isSought && this.endsAtWall && !this.isRivalled ? this.reach : 0;
  }

  private get reach(): number {
    return SOUGHT[this.flees ? "flees" : "calm"];
  }

  /** Called again and again; without a way nobody is led any more. */
  lead(way?: WayShown): void {
    const isOther = way !== undefined && way.grownAt !== this.knownAt;
    if (isOther) {
      // It begins anew at the feet of who has missed a corner.
      if (!way.goal || way.goal !== this.goal) this.isFollowed = false;
      this.shown = undefined;
      this.newAt = matchTimer.now;
    }
    this.place = way?.next;
    this.line = way?.line ?? [];
    this.beyond = way?.beyond;
    this.danger = way?.danger;
    this.goal = way?.goal;
    this.flees = way?.flees ?? false;
    this.isRivalled = way?.isRivalled ?? false;
    this.turnsBack = way?.turnsBack ?? false;
    this.isNew = this.place !== undefined && (this.isNew || (this.isAwake && isOther));
    this.knownAt = way?.grownAt ?? this.knownAt;
  }

  forget(): void {
    this.isNew = false;
    this.isAwake = true;
    this.shown = undefined;
  }

  /** The view was on its way there: who pushes ahead meanwhile runs where the picture shows, and it comes along. */
  goOn(): void {
    this.isLost = !this.flees;
  }

  look(runner: Runner): number | undefined {
    const { feet, yaw, stick, fights } = runner;
    const place = this.placeFor(feet);
    const heading = place && yawOf(place.clone().sub(feet));
    const off = heading === undefined ? 0 : shortTurn(heading - yaw);
    this.ahead = heading !== undefined && Math.abs(off) < ALONG.begins ? off : undefined;
    this.seek(heading === undefined ? undefined : off, stick);
    this.endsAtWall = this.isSought && runsAtWall(feet, wayTo(yaw + stick.way!), END);
    this.isFollowed = this.leadsOn(heading, off, runner);
    // Whoever strikes before it has got there wants to see that.
    if (fights) this.shown = undefined;
    if (stick.way !== undefined) this.runOn();
    else if (this.isNew && !this.flees && !fights && matchTimer.now - this.pushedAt > STANDS) this.show(runner, off);
    this.before = 0;
    if (!this.isFollowed) return this.shown;
    this.before = -this.turnIntoCorner(runner, heading!);
    return heading! - this.before;
  }

  /** Who has just passed a corner goes on to the next place: it isn't behind him all at once. */
  private placeFor(feet: Vector3): Vector3 | undefined {
    const { place, beyond } = this;
    return beyond && place!.distanceTo(feet) < CORNER.passed ? beyond : place;
  }

  /** Degrees to the left by which who comes to a corner looks into the next way already. */
  private turnIntoCorner({ feet, speed }: Runner, heading: number): number {
    const { place, beyond } = this;
    if (!place || !beyond) return 0;
    const near = 1 - (place.distanceTo(feet) - CORNER.there) / (speed.length() * CORNER.soon - CORNER.there);
    const turn = shortTurn(yawOf(beyond.clone().sub(feet)) - heading);
    return within(turn, -CORNER.degrees, CORNER.degrees) * within(near, 0, 1);
  }

  /** `off`: degrees to the left of the view to the light. */
  private seek(off: number | undefined, { pushedAt, way, leadsAhead }: SteadyStick): void {
    if (off === undefined || way === undefined || leadsAhead) this.isSought = false;
    else if (pushedAt !== this.chosenAt) this.isSought = Math.abs(off) > SEEN && Math.abs(shortTurn(off - way)) < this.reach;
    this.chosenAt = pushedAt;
  }

  /** Who does needs no other light than the one before him, until he stands. */
  private runOn(): void {
    const isFresh = this.isNew && matchTimer.now - this.newAt < FRESH;
    this.forget();
    this.isNew = isFresh;
    this.pushedAt = matchTimer.now;
  }

  /** Only who sees neither the way nor its end is turned, and no further than to see it. */
  private show({ feet, yaw }: Runner, off: number): void {
    const toDanger = this.danger && shortTurn(yawOf(this.danger.clone().sub(feet)) - yaw);
    if (toDanger !== undefined && Math.abs(toDanger) < BEFORE && Math.abs(shortTurn(toDanger - off)) > BEFORE) return;
    this.isNew = false;
    const toGoal = this.goal?.clone().sub(feet);
    const seesGoal = toGoal !== undefined && toGoal.length() < NEAR && Math.abs(shortTurn(yawOf(toGoal) - yaw)) < SEEN;
    if (Math.abs(off) < SEEN || seesGoal) return;
    this.isAwake = false;
    this.shown = yaw + off - Math.sign(off) * BESIDE;
  }

  /** Whether it leads who pushes ahead, or to its side. `off`: degrees to the left of the view. */
  private leadsOn(heading: number | undefined, off: number, { feet, speed, strides, stick, wish }: Runner): boolean {
    const { leadsAhead, isStep, aside } = stick;
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    const pushes = heading !== undefined && leadsAhead && strides;
    this.held = pushes && !runs ? this.held + 1 : 0;
    this.isLost = pushes && Math.abs(off) > ALONG.begins && (this.isLost || this.turnsBack || this.held > LOST);
    if (this.isLost || (this.isSought && runs)) return true;
    const leans = aside * Math.sign(off) > LEANS;
    // Nobody steps only a little to the side of light that isn't in the picture.
    if (heading === undefined || !runs || (isStep && !(leans && Math.abs(off) > SEEN))) return false;
    const beside = Math.abs(shortTurn(yawOf(speed) - heading));
    if (this.isFollowed && leadsAhead) return beside < ALONG.stays;
    // He doesn't mean to: the frame of a door leads him aside.
    if (leadsAhead && Math.abs(shortTurn(yawOf(speed) - wish!)) > SLIDES) return false;
    const isMeant = beside < (leans ? ALONG.leans : leadsAhead ? ALONG.begins : 0);
    if (isMeant && (!this.flees || this.isFollowed)) return true;
    if (!leans && !leadsAhead) return false;
    return (beside < ALONG.leans && runsAtWall(feet, speed, END)) || (beside < CLOSE.degrees && runsAtWall(feet, speed, CLOSE.metres));
  }
}
