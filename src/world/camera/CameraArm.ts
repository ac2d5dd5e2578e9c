import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import type { CameraPreset } from "./cameraPresets.ts";
import { FightSeat, type Seats } from "./FightSeat.ts";
import { Forecast } from "./Forecast.ts";
import { freeWay } from "./freeWay.ts";
import { Glide } from "./Glide.ts";
import { lengthToSeeAhead } from "./lengthToSeeAhead.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Ticks by which it looks ahead, and metres for each of them by which it may still be too long. */
const AHEAD = [0, 14, 30] as const;
const GRACE = 0.012;
/** Degrees between the ways on which it looks for room, and how many there are to each side. */
const STEP = 10;
const WAYS = 6;
/** Metres to both sides of the camera that have to be free, too: a wall beside it would fill half the picture. The last ones where it hurries. */
const BREADTH = 0.3;
const EDGE = 0.12;
/** Metres of room from which on it does with that little. */
const TIGHT = 1.2;
/** Square metres by which the place over the other shoulder must be better until it changes. */
const BETTER = 0.5;
/** The same with which it goes back from the armed one, and ticks from one look to the next whether it can: whom one plays should be found on the same side. */
const FREE = 0.1;
const RETURNS = 90;
/** The same that a look through the frame of a door costs, for who runs and for who rests; how quickly one becomes the other; and metres that it keeps off the frame. */
const FRAME = { runs: 6, rests: 6 } as const;
const SETTLES = 0.05;
const TRIM = 0.2;
/** Metres a tick below which somebody rests. */
const RESTS = 0.01;
/** Degrees from the view at which walls are looked for, metres from which on they aren't close, and what a close one costs; ticks from one look to the next. */
const ASIDE = [-42, -22, 22, 42];
/** Degrees beside somebody's back up to which the picture isn't turned to keep that one in it. */
const FRAMED = 18;
const AIRY = 1.8;
const CROWDS = 4;
/** Metres to a wall beside somebody from which on it isn't close. */
const BROAD = 2;
const PAUSE = 5;
/** Metres that prey runs at most in that time. */
const STRIDE = 1;
/** Shares of its length to which it comes closer for that, metres to which it may, and what has to be won. */
const NEARER = [1, 0.8, 0.6, 0.48];
const CLOSEST = 1.4;
const WORTH = 0.3;
/** Degrees by which it stands beside somebody close who would hide whom it follows. */
const APART = 35;
/** Degrees by which the other side must be better until it changes, and how quickly it gives way, steps aside for a hunter's prey, and goes there. */
const STAYS = 15;
/** What each degree of the way there costs. */
const HURRY = 0.15;
/** The shoulder over which weapons are raised. */
const ARMED = 1;
const GIVES = 0.08;
/** Metres that it rises for each that it stands further back than usual. */
const HIGHER = 0.35;
const AIMS = 0.14;
const PASSES = 0.08;
/** Most degrees beside a back that is close. */
const BESIDE = 32;
/** How quickly it turns, comes closer and goes back, as a share of a tick; and back from two who are close. */
const TURNS = 0.15;
const COMES = 0.2;
const GOES = 0.05;
const YIELDS = 0.11;
/** The same after the view has been whipped round by so many degrees a tick, and what is left of that haste in each tick after it. */
const HASTE = 0.5;
const WHIPS = 8;
const CALMS = 0.85;
/** The same, from 0 to 1, while the wall beside a door stands between: whom it follows has gone on round it. */
const PASSED = 0.4;

const way = new Vector3();
const from = new Vector3();
const place = new Vector3();

/** Somebody's neck at one time, and where the view looks then: degrees. */
interface Moment {
  neck: Vector3;
  yaw: number;
}

/** Where the camera would stand in the open: degrees, metres, and metres above the feet where it looks. */
interface Wish {
  yaw: number;
  pitch: number;
  radius: number;
  height: number;
  /** Whether the player lets the view turn to that side: degrees to the left. */
  mayTurn(degrees: number): boolean;
}

/** Whether a wall stands on `way`, also one beside a door. */
const hitsWall = (start: Vector3): boolean => wallHit(start, way, way.length(), CollisionGroups.CameraWall1).succeeded;

/** Of the metres between the ends of two arms, so many degrees apart. */
const squareBetween = (one: number, other: number, degrees: number): number => one ** 2 + other ** 2 - 2 * one * other * Math.cos(degrees * RADIANS);

/** Where it can end, seen from above: degrees to the right of straight behind, metres, and the square of those to where it should. */
interface End {
  angle: number;
  length: number;
  off: number;
}

/**
 * The arm that holds the camera behind whom it follows, over a shoulder. It lies where the player looks; where a wall is in the way, it
 * ends as near to its place as that one can be seen from. It comes closer early, since it knows where a runner will be, and goes back slowly.
 */
