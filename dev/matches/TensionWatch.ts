import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { AnimationTable } from "../../src/framework/entity/AnimationTable.ts";
import type { Match } from "../../src/world/Match.ts";
import type { SilentHud } from "../silentHud.ts";
import type { TensionReport } from "./MatchReport.ts";

/** ms after which calm grows dull, and at least between two hunts. */
const DULL = 20_000;
const APART = 8000;
/** ms for which the heart must have told of a hunter, or being noticed comes out of the blue. */
const SUDDEN = 2000;

/** Measures how a hider's fear comes and goes, from the catcher's birth until the player is out. */
export class TensionWatch {
  private whole = 0;
  private dull = 0;
  private scares = 0;
  private surprises = 0;
  private escapes = 0;
  private readonly warnings: number[] = [];
  private calmSince = 0;
  private heardSince: number | undefined;
  private lastRaced = -Infinity;
  /** Since when the heart races for a hunt whose music hasn't begun. */
  private racesSince: number | undefined;
  private isScared = false;

  constructor(
    private readonly match: Match,
    private readonly hud: SilentHud,
  ) {}

  get report(): TensionReport {
    const { whole, dull, scares, surprises, escapes, warnings } = this;
    return { dull: dull / Math.max(1, whole), scares, surprises, escapes, warnings };
  }

  /** Called in each tick. */
  look(): void {
    const { roleEntity, mapMgr } = this.match;
    const { now, delta } = matchTimer;
    if (!mapMgr.curMap.bossIsShow || roleEntity.stateSystem.isOut) return void (this.calmSince = now);
    const [heart, isRacing, music] = (this.hud.told.get("hearDread") ?? [0, false, 0]) as Parameters<SilentHud["hearDread"]>;
    this.whole += delta;
    this.lookForHunts(now, isRacing, music === 1);
    this.heardSince = heart ? (this.heardSince ?? now) : undefined;
    this.lookForCalm(now);
    const isScared = this.match.monsterCampEntities.some(({ curAniName }) => curAniName === AnimationTable.monster.scare.name);
    if (isScared && !this.isScared) this.scares++;
    this.isScared = isScared;
  }

  private lookForHunts(now: number, isRacing: boolean, isChase: boolean): void {
    const isNew = isRacing && now - this.lastRaced > APART && !this.match.roleEntity.stateSystem.isHide;
    if (isRacing) this.lastRaced = now;
    if (isNew) {
      this.racesSince = now;
      if (this.heardSince === undefined || now - this.heardSince < SUDDEN) this.surprises++;
    }
    if (this.racesSince === undefined) return;
    if (isChase) this.warnings.push((now - this.racesSince) / 1000);
    else if (now - this.lastRaced > APART) this.escapes++;
    else return;
    this.racesSince = undefined;
  }

  private lookForCalm(now: number): void {
    if (this.heardSince === undefined && this.match.roleEntity.stateSystem.isUp) return;
    if (now - this.calmSince > DULL) this.dull += now - this.calmSince;
    this.calmSince = now;
  }
}
