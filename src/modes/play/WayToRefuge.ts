import type { Vector3 } from "../../engine/space/Vector3.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { WayShown } from "../../world/camera/WayTurn.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";

/** Metres from the player to a place to hide that is worth running to. */
const AWAY = 28;
/** Metres from there at which he can climb in, and from which on he has run past. */
const THERE = 2;
const PAST = 3.5;
/** Metres by which a hunter has to be farther from there than the player. */
const LEAD = 0.5;

/**
 * Light for who is hunted. It leads away from the hunters, to a far place to hide, and stays the same until he is there: even with a
 * hunter at his heels he is safe as soon as he has climbed in.
 */
export class WayToRefuge {
  readonly vein: LeadingVein;
  /** Before which he has stood. */
  private reached: Vector3 | undefined;

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match, veinColours.wayOut);
  }

  /** For the view of who runs along it. */
  get shown(): WayShown {
    const { next, grownAt } = this.vein;
    return { next, grownAt, flees: true };
  }

  /** Called again and again. */
  leadAwayFrom(hunters: readonly Vector3[]): void {
    const { vein, match: { hidePointMStates, roleEntity } } = this;
    const here = roleEntity.transform.position;
    vein.avoided = hunters;
    const isPast = this.runsPast();
    const free = hidePointMStates.filter(({ entity }) => !occupantOf(this.match, entity));
    const places = free.map(({ entity }) => entity.checkPos);
    const far = places.filter((place) => (place === vein.goal ? !isPast : roughWay(here, place) > AWAY));
    // Where it leads stays right for who runs there: he would only lose a way that changes.
    const isFirst = (place: Vector3) => hunters.every((hunter) => roughWay(hunter, place) > roughWay(here, place) + LEAD);
    const safe = far.filter((place) => place === vein.goal || isFirst(place));
    vein.leadTo(safe.length ? safe : far);
    vein.hide(vein.isBlocked);
  }

  /** He has been there, and didn't climb in. */
  private runsPast(): boolean {
    const { goal } = this.vein;
    const metres = goal?.distanceTo(this.match.roleEntity.transform.position) ?? Infinity;
    if (metres < THERE) this.reached = goal;
    else if (goal !== this.reached) this.reached = undefined;
    return this.reached !== undefined && metres > PAST;
  }

  goDark(): void {
    if (this.vein.goal) this.vein.goDark();
  }
}
