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

/** ms that a trial gets back beside the length of an interruption, and the longest one that is made up for. */
const RETURN_TIME = 2000;
const LONGEST_INTERRUPTION = 182_000;

type FieldsOf<Value> = { [F in SaveField]: SaveFields[F] extends Value ? F : never }[SaveField];

/** What the player owns: skins, pieces, goods, and skins on trial. Every change is saved at once. */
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

  /** Avatars of hiders come before those of catchers: a catcher's avatar moves on by one place. */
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

  /** The skin that a role wears; 0: its own. @agreed */
  getRoleDressSkin(roleId: number): number {
    return this._roleDressSkin[roleId] ?? 0;
  }

  /** Notes that a special skin of the divination is complete, once there are enough pieces. */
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
    if (Number(id) === gatePass) this.tell(EventName.RefreshPass);
    if (amount > 0 && this.isRoleCollectProp(id)) {
      UmengPlatform.trackEvent("role_collect", { role_collect: String(Math.floor(Number(id) / 100)) });
    }
  }

  /** Using up more than there is leaves none. */
  reduceProp(id: number | string, amount: number): void {
    this.setEntry("_props", id, Math.max(0, Math.floor(this.getprops(id) - amount)));
    if (Number(id) === gatePass) this.tell(EventName.PassReduced, EventName.RefreshPass);
  }

  isRoleCollectProp(id: number | string): boolean {
    return ConfigMgr.instance.getGoodsCfgById(id)?.goodType === GoodsType.hiderFragment;
  }

  AddtodayGetProp(prop: unknown): void {
    this._todayGetProp.push(prop);
    this.cacheData("_todayGetProp");
  }

  /** -1 when every slot, but for the excepted one, is taken. */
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

  /** An empty text frees the slot. */
  replaceSuitProps(value: string, index: number): void {
    if (!(index in this._suitProps)) return;
    this._suitProps[index] = value;
    this.cacheData("_suitProps");
  }

  resetSuitProps(): void {
    this.suiProps = ["", "", ""];
  }

  /** ms that a skin's trial still runs, or -1. */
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

  /** Gives running trials the time back that an interruption, such as a video, took: `elapsed` in ms. */
  resetTimeToThity(elapsed: number, keep?: unknown): void {
    const extra = elapsed + RETURN_TIME;
    if (extra > LONGEST_INTERRUPTION || keep) return;
    for (const [id, end] of Object.entries(this._freeToPlayRoleLimitTimes)) {
      if (end === -1) continue;
      debugLog("加时间", id, extra);
      this.setEntry("_freeToPlayRoleLimitTimes", id, end + extra);
    }
  }

  /** Appends what the list doesn't hold yet, and saves it. */
  protected addOnce(field: FieldsOf<number[]>, id: number): void {
    if (this[field].includes(id)) return;
    this[field].push(id);
    this.cacheData(field);
  }

  protected setEntry(field: FieldsOf<Record<string, number>>, id: number | string, value: number): void {
    this[field][id] = value;
    this.cacheData(field);
  }

  protected tell(...events: BareEvent[]): void {
    for (const event of events) GlobalEvents.instance.event(event);
  }
}
