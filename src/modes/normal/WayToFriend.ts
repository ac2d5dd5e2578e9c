import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { PlacesOf } from "../../world/veins/PlacesOf.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import { helperOf } from "./helperOf.ts";

/** ms between two looks round. */
const LOOK = 200;

/**
 * Golden light in the floor leads the player to a friend who lies there while nobody helps, and who lies there itself to who can
 * help. Who is hunted has other worries.
 */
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
    if (!isUp) return this.leadTo(this.helpers);
    const friends = hiderEntities.filter(({ isMainRole, stateSystem }) => !isMainRole && stateSystem.isDown && !stateSystem.isBeTreat);
    this.leadTo(isHide || isControlMachine || hunterOf(roleEntity) ? [] : friends);
  }

  /** In a circle there is something else to do, and once the gate is open it is where one crawls. */
  private get helpers(): GameEntity[] {
    const { roleEntity, mapMgr } = this.match;
    const { isDown, isAbsorb, isBeTreat } = roleEntity.stateSystem;
    const helper = isDown && !isAbsorb && !isBeTreat && !mapMgr.curMap.doorOpen ? helperOf(roleEntity) : undefined;
    return helper ? [helper.friend] : [];
  }

  private leadTo(friends: readonly GameEntity[]): void {
    if (friends.length) this.vein.leadTo(friends.map((friend) => this.places.of(friend)));
    else this.vein.goDark();
  }
}
