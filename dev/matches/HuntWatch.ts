import { EventName } from "../../src/core/EventName.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";
import type { HuntReport } from "./MatchReport.ts";

/** Ticks between two samples. */
const SAMPLE_INTERVAL = 15;
/** Metres from which a hunter sees its prey. */
const SIGHT_DISTANCE = 20;
/** Metres from which a hunter hears its prey through walls. */
const HEARING_DISTANCE = 6;
/** Metres within which a hunter guards a fallen hider. */
const GUARD_DISTANCE = 8;
/** Metres within which a hunter waits beside an occupied hide point. */
const AMBUSH_DISTANCE = 6;
/** Seconds for which the prey of a chase may be out of sight. */
const CHASE_GAP = 10;

/** Measures how a player who hunts spends the time. */
export class HuntWatch {
  readonly report: HuntReport & { catches: number[]; vainChases: number[] } = {
    chases: 0,
    guards: 0,
    waits: 0,
    searches: 0,
    longestSearch: 0,
    lastSearch: 0,
    firstHit: undefined,
    firstFall: undefined,
    vainChases: [],
    catches: [],
  };
  /** Time of the hunter's first step, in ms. */
  private huntStart: number | undefined;
  private ticks = 0;
  private lastSample = 0;
  private searchStart: number | undefined;
  /** Start of the chase and last sight of its prey, in seconds; number of hits before it. */
  private chase: { start: number; lastSight: number; hits: number } | undefined;

  constructor(private readonly match: Match) {
    match.listen(EventName.RoleBecomePuppet, this, () => this.report.catches.push(this.age));
    match.listen(EventName.RoleFallDown, this, () => (this.report.firstFall ??= this.age));
  }

  /** Called before each tick. */
  look(): void {
    if (this.ticks++ % SAMPLE_INTERVAL) return;
    const { now } = matchTimer;
    const passed = (now - this.lastSample) / 1000;
    this.lastSample = now;
    if (!this.match.mapMgr.curMap.bossIsShow || this.match.roleEntity.isPause)
      return void (this.searchStart = undefined);
    this.huntStart ??= now;
    if (this.match.roleEntity.gameInfo.hitCount) this.report.firstHit ??= this.age;
    const activity = this.activity();
    this.report[activity] += passed;
    this.timeChase(activity === "chases", now / 1000);
    if (activity !== "searches") return void (this.searchStart = undefined);
    const time = (now - (this.searchStart ??= now)) / 1000;
    this.report.longestSearch = Math.max(this.report.longestSearch, time);
    if (this.match.hiderEntities.filter(({ stateSystem }) => !stateSystem.isOut).length === 1)
      this.report.lastSearch = Math.max(this.report.lastSearch, time);
  }

  /** Measures chases, each until the next hit or until the prey is lost. */
  private timeChase(chases: boolean, now: number): void {
    const { hitCount } = this.match.roleEntity.gameInfo;
    const { chase } = this;
    if (chase && (hitCount > chase.hits || now - chase.lastSight > CHASE_GAP)) {
      this.report.vainChases.push((hitCount > chase.hits ? now : chase.lastSight) - chase.start);
      this.chase = undefined;
    }
    if (!chases) return;
    this.chase ??= { start: now, lastSight: now, hits: hitCount };
    this.chase.lastSight = now;
  }

  /** Seconds since the hunter's first step. */
  private get age(): number {
    return (matchTimer.now - (this.huntStart ?? 0)) / 1000;
  }

  private activity(): "chases" | "guards" | "waits" | "searches" {
    const here = this.match.hiderEntities.filter(({ stateSystem }) => !stateSystem.isOut);
    const isOpen = ({ stateSystem: { isUp, isHide, isComingOut } }: GameEntity) => isUp && (!isHide || isComingOut);
    if (here.some((hider) => isOpen(hider) && this.notices(hider))) return "chases";
    if (here.some((hider) => !hider.stateSystem.isUp && this.metresTo(hider) < GUARD_DISTANCE)) return "guards";
    return here.some((hider) => hider.stateSystem.isHide && this.metresTo(hider) < AMBUSH_DISTANCE)
      ? "waits"
      : "searches";
  }

  private notices(hider: GameEntity): boolean {
    const metres = this.metresTo(hider);
    return metres < HEARING_DISTANCE || (metres < SIGHT_DISTANCE && hasFreeView(eyesOf(this.match.roleEntity), hider));
  }

  private metresTo({ transform }: GameEntity): number {
    return transform.position.distanceTo(this.match.roleEntity.transform.position);
  }
}
