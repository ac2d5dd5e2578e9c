import { debugLog } from "../core/debugLog.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { dailyCounters } from "../core/tables/dailyCounters.ts";
import type { SkinRow } from "../core/tables/SkinRow.ts";
import { TimeUtils } from "../core/TimeUtils.ts";
import { device } from "../engine/device/device.ts";
import { storage } from "../engine/device/storage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ticks } from "../engine/time/ticks.ts";
import { deviceFields } from "./moduleFields.ts";
import { parseJson } from "./parseJson.ts";
import { PlayerProgress } from "./PlayerProgress.ts";
import { readField } from "./readField.ts";
import { readSaved } from "./readSaved.ts";
import { ServerSession, type StoredModule } from "./server/ServerSession.ts";
import type { SaveField } from "./startValues.ts";

/** ms between two looks at the calendar */
const UPDATE = 30_000;
const TOKEN_LIFETIME = 7 * 24 * 3600_000;
/** Places in the list of avatars that are kept although the player owns fewer skins. */
const AVATARS = 11;

const session = ServerSession.instance;

/** Everything that the player owns and has done, and a few values of the running game. */
export class UserData extends PlayerProgress {
  static readonly instance = new UserData();

  /** The device's copy has been read. */
  isLoaded = false;

  // The running game: never saved
  NowSp: SkinRow | undefined;
  /** The match's crystals, from 0 to the most. */
  CrystalNum = 0;
  CrystalMax = 4000;
  /** Machines lit in this match. */
  statueLitNum = 0;
  /** `matchTimer.now` at the start of the match. */
  gameStartTime = 0;
  /** Matches since the game was opened. */
  gameTimes = 0;
  /** Skin tried just before the match, and the pieces given for it; -1: none. */
  NowTryID = -1;
  NowTryOutRewardNum = -1;
  /** In ms since 1970. */
  lastInterAdTime = 0;
  nextFreeVendingTime = -1;
  /** @agreed */
  guideStepFlag = true;
  /** False in the tutorial while the player reels from a hit. */
  isstand = true;
  /** @agreed */
  rankViewFlip = false;
  /** The buttons of the account screen change sides at every visit. */
  rankViewBtnPos = false;

  /** From the server; a new start of the game asks again. */
  vipValue = 0;

  /** The guided first match is still ahead. */
  get isnoviciate(): boolean {
    return this.isFirstGuide;
  }

  set isnoviciate(value: boolean) {
    this.isFirstGuide = value;
  }

  /** Reads the save. Called before the first screen that needs it, and again after the first choice of a role. */
  init(): void {
    this.loadStoredFields();
    if (!this.isLoaded) this.watchOtherTabs();
    this.isLoaded = true;
    GlobalEvents.instance.event(ServerSession.SAVE_LOADED);
    this.curTryRoleSkin = -1;
    this.curTryMonsterSkin = -1;
    this.cacheTime = this.storedTime;
    runningTimer.loop(UPDATE, this, this.onUpdate);
    const avatars = Math.max(AVATARS, this.roleSkins.length + this.monsterSkins.length);
    if (!(this.headIconId >= 1 && this.headIconId <= avatars)) this.headIconId = 1;
    this.onUpdate();
  }

  onUpdate(): void {
    this.checkNewDay();
  }

  /** A page that was asleep may have missed what the others said, and a busy one hears it late. */
  private watchOtherTabs(): void {
    ticks.add("begin", this, () => this.catchUp());
    storage.onChange(() => this.followDevice());
    device.onShow(() => this.followDevice());
  }

  /** With the other tab's changes comes what it has sent to the server: that copy isn't newer than they are. */
  protected override followDevice(): void {
    super.followDevice();
    session.readLocalCacheVersion(session.moduleKeys);
  }

  /** @agreed */
  getNowSP() {
    return this.NowSp;
  }

  setNowSP(skin: SkinRow | undefined): void {
    this.NowSp = skin;
  }

  /** ms, or -1 when the time has come. @agreed */
  getNextFreeVendingRemain(): number {
    const remain = this.nextFreeVendingTime - runningClock.now();
    if (remain <= 0) this.nextFreeVendingTime = -1;
    return remain > 0 ? remain : -1;
  }

  /** Days are the server's: the device's clock can't bring rewards back. Before its first answer no day begins. */
  checkNewDay(): boolean {
    const now = session.serveTimestamp;
    if (now <= this._lastGameDate || TimeUtils.isSameDay(now, this._lastGameDate)) return false;
    for (const counter of dailyCounters) this[counter] = counter === "dailyLogin" ? 1 : 0;
    this.dailyCompleteAdTimes = 0;
    this.dailyTaskExp = 0;
    this.dailyTaskRw = [];
    this.dailyTaksExpRw = [];
    this.todayGetProp = [];
    this.firstEmo = true;
    this.firstZhanbu = true;
    // What a newcomer does before the server's first answer belongs to this first day.
    if (this._lastGameDate !== -1) {
      this.canSign = true;
      this.issurestartgame = false;
    }
    this.lastGameDate = now;
    debugLog("新的一天");
    if (this.checkNewWeek()) this.weeklyCompleteAdTimes = 0;
    this.redraw();
    return true;
  }

  checkNewWeek(): boolean {
    const now = session.serveTimestamp;
    if (TimeUtils.isSameWeek(now, this._lastGameWeekTime)) return false;
    this.lastGameWeekTime = now;
    debugLog("新的一周");
    return true;
  }

  /** Drops a login token that is a week old. Called before a login reads it. */
  checkToken(): void {
    const stored = readSaved(storage.get(this.storageKey("_LastloginTokenDate")), 0) ?? -1;
    if (stored !== -1 && runningClock.now() - stored < TOKEN_LIFETIME) return;
    this.LoginToken = "";
    this.LastloginTokenDate = -1;
  }

  /** Takes over each module that is newer at the server, and has the others sent there. */
  readServeData(): void {
    this.catchUp();
    const fetched = session.serverStorgeData ?? [];
    session.serverStorgeData = undefined;
    for (const item of fetched) {
      if (session.isFromElsewhere(item)) this.takeOver(item);
      else GlobalEvents.instance.event(ServerSession.SAVE_MODULE_CACHE, item.module);
    }
    this.gains.begin(this);
    this.redraw();
  }

  private takeOver(item: StoredModule): void {
    debugLog("the server's copy is newer", item.module, item.updatetime);
    const record = parseJson(item.data) ?? {};
    for (const [field, value] of Object.entries(record)) {
      if (!field.startsWith("_") || value === null || deviceFields.includes(field)) continue;
      // Names such as "__proto__" belong to the object, not to the save.
      if (field in this && !Object.hasOwn(this, field)) continue;
      const readable = readField(field as SaveField, value);
      if (readable !== undefined) this.change(field as SaveField, readable);
    }
    session.updataLocalCacheVersion([item]);
  }
}
