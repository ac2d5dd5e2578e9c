import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { dreadOf } from "../../src/systems/dreadOf.ts";
import type { Match } from "../../src/world/Match.ts";

/** ms after which calm grows dull, and between two hunts. */
const DULL = 20_000;
const APART = 8000;

/** Measures how a hider's fear comes and goes. */
export class TensionWatch {
  /** ms in calm that lasted too long; in all, since the catcher was born. */
  dull = 0;
  whole = 0;
  /** How often somebody frightened the player in its hide point. */
  frights = 0;
  /** For how long the player's heart had been heard when each hunt began, in ms. */
  readonly warnings: number[] = [];
  private calmSince = 0;
  private lastHunted = -Infinity;
  private isFrightened = false;

  constructor(private readonly match: Match) {}

  /** Called in each tick. */
  look(): void {
    const { roleEntity, monsterCampEntities, mapMgr } = this.match;
    const { now, delta } = matchTimer;
    const { isHide, isUp } = roleEntity.stateSystem;
    const isCalm = isUp && !dreadOf(this.match);
    if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return void (this.calmSince = now);
    this.whole += delta;
    const isHunted = monsterCampEntities.some(({ isPause, hatredSystem }) => !isPause && hatredSystem.target === roleEntity);
    if (isHunted && !isHide && now - this.lastHunted > APART) this.warnings.push(this.dreadSince ? now - this.dreadSince : 0);
    if (isHunted) this.lastHunted = now;
    if (isCalm) this.dreadSince = 0;
    else {
      this.dreadSince ||= now;
      if (now - this.calmSince > DULL) this.dull += now - this.calmSince;
      this.calmSince = now;
    }
    const isFrightened = isHide && monsterCampEntities.some(({ curAniName }) => curAniName === "scare");
    if (isFrightened && !this.isFrightened) this.frights++;
    this.isFrightened = isFrightened;
  }

  private dreadSince = 0;
}