export class CameraArm implements Seats {
  readonly forecast = new Forecast();
  /** Where it ends. */
  readonly place = new Vector3();
  private readonly length = new Glide(0, COMES);
  private readonly turn = new Glide(0, TURNS);
  /** 1 over the right one, -1 over the left one. */
  private shoulder: number = -ARMED;
  /** Degrees to the side by which it gives way to somebody. */
  private readonly giving = new Glide(0, GIVES);
  /** Degrees to the right at which it shows a hunter's prey. */
  private spot: number | undefined;
  private readonly seat = new FightSeat();
  private fights = false;
  private readonly lastPrey = new Vector3(Infinity);
  /** Metres a tick. */
  private readonly preySpeed = new Vector3();
  private readonly moments: readonly Moment[] = AHEAD.map(() => ({ neck: new Vector3(), yaw: 0 }));
  private readonly frameCost = new Glide(FRAME.runs, SETTLES);
  private readonly lengths: number[] = AHEAD.map(() => Infinity);
  private count = 0;
  private nearness = 1;
  private lastYaw = 0;
  /** From 0 to 1 when the view has been whipped round: nobody sees then how the arm gets to its place. */
  private haste = 0;
  /** Metres of its full length, seen from above, and from the neck up to its end: then, and close by. */
  private back = 0;
  private rise = 0;
  private lift = 0;

  /** Degrees by which it lies to the right of straight behind. */
  get angle(): number {
    return this.turn.value;
  }

  /** Degrees by which it rises. */
  get slope(): number {
    return Math.atan2(this.heightAt(this.length.value), this.length.value) / RADIANS;
  }

  get neck(): Vector3 {
    return this.moments[0].neck;
  }

  /** The view has turned, and it stays where it is. */
  viewTurned(degrees: number): void {
    this.turn.shift(-degrees);
    this.lastYaw += degrees;
  }

  /** Of its full length. */
  get share(): number {
    return this.length.value / this.back;
  }

  /** Called in each tick. `neck` is seen from the feet. `other`: where somebody stands who is to be seen, too; `aims`: degrees by which it stands beside whom it follows, who would hide that one. */
  follow(feet: Vector3, neck: Vector3, { yaw, pitch, radius, height, mayTurn }: Wish, preset: CameraPreset, other?: Vector3, hunts = false): void {
    this.back = radius * Math.cos(pitch * RADIANS);
    this.rise = height + radius * Math.sin(pitch * RADIANS) - neck.y;
    this.lift = preset.lift;
    const walks = this.forecast.watch(feet);
    this.foresee(feet, neck, yaw);
    way.copy(this.place).sub(this.neck);
    if (hitsWall(this.neck)) this.haste = Math.max(this.haste, PASSED);
    this.frameCost.to(this.forecast.speed.length() < RESTS ? FRAME.rests : FRAME.runs);
    if (hunts && other) this.fight(other, walks, mayTurn);
    else this.trail(preset, walks, other);
    this.fights = hunts && other !== undefined;
    this.stand();
    this.keepSight();
  }

  /** Stands where a hunter and its prey are both seen. */
  private fight(prey: Vector3, walks: boolean, mayTurn: Wish["mayTurn"]): void {
    const { seat } = this;
    const [now, soon] = this.moments;
    const { yaw } = now;
    if (this.count++ % PAUSE === 0 || !this.fights || !walks) {
      const toPrey = yawOf(way.copy(prey).sub(now.neck));
      // Both run on while it goes there.
      if (this.lastPrey.distanceTo(prey) < STRIDE) this.preySpeed.copy(prey).sub(this.lastPrey).divideScalar(PAUSE);
      else this.preySpeed.copy(this.forecast.speed);
      this.lastPrey.copy(prey);
      const then = prey.clone().addScaledVector(this.preySpeed, AHEAD[1]);
      const runs = this.forecast.speed.length() > RESTS;
      seat.choose(this, { neck: soon.neck, prey: then, yaw, length: this.back, mayTurn, toPrey, runs }, { yaw: yaw + this.angle, length: this.length.value });
      this.spot = shortTurn(seat.yaw - yaw);
    }
    const angle = this.spot!;
    const length = this.roomFor(now, angle, seat.length, EDGE);
    if (!walks || this.haste === 1) this.set(angle, length);
    this.turn.to(angle, this.hurry(AIMS));
    this.length.to(length, this.hurry(length < this.length.value ? COMES : YIELDS));
  }

  /** Metres that are free on the way to a seat. */
  room(yaw: number, length: number): number {
    return this.roomFor(this.moments[1], yaw - this.moments[1].yaw, length, EDGE);
  }

  at(yaw: number, length: number, out: Vector3): Vector3 {
    return this.endAt(this.moments[1], yaw - this.moments[1].yaw, length, out);
  }

