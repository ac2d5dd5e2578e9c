import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import type { Match } from "../../world/Match.ts";
import type { PreyAround } from "./PreyAround.ts";

/** ms after a blow has come down in which it may still land. */
const LANDS = 350;
/** ms after which a blow is forgotten. */
const MOMENT = 1500;

/** Notices when the player's catcher has struck at prey and missed, or at a hide point where nobody sits. */
export class VainBlows {
  /** What it strikes with, and whether it saw whom it struck at. */
  private blow: BuffRecord | undefined;
  private isAtPrey = false;
  /** When its last blow came down, missed somebody, and met an empty hide point. */
  private swungAt = -Infinity;
  private missedAt = -Infinity;
  private woodAt = -Infinity;
  /** Hits of the player's catcher, of all kinds, before its last blow. */
  private hits = 0;

  constructor(private readonly match: Match, private readonly prey: PreyAround) {}

  /** Just now, somebody who is still on its feet. */
  get hasMissed(): boolean {
    return matchTimer.now - this.missedAt < MOMENT && this.isVain && this.prey.isChased;
  }

  /** Nobody has been hit since then: another skill may still have met somebody. */
  get isVain(): boolean {
    return this.match.roleEntity.gameInfo.hitCount === this.hits;
  }

  get hasStruckEmpty(): boolean {
    return matchTimer.now - this.woodAt < MOMENT;
  }

  get isStriking(): boolean {
    return this.blow !== undefined;
  }

  /** Called in each tick. Each blow counts once, when it can't land any more. */
  look(): void {
    const { now } = matchTimer;
    const { mind, skillSystem } = this.match.roleEntity;
    const skill = mind.database.getDataByName("SelSkill") ?? undefined;
    const strikes = skillSystem.skills.some(({ skillCfg }) => skillCfg === skill?.skillCfg);
    if (strikes && this.isAtEmptyHidePoint) this.woodAt = now;
    if (strikes && !skill?.isEffect) {
      if (this.blow !== skill) [this.isAtPrey, this.hits] = [this.prey.sees(), this.match.roleEntity.gameInfo.hitCount];
      this.blow = skill;
      this.swungAt = now;
    } else if (now - this.swungAt > LANDS) {
      if (this.isAtPrey && this.blow && !this.blow.hasMet) this.missedAt = now;
      this.blow = undefined;
    }
  }

  private get isAtEmptyHidePoint(): boolean {
    const hidePoint = this.prey.isGone ? hidePointAhead(this.match.roleEntity) : undefined;
    return hidePoint !== undefined && !occupantOf(this.match, hidePoint);
  }
}
