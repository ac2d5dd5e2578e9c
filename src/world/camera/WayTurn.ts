import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import type { SteadyStick } from "./SteadyStick.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

/** Metres a tick from which somebody runs, and degrees beside the way that still lead along it: more for who has followed it so far, since it turns off at doors; less for who flees, and may want to run on there. */
const RUNS = 0.03;
const ALONG = { begins: 40, stays: 100, flees: 50 } as const;
/** Degrees beside the view from which on a thumb means the light, and those between the two up to which it does: also who turns round to it. */
const ASIDE = 25;
const TOWARDS = 90;
/** Degrees from which it turns, and with which it is content. */
const ASTRAY = 14;
const FINE = 4;
/** ms for which a finger's choice stays. */
const RESPECT = 3000;
/** Ticks after which who pushes against a wall has lost the way. */
const HELD = 20;
/** Degrees a tick at most, and share of the rest. */
const FASTEST = 1.5;
const SHARE = 0.04;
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

/** Turns a player's view calmly to where light in the floor leads: once to each new light, if the stick rests, and while somebody runs along it. */
export class WayTurn {
  private readonly pace = new Glide(0, 0.1);
  /** Where it leads, a few metres ahead. */
  place: Vector3 | undefined;
  private fingerAt = -Infinity;
  private isNew = false;
  /** The player has done something since it last turned to a new light: who only stands there isn't turned again and again. */
  private isAwake = true;
  private knownAt = -Infinity;
  /** It is on its way to the light. */
  turns = false;
  private isAlong = false;
  private flees = false;
  /** For how many ticks the player has pushed and got nowhere, and whether that is why it turns. */
  private held = 0;
  private isLost = false;

  /** Called again and again; without a way nobody is led any more. */
  lead(way?: WayShown): void {
    const isOther = way?.grownAt !== this.knownAt;
    this.place = way?.next;
    this.flees = way?.flees ?? false;
    this.isNew = this.place !== undefined && (this.isNew || (this.isAwake && isOther));
    if (this.flees && isOther) this.pushAnew();
    this.knownAt = way?.grownAt ?? this.knownAt;
  }

  finger(): void {
    this.fingerAt = matchTimer.now;
    this.pace.set(0);
    this.isNew = false;
    this.isAwake = true;
  }

  /** The thumb has chosen another way: whoever runs along the light by that goes on being led, and nobody else. */
  pushAnew(): void {
    this.isAlong = this.isLost = false;
    this.held = 0;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks from `feet`. Answers by how many degrees it turns. */
  step(speed: Vector3, yaw: number, feet: Vector3, { way: wish, leadsAhead }: SteadyStick): number {
    const way = this.place?.clone().sub(feet);
    const off = way ? shortTurn(yawOf(way) - yaw) : 0;
    const runs = way !== undefined && Math.hypot(speed.x, speed.z) > RUNS;
    if (wish !== undefined) this.isAwake = true;
    else if (this.turns) this.isAwake = false;
    this.isAlong = runs && Math.abs(shortTurn(yawOf(speed) - yawOf(way))) < ALONG[!this.isAlong ? "begins" : this.flees ? "flees" : "stays"];
    const isMeant = way !== undefined && wish !== undefined && Math.abs(wish) > ASIDE && Math.abs(shortTurn(wish - off)) < TOWARDS;
    this.held = way && wish !== undefined && !runs ? this.held + 1 : 0;
    this.isLost ||= this.held > HELD;
    const isLed = this.flees
      ? leadsAhead && (this.isLost || (this.isAlong && (this.turns || endsSoon(feet, speed))))
      : this.isLost || this.isAlong || isMeant || (this.isNew && wish === undefined);
    const may = isLed && matchTimer.now - this.fingerAt > RESPECT;
    this.turns = may && Math.abs(off) > (this.turns ? FINE : ASTRAY);
    if (!this.turns) this.isNew = this.isLost = false;
    return this.pace.to(this.turns ? Math.sign(off) * Math.min(FASTEST, Math.abs(off) * SHARE) : 0);
  }
}
