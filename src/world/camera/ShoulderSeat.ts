import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { type ArmSpace, EDGE, type End, type Moment } from "./ArmSpace.ts";
import type { CameraPreset } from "./cameraPresets.ts";
import { Glide } from "./Glide.ts";
import { lengthToSeeAhead } from "./lengthToSeeAhead.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Ticks by which it looks ahead, by turns, and metres by which it may be too long for each of these moments. */
const AHEAD = [0, 10, 30];
const GRACE = [0, 0.17, 0.36];
/** Square metres by which the place over the other shoulder must be better until it changes. */
export const BETTER = 0.5;
/** The same with which it goes back from the armed one, and ticks from one look to the next whether it can: whom one plays should be found on the same side. */
const FREE = 0.1;
const RETURNS = 90;
/** Degrees from the view at which walls are looked for, metres from which on they aren't close, and what a close one costs; ticks from one look to the next. */
const ASIDE = [-42, -22, 22, 42];
const AIRY = 1.8;
const CROWDS = 4;
const PAUSE = 6;
/** Degrees beside somebody's back up to which the picture isn't turned to keep that one in it. */
const FRAMED = 18;
/** Metres to a wall beside somebody from which on it isn't close. */
const BROAD = 2;
/** Shares of its length to which it comes closer for that, metres to which it may, and what has to be won. */
const NEARER = [1, 0.8, 0.6, 0.48];
const CLOSEST = 1.4;
const WORTH = 0.3;
/** Degrees by which it stands beside somebody close who would hide whom it follows, and how quickly it gives way. */
const APART = 42;
const GIVES = 0.15;
/** Metres from the middle of the own body to whom one sees beside it. */
const OUTLINE = 0.45;
/** The same of who hunts it; least degrees to that one's side; metres behind the camera from which on nobody is given way. */
const FOE = 0.85;
const LEAST = 23;
const BEYOND = 0.8;
/** Degrees by which the other side must be better until it changes, and what each degree of the way there costs. */
const STAYS = 15;
const HURRY = 0.15;
/** The shoulder over which weapons are raised. */
const ARMED = 1;
/** Most degrees beside a back that is close. */
const BESIDE = 32;

const way = new Vector3();
const from = new Vector3();
const place = new Vector3();

/** Finds where a camera stands over somebody's shoulder: the one that leaves more room, and so near that no corner fills the picture. */
export class ShoulderSeat {
  /** 1 over the right one, -1 over the left one. */
  private shoulder: number = -ARMED;
  /** Degrees to the side by which it gives way to somebody. */
  private readonly giving = new Glide(0, GIVES);
  private readonly lengths = AHEAD.map(() => Infinity);
  private count = 0;
  private nearness = 1;

  /** `now` changes in each tick. */
  constructor(
    private readonly space: ArmSpace,
    private readonly now: Moment,
    private readonly foresee: (ticks: number) => Moment,
  ) {}

  /** Called in each tick. `angle`: where the arm is; `other`: where somebody stands who is to be seen, too; `isHasty`: it is there at once. */
  choose(preset: CameraPreset, angle: number, isHasty: boolean, other?: Vector3): End {
    const now = this.giveWay(other, angle) ? this.endOver(this.shoulder, this.now, preset) : this.end(preset);
    const length = Math.min(...this.lengthsNow(now, preset, isHasty));
    // Whoever draws back from who flees doesn't do so through a door.
    return { angle: now.angle, length: other ? this.space.lengthInRoom(this.now, now.angle, length, preset.radius) : length, off: now.off };
  }

