import { matchTimer } from "../../engine/time/matchTimer.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { PlacesOf } from "../../world/veins/PlacesOf.ts";
import { veinColours } from "../../world/veins/veinColours.ts";

/** ms between two looks round. */
const LOOK = 200;

/** While a friend lies there and nobody helps, golden light in the floor leads the player to it. Who is hunted has other worries. */
export class WayToFriend {
  readonly vein: LeadingVein;
  private readonly places = new PlacesOf();

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match, veinColours.friend);
    matchTimer.loop(LOOK, this, this.look);
  }

  /** Whether it can be seen. */
  get isLit(): boolean {
    return this.vein.goal !== undefined;
  }

  private look(): void {
    const { hiderEntities, roleEntity } = this.match;
    const { isUp, isHide, isControlMachine } = roleEntity.stateSystem;
    const friends = hiderEntities.filter(({ isMainRole, stateSystem }) => !isMainRole && stateSystem.isDown && !stateSystem.isBeTreat);
    if (!friends.length || !isUp || isHide || isControlMachine || hunterOf(roleEntity)) return this.vein.goDark();
    this.vein.leadTo(friends.map((friend) => this.places.of(friend)));
  }
}
