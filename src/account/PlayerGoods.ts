import { AppConfig } from "../core/AppConfig.ts";
import type { BareEvent } from "../core/BareEvent.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { debugLog } from "../core/debugLog.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { GoodsType } from "../core/GoodsType.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { gatePass } from "./gatePass.ts";
import { SavedRecord } from "./SavedRecord.ts";
import type { SaveField, SaveFields } from "./startValues.ts";
import { UmengPlatform } from "./UmengPlatform.ts";

/** Additional time for a trial after an interruption, in ms. */
const EXTRA_TRIAL_TIME = 2000;
/** Longest interruption that extends a trial, in ms. */
const MAX_INTERRUPTION = 182_000;

type FieldsOf<Value> = { [F in SaveField]: SaveFields[F] extends Value ? F : never }[SaveField];

/** The player's skins, fragments, goods and trials. Each change is saved. */
export class PlayerGoods extends SavedRecord {
  hasRoleSkin(id: number): boolean {
    return this._roleSkins.includes(id);
  }

  hasMonsterSkin(id: number): boolean {
    return this._monsterSkins.includes(id);
  }

  hasSkin(id: number): boolean {
    return this.hasRoleSkin(id) || this.hasMonsterSkin(id);
  }

  /** Adds a hider's skin. Avatars of catchers follow those of hiders, so their index changes. */
  addRoleSkin(id: number): void {
    if (this.hasRoleSkin(id)) return;
    const hiders = this._roleSkins.length;
    const isCatcher = this.headIconId > hiders && this.headIconId <= hiders + this._monsterSkins.length;
    if (isCatcher) this.headIconId++;
    this.addOnce("_roleSkins", id);
  }

  addMonsterSkin(id: number): void {
    this.addOnce("_monsterSkins", id);
  }

  /** @agreed */
  hasTryRoleSkin(id: number): boolean {
    return this._tryRoleSkins.includes(id);
  }

  /** @agreed */
  hasTryMonsterSkin(id: number): boolean {
    return this._tryMonsterSkins.includes(id);
  }

  /** @agreed */
  addTryRoleSkin(id: number): void {
    this.addOnce("_tryRoleSkins", id);
  }

  /** @agreed */
  addTryMonsterSkin(id: number): void {
    this.addOnce("_tryMonsterSkins", id);
  }

  /** @agreed */
  hasRolePuzzlePiece(id: number): boolean {
    return this._rolePuzzlePieces.includes(id);
  }

  /** @agreed */
  addRolePuzzlePiece(id: number): void {
    this.addOnce("_rolePuzzlePieces", id);
  }

  /** @agreed */
  getCurRoleSkinCfg() {
    return ConfigMgr.instance.getSkinCfgById(this.curSkin);
  }

  /** Skin worn by a character; 0 for the default. @agreed */
  getRoleDressSkin(roleId: number): number {
    return this._roleDressSkin[roleId] ?? 0;
  }

  /** Marks a special skin of the divination as complete if there are enough fragments. */
  changehasFull(id: number): void {
    const needed = ConfigMgr.instance.getSkinChipsById(id)?.exchangeNum ?? Infinity;
    if (this.getprops(id) < needed) return;
    if (id === AppConfig.zhanbuchangeOne && !this.hasOneSkin) this.hasOneSkin = true;
    if (id === AppConfig.zhanbuchangeTwo && !this.hasTwoSkin) this.hasTwoSkin = true;
  }

  getPropNum(id: number | string): number {
    return this.getprops(id);
  }

  getprops(id: number | string): number {
    return this._props[id] ?? 0;
  }

  hasProp(id: number | string): boolean {
    return this.getprops(id) > 0;
  }

  addProp(id: number | string, amount: number): void {
    this.setEntry("_props", id, Math.max(0, Math.floor(this.getprops(id) + amount)));
    if (Number(id) === gatePass) this.sendEvents(EventName.RefreshPass);
    if (amount > 0 && this.isRoleCollectProp(id)) {
      UmengPlatform.trackEvent("role_collect", { role_collect: String(Math.floor(Number(id) / 100)) });
    }
  }

  /** The number never drops below 0. */
  reduceProp(id: number | string, amount: number): void {
    this.setEntry("_props", id, Math.max(0, Math.floor(this.getprops(id) - amount)));
    if (Number(id) === gatePass) this.sendEvents(EventName.PassReduced, EventName.RefreshPass);
  }

  isRoleCollectProp(id: number | string): boolean {
    return ConfigMgr.instance.getGoodsCfgById(id)?.goodType === GoodsType.hiderFragment;
  }

  AddtodayGetProp(prop: unknown): void {
    this._todayGetProp.push(prop);
    this.cacheData("_todayGetProp");
  }

  /** Index of the first free slot, except one; -1 if there is none. */
  getEmptySuitPropIndex(except = -1): number {
    return this._suitProps.findIndex((prop, index) => prop === "" && index !== except);
  }

  /** @agreed */
  getSuitPropCount(value: string): number {
    return this._suitProps.filter((prop) => prop === value).length;
  }

  alreadySuitProp(): boolean {
    return this._suitProps.some((prop) => prop !== "");
  }

  /** An empty string frees the slot. */
  replaceSuitProps(value: string, index: number): void {
    if (!(index in this._suitProps)) return;
    this._suitProps[index] = value;
    this.cacheData("_suitProps");
  }

  resetSuitProps(): void {
    this.suiProps = ["", "", ""];
  }

  /** Remaining trial time of a skin in ms; -1 if there is no trial. */
  getFreeToPlayRoleLimitTime(id: number): number {
    const end = this._freeToPlayRoleLimitTimes[id] ?? -1;
    if (end === -1) return -1;
    const left = end - runningClock.now();
    if (left > 0) return left;
    this.setEntry("_freeToPlayRoleLimitTimes", id, -1);
    return -1;
  }

  setFreeToPlayRoleLimitTime(id: number, seconds: number): void {
    this.setEntry("_freeToPlayRoleLimitTimes", id, runningClock.now() + seconds * 1000);
  }

  /** Extends active trials after an interruption, such as a video, of `elapsed` ms. */
  resetTimeToThity(elapsed: number, keep?: unknown): void {
    const extra = elapsed + EXTRA_TRIAL_TIME;
    if (extra > MAX_INTERRUPTION || keep) return;
    for (const [id, end] of Object.entries(this._freeToPlayRoleLimitTimes)) {
      if (end === -1) continue;
      debugLog("加时间", id, extra);
      this.setEntry("_freeToPlayRoleLimitTimes", id, end + extra);
    }
  }

  /** Adds an id to a list unless it is there, and saves it. */
  protected addOnce(field: FieldsOf<number[]>, id: number): void {
    if (this[field].includes(id)) return;
    this[field].push(id);
    this.cacheData(field);
  }

  protected setEntry(field: FieldsOf<Record<string, number>>, id: number | string, value: number): void {
    this[field][id] = value;
    this.cacheData(field);
  }

  protected sendEvents(...events: BareEvent[]): void {
    for (const event of events) GlobalEvents.instance.event(event);
  }
}
