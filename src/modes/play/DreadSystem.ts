import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";

/** Time between the racing heart and the music, in ms. */
const MUSIC_DELAY = 2200;
/** Distance of a hunter at which the music starts at once, in metres. */
const NEAR_DISTANCE = 1.5;
/** Time without a hunter after which the next hunt begins with the heart again, in ms. */
const CALM_TIME = 8000;
/** Time for which heart and music continue after a hunt, in ms. */
const AFTERMATH_TIME = 1000;
/** Volume of the music while the gate is open and nobody hunts the player. */
const GATE_MUSIC_VOLUME = 0.6;

/** Lets the player hear how near the hunters are, and when a hunt begins. */
export class DreadSystem extends GlobalSystem {
  /** ms of the match's clock at the start of the hunt. */
  private noticed = 0;
  /** ms of the match's clock when the player was last hunted. */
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
    return matchTimer.now - this.lastHunted < AFTERMATH_TIME;
  }

  private followHunt(): void {
    const { roleEntity } = this.match;
    const hunter = hunterOf(roleEntity);
    if (!hunter) return;
    const { now } = matchTimer;
    if (now - this.lastHunted > CALM_TIME) {
      this.noticed = now;
      this.isChase = false;
    }
    this.lastHunted = now;
    const isAtHand = hunter.transform.position.distanceTo(roleEntity.transform.position) < NEAR_DISTANCE;
    this.isChase ||= isAtHand || now - this.noticed >= MUSIC_DELAY;
  }

  private get music(): number {
    const { isUp, isHide, isOut } = this.match.roleEntity.stateSystem;
    if (isUp && !isHide && this.isChase && this.isHunted) return 1;
    return this.match.mapMgr.curMap.doorOpen && !isOut ? GATE_MUSIC_VOLUME : 0;
  }
}
