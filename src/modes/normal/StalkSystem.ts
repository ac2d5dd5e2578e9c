import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which who has shaken off a catcher, comes out of a hide point or was helped up is left alone, and metres from which a catcher counts as company. */
const ALONE = 5000;
const NEAR = 10;
/** ms for which nobody is sent to who has just begun to fill a crystal, if a blow has struck the player not longer ago than that: some of it must be worth the way. */
const WORKS = 12_000;
const SHAKEN = 45_000;

/** Sends the catcher to a player whom it hasn't met for a while: by its rounds alone some would never see it, and others would see nothing else. */
export class StalkSystem extends GlobalSystem {
  private metAt = -Infinity;
  private idleAt = -Infinity;

  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    const { roleEntity: player, bossMonsterEntities: [catcher], calm, mapMgr } = this.match;
    const { isUp, isHide, isOut, isControlMachine, struckAt } = player.stateSystem;
    if (calm.isOn || !mapMgr.curMap.bossIsShow || !catcher?.inScene || catcher.isPause || isOut) return;
    const { now } = matchTimer;
    const place = player.transform.position;
    if (!isUp || isHide || hunterOf(player) || isInReach(catcher.transform.position, place, NEAR)) this.metAt = now;
    if (!isControlMachine) this.idleAt = now;
    const isAtWork = isControlMachine && now - this.idleAt < WORKS && now - struckAt < SHAKEN;
    const hasPeace = now - this.metAt < ALONE || isAtWork;
    const { hatredSystem } = catcher;
    if (!hasPeace && !hatredSystem.target && !hatredSystem.lostTrack) hatredSystem.lostTrack = place;
  }
}
