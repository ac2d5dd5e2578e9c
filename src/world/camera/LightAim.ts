import type { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { type Aim, type Runner, RUNS } from "./Aim.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

/** Degrees beside the way that still lead along it. */
const ALONG = 60;
/** Degrees beside it with which the view is content. */
const FINE = 5;
/** Ticks after which who pushes ahead against something has lost the way. */
const LOST = 60;
/** Metres ahead up to which a wall ends the way of who flees, and above the feet at which it is looked for: else that one may want to run straight on. */
const END = 4;
const EYES = 1.3;

const endsSoon = (feet: Vector3, { x, z }: Vector3): boolean => wallHit(feet.clone().setY(feet.y + EYES), feet.clone().set(x, 0, z).normalize(), END).succeeded;

/** What shows a way. */
export interface WayShown {
  /** A place on it, a few metres ahead. */
  next: Vector3 | undefined;
  /** When it was led another way. */
  grownAt: number;
  /** From a hunter: it turns only who runs straight on along it, where that way ends. */
  flees?: boolean;
}

/** Light in the floor, for who runs along it; for who stands, each new one once. */
export class LightAim implements Aim {
  readonly bends = 0;
  /** Where it leads, a few metres ahead. */
  place: Vector3 | undefined;
  private knownAt = -Infinity;
  /** Nobody who stands there has been turned to it. */
  private isNew = false;
  /** The player has done something since it last turned to a new light: who only stands there isn't turned again and again. */
  private isAwake = true;
  private flees = false;
  /** It leads who runs along it. */
  private isFollowed = false;
  /** For how many ticks the player has pushed ahead and got nowhere. */
  private held = 0;

  /** That is why it leads there. */
  private isLost = false;

  get reach(): number {
    return this.isLost ? 180 : ALONG;
  }

  /** Called again and again; without a way nobody is led any more. */
  lead(way?: WayShown): void {
    const isOther = way !== undefined && way.grownAt !== this.knownAt;
    this.place = way?.next;
    this.flees = way?.flees ?? false;
    this.isNew = this.place !== undefined && (this.isNew || (this.isAwake && isOther));
    this.knownAt = way?.grownAt ?? this.knownAt;
  }

  forget(): void {
    this.isNew = false;
    this.isAwake = true;
  }

  look(runner: Runner): number | undefined {
    const { feet, yaw, stick, fights } = runner;
    const heading = this.place && yawOf(this.place.clone().sub(feet));
    const off = heading === undefined ? 0 : Math.abs(shortTurn(heading - yaw));
    const rests = stick.way === undefined;
    const isShown = this.isNew && rests && off > FINE && !this.flees && !fights;
    this.isNew &&= isShown || (rests && fights);
    this.isAwake = !rests || (this.isAwake && !isShown);
    this.isFollowed = this.leadsOn(heading, off, runner);
    return isShown || this.isFollowed ? heading : undefined;
  }

  /** Whether it leads who pushes ahead. */
  private leadsOn(heading: number | undefined, off: number, { feet, speed, stick }: Runner): boolean {
    const pushes = heading !== undefined && stick.leadsAhead;
    const runs = Math.hypot(speed.x, speed.z) > RUNS;
    this.held = pushes && !runs ? this.held + 1 : 0;
    this.isLost = pushes && off > ALONG && (this.isLost || this.held > LOST);
    const isAlong = pushes && runs && Math.abs(shortTurn(yawOf(speed) - heading)) < ALONG;
    return this.isLost || (isAlong && (!this.flees || this.isFollowed || endsSoon(feet, speed)));
  }
}
