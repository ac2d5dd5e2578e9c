import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { realWay } from "../../systems/memory/realWay.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import { isFirstAt } from "./isFirstAt.ts";

/** Metres from a place to hide at which he can climb in, and from which on he has run past. */
const THERE = 2;
const PAST = 3.5;
/** By which he has to be there before any hunter, see `isFirstAt`; and where the light leads already. */
const LEAD = 0.5;
const STAYS = -0.3;
/** Metres by which a hunter may be nearer to it then: who follows at one's heels doesn't run ahead. */
const SLACK = 3;
/** Metres by which another one must be nearer than where the light leads, and ms between two looks for that. */
const NEARER = 10;
const LOOK = 1000;

/**
 * Light for who is hunted. It leads to the nearest place to hide that he reaches before the hunters: even with one at his heels he is safe
 * as soon as he has climbed in. It stays the same until he is there, unless a hunter cuts him off, or another one has become much nearer.
 */
export class WayToRefuge {
  readonly vein: LeadingVein;
  /** Before which he has stood. */
  private reached: Vector3 | undefined;
  private lookedAt = -Infinity;

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match, veinColours.refuge);
  }

  /** Called again and again. */
  leadAwayFrom(hunters: readonly Vector3[]): void {
    const { vein, free } = this;
    vein.avoid(hunters);
    const here = this.match.roleEntity.transform.position;
    const isRight = (goal: Vector3) => !vein.isBlocked && !this.runsPast() && isFirstAt(goal, here, hunters, STAYS, SLACK);
    // Light that has just turned doesn't turn again at once.
    const isNew = matchTimer.now - vein.grownAt < LOOK;
    const stays = vein.goal !== undefined && free.includes(vein.goal) && (isNew || isRight(vein.goal));
    const goals = stays ? [vein.goal!] : free;
    if (stays && matchTimer.now - this.lookedAt < LOOK) return this.leadTo(goals);
    this.lookedAt = matchTimer.now;
    const safe = this.safe(free, hunters, stays ? vein.metres - NEARER : Infinity);
    // Who stands before one needs no light to another.
    if (safe.some((place) => this.metresTo(place) < THERE)) return this.goDark();
    // Rather far away than towards a hunter.
    const next = safe.length || stays ? safe : this.safe(free, hunters, Infinity, 0);
    this.leadTo(next.length ? next : goals);
  }

  private leadTo(places: readonly Vector3[]): void {
    const { vein } = this;
    vein.leadTo(places);
    vein.hide(vein.isBlocked);
  }

  private metresTo(place: Vector3): number {
    return place.distanceTo(this.match.roleEntity.transform.position);
  }

  private get free(): readonly Vector3[] {
    const { match } = this;
    return match.hidePointMStates.flatMap(({ entity }) => (occupantOf(match, entity) ? [] : [entity.checkPos]));
  }

  /** Those within so many metres that he reaches before any hunter; `lead`: see `isFirstAt`. */
  private safe(places: readonly Vector3[], hunters: readonly Vector3[], within: number, lead = LEAD): readonly Vector3[] {
    const here = this.match.roleEntity.transform.position;
    const isNear = (place: Vector3) => here.distanceTo(place) < within && realWay(here, place) < within;
    return places.filter((place) => isNear(place) && isFirstAt(place, here, hunters, lead));
  }

  /** He has been there, and didn't climb in. */
  private runsPast(): boolean {
    const { goal } = this.vein;
    const metres = goal ? this.metresTo(goal) : Infinity;
    if (metres < THERE) this.reached = goal;
    else if (goal !== this.reached) this.reached = undefined;
    return this.reached !== undefined && metres > PAST;
  }

  goDark(): void {
    if (this.vein.goal) this.vein.goDark();
  }
}
