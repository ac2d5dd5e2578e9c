import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** ms for which only the racing heart tells that somebody is after the player. Then the music breaks loose. */
const FOREBODING = 2200;
/** Metres from which it doesn't wait for that. */
const AT_HAND = 1.5;
/** ms without a hunter after which the next one comes as a surprise again. */
const CALM = 8000;
/** ms for which heart and chase don't calm down when nobody hunts any more. */
const LINGER = 1000;
/** How loud its music is while the gate stands open, though nobody hunts. */
const LAST_ACT = 0.6;

/** Lets the player feel how near the hunters are, that one has noticed him, and then that it is after him. */
export class DreadSystem extends GlobalSystem {
  /** ms of the match's clock since when, and when last, somebody was after the player. */
  private noticed = 0;
  private lastHunted = -Infinity;
  private isChase = false;

  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    this.followHunt();
    this.match.gameViewMgr.hearDread(dreadOf(this.match), this.isHunted, this.music);
  }

  private get isHunted(): boolean {
    return matchTimer.now - this.lastHunted < LINGER;
  }

  private followHunt(): void {
    const { roleEntity } = this.match;
    const hunter = hunterOf(roleEntity);
    if (!hunter) return;
    const { now } = matchTimer;
    if (now - this.lastHunted > CALM) {
      this.noticed = now;
      this.isChase = false;
    }
    this.lastHunted = now;
    const isAtHand = hunter.transform.position.distanceTo(roleEntity.transform.position) < AT_HAND;
    this.isChase ||= isAtHand || now - this.noticed >= FOREBODING;
  }

  private get music(): number {
    const { isUp, isHide, isOut } = this.match.roleEntity.stateSystem;
    // In a hide point it breaks off, and only the heart is left.
    if (isUp && !isHide && this.isChase && this.isHunted) return 1;
    return this.match.mapMgr.curMap.doorOpen && !isOut ? LAST_ACT : 0;
  }
}
