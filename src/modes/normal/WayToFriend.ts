import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isGuarded } from "../../systems/memory/isGuarded.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { PlacesOf } from "../../world/veins/PlacesOf.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import type { LastHunt } from "../play/LastHunt.ts";
import { hopeOf } from "./hopeOf.ts";

/** ms between two looks round. */
const LOOK = 200;
/** ms for which no hunter has been beside who lies there: nobody is led into its arms. */
const LEFT_ALONE = 1500;
/** Metres that one runs in a second. */
const RUN = 4.2;

/**
 * Golden light in the floor leads the player to a friend who lies there while nobody helps, and who lies there itself to who can
 * help. Who is hunted has other worries.
 */
export class WayToFriend {
  readonly vein: LeadingVein;
  private readonly places = new PlacesOf();
  /** When a hunter was last seen beside each. */
  private readonly guardedAt = new Map<GameEntity, number>();

  constructor(private readonly match: Match, private readonly hunt: LastHunt) {
    this.vein = new LeadingVein(match, veinColours.friend);
    matchTimer.loop(LOOK, this, this.look);
  }

  /** Whether it can be seen. */
  get isLit(): boolean {
    return this.vein.goal !== undefined;
  }

  /** Who lie there while nobody helps, and can still be helped. Light to anything else would say that they are lost; but once the grail is full there is one way alone. */
  get waiting(): GameEntity[] {
    if (this.match.mapMgr.curMap.endAniSp.active) return [];
    const isWaiting = ({ isMainRole, stateSystem }: GameEntity) => !isMainRole && stateSystem.isDown && !stateSystem.isBeTreat;
    const isAlone = (hider: GameEntity) => matchTimer.now - (this.guardedAt.get(hider) ?? -Infinity) > LEFT_ALONE;
    return this.match.hiderEntities.filter((hider) => isWaiting(hider) && isAlone(hider) && this.isInTime(hider));
  }

  /** Before it is a puppet. */
  private isInTime({ stateSystem, transform }: GameEntity): boolean {
    const seconds = roughWay(this.match.roleEntity.transform.position, transform.position) / RUN;
    return !stateSystem.isAbsorb || stateSystem.getPuppetTimeLeft() > seconds * 1000;
  }

  private look(): void {
    const { roleEntity, hiderEntities } = this.match;
    for (const hider of hiderEntities) if (hider.stateSystem.isDown && isGuarded(hider)) this.guardedAt.set(hider, matchTimer.now);
    const { isUp, isHide, isControlMachine } = roleEntity.stateSystem;
    if (!isUp) return this.leadTo(this.helpers);
    this.leadTo(isHide || isControlMachine || this.hunt.isOn ? [] : this.waiting);
  }

  /** Where one can crawl. In a circle there is something else to do, and once the gate is open one crawls there. */
  private get helpers(): GameEntity[] {
    const { roleEntity, mapMgr } = this.match;
    const { isDown, isAbsorb, isBeTreat } = roleEntity.stateSystem;
    const helper = isDown && !isAbsorb && !isBeTreat && !mapMgr.curMap.doorOpen ? hopeOf(roleEntity) : undefined;
    return helper?.isInReach ? [helper.friend] : [];
  }

  private leadTo(friends: readonly GameEntity[]): void {
    if (friends.length) this.vein.leadTo(friends.map((friend) => this.places.of(friend)));
    else this.vein.goDark();
  }
}