  /** For each moment how long it may be. Those ahead take turns. */
  private lengthsNow(now: End, preset: CameraPreset, isHasty: boolean): readonly number[] {
    const next = 1 + (this.count++ % (AHEAD.length - 1));
    for (const i of [0, next]) {
      const moment = i ? this.foresee(AHEAD[i]) : this.now;
      const { angle, length } = i ? this.endOver(this.shoulder, moment, preset) : now;
      this.lengths[i] = lengthToSeeAhead(moment.neck, moment.yaw, length, (metres) => this.space.endAt(moment, angle, metres, place)) + GRACE[i];
    }
    if (this.count % PAUSE === 0 || isHasty) this.nearness = this.shareBesideWalls(now);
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

  /** Who stands in one line with somebody is seen beside that one, neither before nor behind. Answers whether it has to give way. */
  private giveWay(other: Vector3 | undefined, angle: number): boolean {
    const { neck, yaw } = this.now;
    const behind = other ? shortTurn(Math.atan2(other.x - neck.x, other.z - neck.z) / RADIANS - yaw) : 0;
    const isBehind = Math.abs(behind) < 90;
    /** Degrees behind whom it follows at which the two are in one line, and beside which they aren't any more. */
    const line = isBehind ? behind : shortTurn(behind + 180);
    const metres = other ? Math.hypot(other.x - neck.x, other.z - neck.z) : Infinity;
    const apart = isBehind ? this.degreesBefore(metres) : this.degreesPast(metres);
    if (Math.abs(line) >= apart) {
      this.giving.to(0);
      return false;
    }
    const aside = (shoulder: number): number => shoulder * apart + line;
    /** Degrees between the two, as far as walls leave room. */
    const between = (shoulder: number): number => Math.min(apart, Math.abs(this.space.nearestEnd(this.now, aside(shoulder), this.space.back).angle - line));
    // Else that one would cross the picture, and hide whom it follows.
    const side = Math.sign(angle - line) || this.shoulder;
    const [stays, goes] = [side, -side].map((shoulder) => between(shoulder) - Math.abs(aside(shoulder) - angle) * HURRY);
    this.shoulder = goes > stays + STAYS ? -side : side;
    this.giving.to(this.shoulder * aside(this.shoulder));
    return true;
  }

  /** Degrees beside a back at which who runs so many metres behind it doesn't hide it. Who is behind the camera, too, needn't be given way. */
  private degreesBefore(metres: number): number {
    const back = this.space.room(this.now, this.shoulder * LEAST, this.space.back, EDGE);
    const free = back - metres;
    if (free < 0) return LEAST * Math.max(0, 1 + free / BEYOND);
    for (let apart = LEAST; apart < APART; apart += 3) {
      const seen = Math.atan2(back * Math.sin(apart * RADIANS), back * Math.cos(apart * RADIANS) - metres) / RADIANS;
      if (seen - apart > (FOE / Math.max(FOE, free) + OUTLINE / back) / RADIANS) return apart;
    }
    return APART;
  }

  /** Degrees beside a back at which it sees who stands so many metres before that one. */
  private degreesPast(metres: number): number {
    return Math.min(APART, Math.asin(Math.min(1, OUTLINE * (1 / this.space.back + 1 / metres))) / RADIANS);
  }

  /** Over the shoulder that leaves more room, and less of the picture to walls. */
  private end(preset: CameraPreset): End {
    const { now } = this;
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
    const { neck, yaw } = this.now;
    const round = yaw * RADIANS;
    const { succeeded, point } = wallHit(neck, way.set(Math.cos(round), 0, -Math.sin(round)).multiplyScalar(shoulder), BROAD);
    return succeeded ? far * (BROAD - point.distanceTo(neck)) : 0;
  }

  /** Walls close to the camera fill much of the picture: what that is worth, as the `off` of an end. */
  private crowding({ angle, length }: End): number {
    const { now } = this;
    this.space.endAt(now, angle, length, from);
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
    const full = Math.hypot(far, this.space.back);
    const aside = Math.max(Math.atan2(far, this.space.back) / RADIANS, this.giving.value);
    const end = this.space.nearestEnd(moment, shoulder * aside, full);
    const beside = Math.min(BESIDE, Math.atan2(near, end.length) / RADIANS) * (1 - end.length / full);
    return { angle: shoulder * Math.max(shoulder * end.angle, beside), length: end.length, off: end.off };
  }
}
