import { gatePass } from "../account/gatePass.ts";
import { ServerApi } from "../account/ServerApi.ts";
import { ServerSession } from "../account/ServerSession.ts";
import { UserData } from "../account/UserData.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { timer } from "../engine/time/timer.ts";
import { PatternKind } from "../framework/match/PatternKind.ts";
import type { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";
import { isPlaceOpen, openPlace } from "./openPlace.ts";

const MATCH_MAP = 105;

/** ms between two looks at the server's clock, and the age of its last answer at which it is asked again. */
const CLOCK_CHECK = 30_000;
const CLOCK_AGE = 240_000;

/** Places that the tables name, but for those where a match begins. */
const places: Readonly<Record<string, ScreenEntry>> = {
  roleShopView: ScreenTable.roleShopView,
  RoleShopView: ScreenTable.roleShopView,
  TaskMgrView: ScreenTable.TaskMgrView,
  DrawMainView: ScreenTable.DrawMainView,
  PanaceaView: ScreenTable.PanaceaView,
  SignView: ScreenTable.SignView,
  BackPackView: ScreenTable.BackPackView,
};

/** What is played next, and on which map. */
export class GameMgr {
  static readonly instance = new GameMgr();
  /** The guided first match's map. */
  static readonly guideMap = 100;

  mapId = MATCH_MAP;
  /** The player's own character in the coming, running or last match. */
  roleData: PlayerIconInfo | undefined;
  private pattern: PatternKind = PatternKind.Normal;

  /** Called whenever the match screen has been opened. */
  init(): void {
    timer.loop(CLOCK_CHECK, this, this.checkServerTime);
  }

  changePattern(kind: PatternKind = PatternKind.Normal): void {
    this.pattern = kind;
  }

  isPattern(kind: PatternKind): boolean {
    return this.pattern === kind;
  }

  /** Every answer of the server brings its time along; after a long silence it is asked. */
  checkServerTime(): void {
    const session = ServerSession.instance;
    const age = Math.abs(session.predictTimestamp() - session.serveTimestamp);
    if (age >= CLOCK_AGE) ServerApi.pingServerTime();
  }

  /** Opens what a table names as the way to something. False, with a tip, when that can't be. */
  openViewByName(name: string, _done?: unknown, _caller?: unknown, selectRoleId?: number): boolean {
    if (name === "SelRoleView") return this.openMatch(PatternKind.Normal);
    if (name === "SelMonsterView" || name === "SelMonstView") {
      if (UserData.instance.hasProp(gatePass)) return this.openMatch(PatternKind.CatcherIII);
      UIManager.showTips("需要一张暗影通行证");
      return false;
    }
    const place = places[name];
    if (!place) {
      UIManager.showTips("该功能暂未开放");
      return false;
    }
    void openPlace(place, selectRoleId === undefined ? undefined : { selectRoleId });
    return isPlaceOpen(place);
  }

  private openMatch(kind: PatternKind): boolean {
    this.mapId = MATCH_MAP;
    this.changePattern(kind);
    void openPlace(ScreenTable.ResLoadView);
    return isPlaceOpen(ScreenTable.ResLoadView);
  }
}
