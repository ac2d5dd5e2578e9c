import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { WayShown } from "../../world/camera/WayTurn.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";

/** Metres from the player to a place to hide that is worth running to. */
const AWAY = 28;
/** Metres from there at which he is nearly there and runs on: earlier, when a hunter is as near as that and would have him in a corner. */
const THERE = 4;
const CORNERED = 12;
const CLOSE = 20;
/** Metres by which a hunter has to be farther from there than the player. */
const LEAD = 0.5;

/** Light for who is hunted. It leads away from the hunters, to a far place to hide, and stays the same as long as that is right. */
export class WayToRefuge {
  readonly vein: LeadingVein;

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
    const isThere = vein.metres < (hunters.some((hunter) => roughWay(hunter, here) < CLOSE) ? CORNERED : THERE);
    const places = hidePointMStates.map(({ entity }) => entity.checkPos);
    const far = places.filter((place) => (place === vein.goal ? !isThere : roughWay(here, place) > AWAY));
    // Where it leads stays right for who runs there: he would only lose a way that changes.
    const isFirst = (place: Vector3) => hunters.every((hunter) => roughWay(hunter, place) > roughWay(here, place) + LEAD);
    const safe = far.filter((place) => place === vein.goal || isFirst(place));
    const refuges = safe.length ? safe : far;
    if (!isThere || !vein.leadOn(refuges)) vein.leadTo(refuges);
    vein.hide(vein.isBlocked);
  }

  goDark(): void {
    if (this.vein.goal) this.vein.goDark();
  }
}
