import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { CameraArm } from "./CameraArm.ts";
import { isBlocked } from "./isBlocked.ts";
import type { LookAround } from "./LookAround.ts";
import { nearestOf } from "./nearestOf.ts";
import { type InSight, Quarry } from "./Quarry.ts";
import type { Subject } from "./Subject.ts";
import type { ViewTurn } from "./ViewTurn.ts";
import { yawOf } from "./yawOf.ts";

/** Metres from whom the camera follows within which it heeds a hunter, and after a blow. */
const CLOSE = 6;
const FLUNG = 7.7;
/** The same for whoever leads it on strings, or stands over it. */
const STRINGS = 4;
/** The same for who looks out of a place to hide. */
const PROWLS = 14;
/** The same for whoever has just struck it: clubs fly far. Metres above that one's feet that have to be in free view. */
const THROWS = 14;
const CHEST = 1.1;
/** Ticks from one look for somebody to the next, and looks after which who lies there no longer heeds somebody out of sight: else the view would drift to and fro. */
const PAUSE = 5;
const FORGETS = 24;
/** Degrees beside the middle of the picture up to which somebody is in it, more or less. */
const HELD = 46;
/** Looks in a row without that one after which the picture turns there, unless it was seen at the blow: who is thrown past it soon sees it again. */
const MISSES = 2;
/** ms beside who was felled up to which a finger still follows the chase; then it looks round. */
const CHASED = 700;
/** The same for which no finger has turned the view when it goes back to that one, who has begun to change; and after which it needn't any more. */
const RESTED = 1200;
const CHANGES = 5000;
/** Metres behind who reels below which the camera looks for another place. */
const CRAMPED = 1.5;

interface Surroundings extends InSight {
  readonly camera: Camera3D;
  prowlers(): readonly Vector3[];
}

/** Who is to be seen beside whom the camera follows: who hunts the player or has struck it, or whom its hunter heeds. */
export class Company {
  readonly quarry = new Quarry();
  near: readonly Vector3[] = [];
  /** The player reels where the camera has no room behind it. */
  isCramped = false;
  private count = 0;
  /** Looks in a row that found nobody. */
  private missed = 0;
  private strikesUntil = -Infinity;
  /** ms until which it hasn't stood beside somebody it had felled. */
  private tendedAt = -Infinity;
  /** ms until which it still has to show how whom it has felled changes. */
  private changesUntil = -Infinity;
  /** ms of the last blow. */
  private struckAt = -Infinity;
  /** Who gave it, and looks in a row in which that one was close and in free view, but not in the picture. */
  private striker: Node3D | undefined;
  private unseen = 0;

  constructor(
    private readonly sight: Surroundings,
    private readonly subject: Subject,
    private readonly turn: ViewTurn,
    private readonly arm: CameraArm,
  ) {}

  /** Somebody near hunts the player. */
  get isHunted(): boolean {
    return this.near.length > 0 && this.subject.hides;
  }

  /** Hunts somebody who is near, or reels from a blow; who flees sees where to, and who looks round beside a victim, or turns away from prey, that. */
  get fights(): boolean {
    const { subject, quarry } = this;
    const looksRound = (quarry.chases && this.turn.leaves) || (quarry.tends && this.turn.toldAt > this.tendedAt + CHASED);
    return this.near.length > 0 && (subject.hunts ? !looksRound : subject.reels && (this.unseen > MISSES || this.isCramped));
  }

  /** The player reels from a blow, and no finger has chosen where to look since. */
  get isStruck(): boolean {
    return this.subject.reels && this.turn.toldAt < this.struckAt;
  }

  /** A blow is felt; `fells`: the player won't run on. */
  feelBlow(striker: Node3D | undefined, fells: boolean): void {
    this.striker = striker;
    this.struckAt = matchTimer.now;
    this.unseen = fells ? Infinity : MISSES;
  }

  /** The player strikes for so many ms. */
  strike(time: number): void {
    this.strikesUntil = matchTimer.now + time;
    if (this.near.length) this.turn.strike();
  }

  /** Something happens to whom the player has felled. */
  showVictim(): void {
    this.changesUntil = matchTimer.now + CHANGES;
  }

  /** Called in each tick, as the two below. */
  feelRoom(): void {
    this.isCramped = this.subject.reels && (this.isCramped || this.arm.metres < CRAMPED);
  }

  look(): void {
    if (this.count++ % PAUSE) return;
    if (this.subject.hunts) this.lookForPrey();
    else this.lookForFoe();
  }

  /** The same out of a place to hide. */
  lookOut(eyes: LookAround): void {
    if (this.count++ % PAUSE === 0) this.near = nearestOf(this.sight.prowlers(), this.sight.camera.transform.position, PROWLS);
    if (this.near.length) eyes.watch(this.near[0]);
  }

  private lookForFoe(): void {
    const { feet, lies, reels } = this.subject;
    const near = nearestOf(this.sight.foes(), feet, lies ? FLUNG : CLOSE);
    if (reels) {
      const striker = (this.striker && this.placeOf(this.striker)) ?? near.find((place) => place.distanceTo(feet) < STRINGS);
      if (!striker) return;
      this.near = [striker];
      if (this.unseen <= MISSES) this.unseen = this.shows(striker) ? 0 : this.unseen + 1;
      return;
    }
    this.missed = near.length || !lies ? 0 : this.missed + 1;
    if (!this.missed || this.missed > FORGETS) this.near = near;
  }

  /** In the picture. */
  private shows(place: Vector3): boolean {
    const { position, rotationEuler } = this.sight.camera.transform;
    return Math.abs(shortTurn(yawOf(place.clone().sub(position)) - rotationEuler.y)) < HELD;
  }

  /** If that one is close and in free view. */
  private placeOf({ transform: { position } }: Node3D): Vector3 | undefined {
    const isNear = position.distanceTo(this.subject.feet) < THROWS;
    return isNear && !isBlocked(this.arm.neck, position.clone().setY(position.y + CHEST)) ? position : undefined;
  }

  private lookForPrey(): void {
    const { quarry, turn } = this;
    const { pushWay, isTold, lookWay, stick } = turn;
    const { speed } = this.arm.forecast;
    quarry.look(this.sight, { feet: this.subject.feet, speed, heading: pushWay ?? speed, isSteered: pushWay !== undefined, looks: isTold ? lookWay : undefined, pushedAt: stick.pushedAt, strikes: matchTimer.now < this.strikesUntil });
    this.near = quarry.shown;
    if (!quarry.tends) this.tendedAt = matchTimer.now;
    else if (matchTimer.now < this.changesUntil && matchTimer.now - turn.toldAt > RESTED) {
      // From now on a finger looks round again.
      this.tendedAt = matchTimer.now - CHASED;
      this.changesUntil = -Infinity;
    }
  }
}
