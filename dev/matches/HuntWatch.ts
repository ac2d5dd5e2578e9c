import { EventName } from "../../src/core/EventName.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";
import type { HuntReport } from "./MatchReport.ts";

/** Ticks between two looks. */
const EVERY = 15;
/** Metres from which prey is seen, and heard behind a wall; from which a hunter stays with who lies there, and waits for who hides. */
const SIGHT = 20;
const EARSHOT = 6;
const GUARD = 8;
const LURK = 6;
/** Seconds for which prey may be out of sight, and it is still the same chase. */
const BLINK = 10;

/** What the player's catcher spends its time with. */
export class HuntWatch {
  readonly report: HuntReport & { catches: number[]; vainChases: number[] } = { chases: 0, guards: 0, waits: 0, searches: 0, longestSearch: 0, lastSearch: 0, firstHit: undefined, firstFall: undefined, vainChases: [], catches: [] };
  /** When the hunter could walk. */
  private begun: number | undefined;
  private ticks = 0;
  private lastLook = 0;
  private searchedSince: number | undefined;
  /** When it met its prey, or struck last; when it saw some last; how often it had struck. */
  private chase: { since: number; seen: number; hits: number } | undefined;

  constructor(private readonly match: Match) {
    match.listen(EventName.RoleBecomePuppet, this, () => this.report.catches.push(this.age));
    match.listen(EventName.RoleFallDown, this, () => (this.report.firstFall ??= this.age));
  }

  /** Called before each tick. */
  look(): void {
    if (this.ticks++ % EVERY) return;
    const { now } = matchTimer;
    const passed = (now - this.lastLook) / 1000;
    this.lastLook = now;
    if (!this.match.mapMgr.curMap.bossIsShow || this.match.roleEntity.isPause) return void (this.searchedSince = undefined);
    this.begun ??= now;
    if (this.match.roleEntity.gameInfo.hitCount) this.report.firstHit ??= this.age;
    const deed = this.deed();
    this.report[deed] += passed;
    this.timeChase(deed === "chases", now / 1000);
    if (deed !== "searches") return void (this.searchedSince = undefined);
    const time = (now - (this.searchedSince ??= now)) / 1000;
    this.report.longestSearch = Math.max(this.report.longestSearch, time);
    if (this.match.hiderEntities.filter(({ stateSystem }) => !stateSystem.isOut).length === 1) this.report.lastSearch = Math.max(this.report.lastSearch, time);
  }

  /** How long it runs after prey until it strikes, or gives up. */
  private timeChase(chases: boolean, now: number): void {
    const { hitCount } = this.match.roleEntity.gameInfo;
    const { chase } = this;
    if (chase && (hitCount > chase.hits || now - chase.seen > BLINK)) {
      this.report.vainChases.push((hitCount > chase.hits ? now : chase.seen) - chase.since);
      this.chase = undefined;
    }
    if (!chases) return;
    this.chase ??= { since: now, seen: now, hits: hitCount };
    this.chase.seen = now;
  }

  private get age(): number {
    return (matchTimer.now - (this.begun ?? 0)) / 1000;
  }

  private deed(): "chases" | "guards" | "waits" | "searches" {
    const here = this.match.hiderEntities.filter(({ stateSystem }) => !stateSystem.isOut);
    const isOpen = ({ stateSystem: { isUp, isHide, isComingOut } }: GameEntity) => isUp && (!isHide || isComingOut);
    if (here.some((hider) => isOpen(hider) && this.notices(hider))) return "chases";
    if (here.some((hider) => !hider.stateSystem.isUp && this.metresTo(hider) < GUARD)) return "guards";
    return here.some((hider) => hider.stateSystem.isHide && this.metresTo(hider) < LURK) ? "waits" : "searches";
  }

  private notices(hider: GameEntity): boolean {
    const metres = this.metresTo(hider);
    return metres < EARSHOT || (metres < SIGHT && hasFreeView(eyesOf(this.match.roleEntity), hider));
  }

  private metresTo({ transform }: GameEntity): number {
    return transform.position.distanceTo(this.match.roleEntity.transform.position);
  }
}
