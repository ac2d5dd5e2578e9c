import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which the chase is still heard when nobody hunts any more. */
const LINGER = 1000;
/** How loud its music is while the gate stands open, though nobody hunts. */
const LAST_ACT = 0.6;

/** Lets the player hear how near the hunters are, and when one is after him. */
export class DreadSystem extends GlobalSystem {
  private lastHunted = -Infinity;

  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    this.match.gameViewMgr.hearDread(dreadOf(this.match), this.music);
  }

  private get music(): number {
    const { roleEntity, mapMgr } = this.match;
    const { isUp, isHide, isOut } = roleEntity.stateSystem;
    // In a hide point it breaks off, and only the heart is left.
    if (!isUp || isHide) this.lastHunted = -Infinity;
    else if (hunterOf(roleEntity)) this.lastHunted = matchTimer.now;
    if (matchTimer.now - this.lastHunted < LINGER) return 1;
    return mapMgr.curMap.doorOpen && !isOut ? LAST_ACT : 0;
  }
}
