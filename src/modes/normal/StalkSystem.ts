import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which a player is left alone, and metres from which a catcher counts as company. */
const ALONE = 10_000;
const NEAR = 10;

/** Sends the catcher to a player whom it hasn't met for a while: by its rounds alone some would never see it. */
export class StalkSystem extends GlobalSystem {
  private metAt = -Infinity;

  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    const { roleEntity: player, bossMonsterEntities: [catcher], calm, mapMgr } = this.match;
    const { isUp, isHide, isOut } = player.stateSystem;
    if (calm.isOn || !mapMgr.curMap.bossIsShow || !catcher?.inScene || catcher.isPause || !isUp || isHide || isOut) return;
    const place = player.transform.position;
    if (hunterOf(player) || isInReach(catcher.transform.position, place, NEAR)) this.metAt = matchTimer.now;
    const { hatredSystem } = catcher;
    if (matchTimer.now - this.metAt < ALONE || hatredSystem.target || hatredSystem.lostTrack) return;
    hatredSystem.lostTrack = place;
  }
}
