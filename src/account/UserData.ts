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

const DAY_CHECK_INTERVAL = 30_000; // ms
const TOKEN_LIFETIME = 7 * 24 * 3600_000; // ms
/** Number of avatars that are valid although the player owns fewer skins. */
const MIN_AVATARS = 11;

const session = ServerSession.instance;

/** The player's save, and some values of the current session. */
export class UserData extends PlayerProgress {
  static readonly instance = new UserData();

  /** Whether the save was loaded. */
  isLoaded = false;

  // Not saved
  NowSp: SkinRow | undefined;
  /** Progress of the match's machines, up to `CrystalMax`. */
  CrystalNum = 0;
  CrystalMax = 4000;
  /** Machines repaired in this match. */
  statueLitNum = 0;
  /** Start of the match by `matchTimer.now`. */
  gameStartTime = 0;
  /** Matches since the game was started. */
  gameTimes = 0;
  /** Skin on trial in the match, and the fragments for it; -1 for none. */
  NowTryID = -1;
  NowTryOutRewardNum = -1;
  /** In ms since 1970. */
  lastInterAdTime = 0;
  nextFreeVendingTime = -1;
  /** @agreed */
  guideStepFlag = true;
  /** False in the tutorial during a hit reaction. */
  isstand = true;
  /** @agreed */
  rankViewFlip = false;
  /** Whether the buttons of the account screen are swapped. Changes at each visit. */
  rankViewBtnPos = false;

  /** From the server. Requested again at each start. */
  vipValue = 0;

  /** Whether the tutorial isn't finished. */
  get isnoviciate(): boolean {
    return this.isFirstGuide;
  }

  set isnoviciate(value: boolean) {
    this.isFirstGuide = value;
  }

  /** Loads the save. Called before the first screen that needs it, and again after the first choice of a character. */
  init(): void {
    this.loadStoredFields();
    if (!this.isLoaded) this.watchOtherTabs();
    this.isLoaded = true;
    GlobalEvents.instance.event(ServerSession.SAVE_LOADED);
    this.curTryRoleSkin = -1;
    this.curTryMonsterSkin = -1;
    this.cacheTime = this.storedTime;
    runningTimer.loop(DAY_CHECK_INTERVAL, this, this.onUpdate);
    const avatars = Math.max(MIN_AVATARS, this.roleSkins.length + this.monsterSkins.length);
    if (!(this.headIconId >= 1 && this.headIconId <= avatars)) this.headIconId = 1;
    this.onUpdate();
  }

  onUpdate(): void {
    this.checkNewDay();
  }

  /** Checks for changes in each tick and when the page is shown, since storage events may be late or missing. */
  private watchOtherTabs(): void {
    ticks.add("begin", this, () => this.syncIfChanged());
    storage.onChange(() => this.syncTabs());
    device.onShow(() => this.syncTabs());
  }

  /** Also reads the versions that other tabs have stored, so that the server's copy isn't taken for newer. */
  protected override syncTabs(): void {
    super.syncTabs();
    session.readLocalCacheVersion(session.moduleKeys);
  }

  /** @agreed */
  getNowSP() {
    return this.NowSp;
  }

  setNowSP(skin: SkinRow | undefined): void {
    this.NowSp = skin;
  }

  /** Time until the next free draw in ms; -1 if it is available. @agreed */
  getNextFreeVendingRemain(): number {
    const remain = this.nextFreeVendingTime - runningClock.now();
    if (remain <= 0) this.nextFreeVendingTime = -1;
    return remain > 0 ? remain : -1;
  }

  /** Starts a new day by the server's time, since the device's clock can be changed. Returns whether it did. */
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
    // Rewards taken before the server's first answer belong to the first day.
    if (this._lastGameDate !== -1) {
      this.canSign = true;
      this.issurestartgame = false;
    }
    this.lastGameDate = now;
    debugLog("新的一天");
    if (this.checkNewWeek()) this.weeklyCompleteAdTimes = 0;
    this.refreshScreens();
    return true;
  }

  checkNewWeek(): boolean {
    const now = session.serveTimestamp;
    if (TimeUtils.isSameWeek(now, this._lastGameWeekTime)) return false;
    this.lastGameWeekTime = now;
    debugLog("新的一周");
    return true;
  }

  /** Deletes a login token that is a week old. Called before logins. */
  checkToken(): void {
    const stored = readSaved(storage.get(this.storageKey("_LastloginTokenDate")), 0) ?? -1;
    if (stored !== -1 && runningClock.now() - stored < TOKEN_LIFETIME) return;
    this.LoginToken = "";
    this.LastloginTokenDate = -1;
  }

  /** Applies the modules that are newer on the server, and uploads the others. */
  readServeData(): void {
    this.syncIfChanged();
    const fetched = session.serverStorgeData ?? [];
    session.serverStorgeData = undefined;
    for (const item of fetched) {
      if (session.isFromElsewhere(item)) this.takeOver(item);
      else GlobalEvents.instance.event(ServerSession.SAVE_MODULE_CACHE, item.module);
    }
    this.gains.reset(this);
    this.refreshScreens();
  }

  private takeOver(item: StoredModule): void {
    debugLog("the server's copy is newer", item.module, item.updatetime);
    const record = parseJson(item.data) ?? {};
    for (const [field, value] of Object.entries(record)) {
      if (!field.startsWith("_") || value === null || deviceFields.includes(field)) continue;
      // Names such as "__proto__" aren't fields of the save.
      if (field in this && !Object.hasOwn(this, field)) continue;
      const readable = readField(field as SaveField, value);
      if (readable !== undefined) this.change(field as SaveField, readable);
    }
    session.updataLocalCacheVersion([item]);
  }
}
