import { matchTimer } from "../../engine/time/matchTimer.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which a player is left alone: who was struck not long ago, and who does too well. Metres from which a catcher counts as company. */
const ALONE = { shaken: 14_000, bold: 4000 };
const SHAKEN = 45_000;
const NEAR = 10;
/** ms for which nobody is sent to a shaken player who has just begun to fill a crystal: some of it must be worth the way. */
const WORKS = 12_000;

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
    if (calm.isOn || !mapMgr.curMap.bossIsShow || !catcher?.inScene || catcher.isPause || !isUp || isHide || isOut) return;
    const { now } = matchTimer;
    const place = player.transform.position;
    if (hunterOf(player) || isInReach(catcher.transform.position, place, NEAR)) this.metAt = now;
    if (!isControlMachine) this.idleAt = now;
    const isShaken = now - struckAt < SHAKEN;
    const hasPeace = now - this.metAt < ALONE[isShaken ? "shaken" : "bold"] || (isShaken && now - this.idleAt < WORKS && isControlMachine);
    const { hatredSystem } = catcher;
    if (!hasPeace && !hatredSystem.target && !hatredSystem.lostTrack) hatredSystem.lostTrack = place;
  }
}