  /** Follows somebody over a shoulder. */
  private trail(preset: CameraPreset, walks: boolean, other?: Vector3): void {
    const gives = this.giveWay(other);
    const now = gives ? this.endOver(this.shoulder, this.moments[0], preset) : this.end(preset);
    const aim = Math.min(...this.lengthsNow(now, preset));
    if (!walks || this.haste === 1) this.set(now.angle, aim);
    this.turn.to(now.angle, this.hurry(other || now.off < BETTER ? PASSES : TURNS));
    this.length.to(aim, this.hurry(aim < this.length.value ? COMES : other ? YIELDS : GOES));
  }

  /** For each moment how long it may be. Those ahead take turns. */
  private lengthsNow(now: End, preset: CameraPreset): readonly number[] {
    const next = 1 + (this.count++ % (AHEAD.length - 1));
    for (const i of [0, next]) {
      const moment = this.moments[i];
      const { angle, length } = i ? this.endOver(this.shoulder, moment, preset) : now;
      this.lengths[i] = lengthToSeeAhead(moment.neck, moment.yaw, length, (metres) => this.endAt(moment, angle, metres, place)) + AHEAD[i] * GRACE;
    }
    if (this.count % PAUSE === 0 || this.haste === 1) this.nearness = this.shareBesideWalls(now);
    this.lengths[0] = Math.min(this.lengths[0], now.length * this.nearness);
    return this.lengths;
  }

  /** Of a length: closer by, the end of a wall fills less of the picture. */
  private shareBesideWalls({ angle, length, off }: End): number {
    let best = Infinity;
    let answer = 1;
    for (const share of NEARER) {
      const metres = length * share;
      if (share < 1 && metres < CLOSEST) break;
      const cost = (length - metres) ** 2 + this.crowding({ angle, length: metres, off });
      if (cost < best - (share === this.nearness ? 0 : WORTH)) [best, answer] = [cost, share];
      if (cost < WORTH) break;
    }
    return answer;
  }

  private hurry(calm: number): number {
    return calm + (HASTE - calm) * this.haste;
  }

  private foresee(feet: Vector3, neck: Vector3, yaw: number): void {
    const turned = yaw - this.lastYaw;
    this.haste = Math.abs(turned) > WHIPS ? 1 : this.haste * CALMS;
    const turning = Math.max(-3, Math.min(3, turned));
    this.lastYaw = yaw;
    const [now] = this.moments;
    now.neck.copy(feet).add(neck);
    this.moments.forEach((moment, i) => {
      moment.yaw = yaw + turning * AHEAD[i] * 0.5;
      if (moment !== now) this.forecast.in(AHEAD[i], now.neck, moment.neck);
    });
  }

  /** Who stands behind somebody is seen beside that one, not before. Answers whether it has to. */
  private giveWay(other: Vector3 | undefined): boolean {
    const [{ neck, yaw }] = this.moments;
    const behind = other ? shortTurn(Math.atan2(other.x - neck.x, other.z - neck.z) / RADIANS - yaw) : 180;
    if (Math.abs(behind) >= APART) {
      this.giving.to(0);
      return false;
    }
    const aside = (shoulder: number): number => shoulder * APART + behind;
    /** Degrees between the two, as far as walls leave room. */
    const between = (shoulder: number): number => Math.min(APART, Math.abs(this.nearestEnd(this.moments[0], aside(shoulder), this.back).angle - behind));
    const [stays, goes] = [this.shoulder, -this.shoulder].map((shoulder) => between(shoulder) - Math.abs(aside(shoulder) - this.angle) * HURRY);
    if (goes > stays + (this.giving.value > 1 ? STAYS : 0)) this.shoulder *= -1;
    this.giving.to(this.shoulder * aside(this.shoulder));
    return true;
  }

  /** Over the shoulder that leaves more room, and less of the picture to walls. */
  private end(preset: CameraPreset): End {
    const [now] = this.moments;
    const present = this.endOver(this.shoulder, now, preset);
    const goesBack = this.shoulder === ARMED && this.count % RETURNS === 0;
    let lack = present.off + this.wallBeside(this.shoulder, preset);
    if (lack < BETTER && this.count % PAUSE) return present;
    lack += this.crowding(present);
    if (lack < BETTER && !goesBack) return present;
    const other = this.endOver(-this.shoulder, now, preset);
    const otherLack = other.off + this.crowding(other) + this.wallBeside(-this.shoulder, preset);
    if (otherLack > (goesBack ? FREE : lack - BETTER)) return present;
    this.shoulder *= -1;
    return other;
  }

