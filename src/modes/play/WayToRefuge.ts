import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { WayShown } from "../../world/camera/WayTurn.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";

/** Metres from the player to a place to hide that is worth running to, and from which he is nearly there and runs on. */
const AWAY = 28;
const THERE = 4;
/** Metres by which a hunter has to be farther from there than the player. */
const LEAD = 0.5;

/** Light for who is hunted. It leads away from the hunters, to a far place to hide, and stays the same as long as that is right. */
export class WayToRefuge {
  private readonly vein: LeadingVein;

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
    const { vein } = this;
    vein.avoided = hunters;
    const places = this.match.hidePointMStates.map(({ entity }) => entity.checkPos).filter((place) => this.isRefuge(place));
    if (places.length) vein.leadTo(places);
    else vein.goDark();
  }

  goDark(): void {
    if (this.vein.goal) this.vein.goDark();
  }

  private isRefuge(place: Vector3): boolean {
    const metres = roughWay(this.match.roleEntity.transform.position, place);
    if (metres < (place === this.vein.goal ? THERE : AWAY)) return false;
    return this.vein.avoided.every((hunter) => roughWay(hunter, place) > metres + (place === this.vein.goal ? 0 : LEAD));
  }
}
