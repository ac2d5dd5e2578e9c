import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { AnimationTable } from "../../src/framework/entity/AnimationTable.ts";
import { dreadOf } from "../../src/systems/dreadOf.ts";
import { hunterOf } from "../../src/systems/hunterOf.ts";
import type { Match } from "../../src/world/Match.ts";
import type { TensionReport } from "./MatchReport.ts";

/** ms after which calm grows dull, and at least between two hunts. */
const DULL = 20_000;
const APART = 8000;

/** Measures how a hider's fear comes and goes, from the catcher's birth until the player is out. */
export class TensionWatch {
  private whole = 0;
  private dull = 0;
  private scares = 0;
  private readonly warnings: number[] = [];
  private calmSince = 0;
  private heardSince: number | undefined;
  private lastHunted = -Infinity;
  private isScared = false;

  constructor(private readonly match: Match) {}

  get report(): TensionReport {
    return { dull: this.dull / Math.max(1, this.whole), scares: this.scares, warnings: this.warnings };
  }

  /** Called in each tick. */
  look(): void {
    const { roleEntity, mapMgr } = this.match;
    const { now, delta } = matchTimer;
    if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return void (this.calmSince = now);
    this.whole += delta;
    this.heardSince = dreadOf(this.match) ? (this.heardSince ?? now) : undefined;
    this.lookForHunts(now);
    this.lookForCalm(now);
    const isScared = this.match.monsterCampEntities.some(({ curAniName }) => curAniName === AnimationTable.monster.scare.name);
    if (isScared && !this.isScared) this.scares++;
    this.isScared = isScared;
  }

  private lookForHunts(now: number): void {
    const { roleEntity } = this.match;
    if (!hunterOf(roleEntity)) return;
    if (!roleEntity.stateSystem.isHide && now - this.lastHunted > APART) this.warnings.push((now - (this.heardSince ?? now)) / 1000);
    this.lastHunted = now;
  }

  private lookForCalm(now: number): void {
    if (this.heardSince === undefined && this.match.roleEntity.stateSystem.isUp) return;
    if (now - this.calmSince > DULL) this.dull += now - this.calmSince;
    this.calmSince = now;
  }
}