  /** The same of a wall beside whom it follows: soon it will be beside the camera. */
  private wallBeside(shoulder: number, { far }: CameraPreset): number {
    const [{ neck, yaw }] = this.moments;
    const round = yaw * RADIANS;
    const { succeeded, point } = wallHit(neck, way.set(Math.cos(round), 0, -Math.sin(round)).multiplyScalar(shoulder), BROAD);
    return succeeded ? far * (BROAD - point.distanceTo(neck)) : 0;
  }

  /** Walls close to the camera fill much of the picture: what that is worth, as the `off` of an end. */
  private crowding({ angle, length }: End): number {
    const [now] = this.moments;
    this.endAt(now, angle, length, from);
    let sum = 0;
    const looks = now.yaw + angle - Math.max(-FRAMED, Math.min(FRAMED, angle));
    for (const side of ASIDE) {
      const round = (looks + side) * RADIANS;
      const { succeeded, point } = wallHit(from, way.set(-Math.sin(round), 0, -Math.cos(round)), AIRY, CollisionGroups.CameraWall1);
      if (succeeded) sum += 1 - point.distanceTo(from) / AIRY;
    }
    return sum * CROWDS;
  }

  private endOver(shoulder: number, moment: Moment, preset: CameraPreset): End {
    const { near, far } = preset;
    const full = Math.hypot(far, this.back);
    const aside = Math.max(Math.atan2(far, this.back) / RADIANS, this.giving.value);
    const end = this.nearestEnd(moment, shoulder * aside, full);
    const beside = Math.min(BESIDE, Math.atan2(near, end.length) / RADIANS) * (1 - end.length / full);
    return { ...end, angle: shoulder * Math.max(shoulder * end.angle, beside) };
  }

  /** From where a neck is seen, as near as possible to a place. */
  private nearestEnd(moment: Moment, angle: number, length: number, breadth = BREADTH): End {
    let best: End = { angle, length: 0, off: Infinity };
    for (let i = 0; i <= WAYS * 2; i++) {
      const turn = (i % 2 ? 1 : -1) * Math.ceil(i / 2) * STEP;
      const across = (length * Math.sin(turn * RADIANS)) ** 2;
      // However much room is there, it can't be nearer.
      if (across >= best.off) break;
      // Nor is it with less room than this.
      const least = length * Math.cos(turn * RADIANS) - Math.sqrt(best.off - across);
      const room = this.roomFor(moment, angle + turn, length, breadth, least);
      if (room <= least) continue;
      const free = Math.min(room, this.roomBeforeFrame(moment, angle + turn, room));
      const off = squareBetween(room, length, turn) + (free < room ? this.frameCost.value : 0);
      if (off < best.off) best = { angle: angle + turn, length: room, off };
      if (free === room || this.frameCost.value <= FRAME.rests / 2) continue;
      const offBefore = squareBetween(free, length, turn);
      if (offBefore < best.off) best = { angle: angle + turn, length: free, off: offBefore };
    }
    return breadth > EDGE && best.length < TIGHT ? this.nearestEnd(moment, angle, length, EDGE) : best;
  }

  /** Metres up to the wall beside a door, which thins out: one would see somebody through it. */
  private roomBeforeFrame(moment: Moment, angle: number, length: number): number {
    this.endAt(moment, angle, length, way).sub(moment.neck);
    const { succeeded, point } = wallHit(moment.neck, way, way.length(), CollisionGroups.CameraWall1);
    return succeeded ? Math.max(0, point.distanceTo(moment.neck) - TRIM) : length;
  }

  /** Metres that are free behind a neck, or behind both shoulders, seen from above, and a little to both sides: door frames stand out. Measures only one side where that leaves no more than `least`. */
  private roomFor(moment: Moment, angle: number, length: number, breadth: number, least = 0): number {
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

  private set(angle: number, length: number): void {
    this.turn.set(angle);
    this.length.set(length);
  }

  private stand(): void {
    this.endAt(this.moments[0], this.angle, this.length.value, this.place);
  }

  /** Sets `out` to where it ends with this angle and length. */
  private endAt({ neck, yaw }: Moment, angle: number, length: number, out: Vector3): Vector3 {
    const round = (yaw + angle) * RADIANS;
    return out.set(Math.sin(round) * length, this.heightAt(length), Math.cos(round) * length).add(neck);
  }

  /** Metres over the neck. */
  private heightAt(length: number): number {
    return this.lift + (this.rise - this.lift) * Math.min(1, length / this.back) + Math.max(0, length - this.back) * HIGHER;
  }

  /** Where something has come between all the same, it goes the shortest way to where it sees that one. */
  private keepSight(): void {
    const [now] = this.moments;
    way.copy(this.place).sub(now.neck);
    const length = way.length();
    if (freeWay(now.neck, way) === length) return;
    const end = this.nearestEnd(now, this.angle, this.length.value, EDGE);
    this.set(end.angle, end.length);
    this.stand();
  }
}
