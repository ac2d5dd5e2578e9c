import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";

/** ms between two looks round. */
const LOOK = 200;
/** Metres that somebody crawls before the light follows. */
const CRAWL = 2;
const GOLD = "#ffa63d";

/** While a friend lies there and nobody helps, golden light in the floor leads the player to it. Who is hunted has other worries. */
export class WayToFriend {
  private readonly vein: LeadingVein;
  /** Where each friend lay when the light was last led there. */
  private readonly places = new Map<GameEntity, Vector3>();

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match, GOLD);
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
    this.vein.leadTo(friends.map((friend) => this.placeOf(friend)));
  }

  private placeOf(friend: GameEntity): Vector3 {
    const { position } = friend.transform;
    const known = this.places.get(friend);
    if (known && known.distanceTo(position) < CRAWL) return known;
    this.places.set(friend, position);
    return position;
  }
}
