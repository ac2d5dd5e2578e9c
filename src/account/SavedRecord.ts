import { AppConfig } from "../core/AppConfig.ts";
import type { BareEvent } from "../core/BareEvent.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { storage } from "../engine/device/storage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { readField } from "./readField.ts";
import { readSaved } from "./readSaved.ts";
import { SaveAccessors, saveFields } from "./SaveAccessors.ts";
import { startValues, type SaveField } from "./startValues.ts";
import { type Gain, TabGains } from "./TabGains.ts";

/** ms after `clearAllData` in which nothing is saved, so that no running code brings old values back. */
const CLEARING = 20_000;

/** What counters on the screens listen to. */
const refreshEvents: Partial<Record<SaveField, BareEvent>> = {
  _gold: EventName.RefreshGold,
  _diamond: EventName.RefreshDiamond,
  _jetton: EventName.RefreshJetton,
  _props: EventName.RefreshPass,
  _playerName: EventName.AmendName,
};

/** Chosen for the next match, by each tab for itself. */
const choices = new Set<SaveField>(["_curTryRoleSkin", "_curTryMonsterSkin", "_suitProps"]);

const textOf = (value: unknown) => (typeof value === "string" ? value : JSON.stringify(value));

/** The player's save on this device: each field is an entry of its own, written the moment it changes. */
export class SavedRecord extends SaveAccessors {
  /** Time of the last save that this page knows of, its own or another tab's, in ms since 1970. No two have the same. */
  cacheTime = 0;
  isClearing = false;
  /** Told of each saved field, once the server's copy has been merged. */
  onSaved: ((field: string) => void) | undefined;
  /** Told of each field that the device didn't take. */
  onRefused: ((field: string) => void) | undefined;
  /** False once the device has refused an entry: what is new may be lost with the page. */
  isKept = true;
  protected readonly gains = new TabGains();

  storageKey(field: string): string {
    return AppConfig.uniStorageHead + field;
  }

  override change(field: SaveField, value: unknown): void {
    Object.assign(this, { [field]: value });
    this.cacheData(field);
    this.tellCounter(field);
  }

  cacheData(field: SaveField): void {
    if (AppConfig.banDataSave || this.isClearing) return;
    this.gains.note(this, field);
    if (!this.setData(this.storageKey(field), this[field])) this.refuse(field);
    // Last: who sees a new time finds the new field.
    this.updateCacheTime();
    this.onSaved?.(field);
  }

  updateCacheTime(): void {
    this.cacheTime = Math.max(runningClock.now(), this.storedTime + 1);
    this.setData("cacheTime", this.cacheTime);
  }

  /** False: the device didn't take it. */
  setData(key: string, value: unknown): boolean {
    return storage.set(key, textOf(value));
  }

  /** An entry that can't be read is left as it is until the player changes that field. */
  loadStoredFields(): void {
    const values = startValues();
    for (const field of saveFields) {
      const stored = storage.get(this.storageKey(field));
      if (stored) Object.assign(this, { [field]: readField(field, stored) ?? values[field] });
    }
    this.gains.begin(this);
  }

  /** Called before anything is decided by the save: the browser may tell of another tab's change long after it. */
  catchUp(): void {
    if (this.storedTime !== this.cacheTime) this.followDevice();
  }

  protected get storedTime(): number {
    return readSaved(storage.get("cacheTime"), 0) ?? 0;
  }

  /** Takes over what another tab of the game has saved meanwhile. */
  protected followDevice(): void {
    if (AppConfig.banDataSave || this.isClearing) return;
    this.cacheTime = this.storedTime;
    const hasOwn = this.gains.isKept;
    const addsUp = (field: SaveField) => hasOwn && TabGains.isCounted(field);
    const changed = saveFields.filter((field) => !choices.has(field) && !addsUp(field) && this.follow(field));
    const news = this.gains.news();
    if (hasOwn && news.length) this.add(news);
    this.gains.remember(this);
    if (changed.length || news.length) this.redraw();
  }

  /** What other tabs have gained comes to what this one has. The device's copy may lack either. */
  private add(news: readonly Gain[]): void {
    for (const { field, id, added } of news) Object.assign(this, { [field]: withGain(this[field], id, added) });
    for (const field of new Set(news.map(({ field }) => field))) {
      this.setData(this.storageKey(field), this[field]);
      this.tellCounter(field);
    }
    this.updateCacheTime();
  }

  /** Lists, counters and red points on the screens show the save as it is now. */
  protected redraw(): void {
    GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
    GlobalEvents.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  private follow(field: SaveField): boolean {
    const stored = storage.get(this.storageKey(field));
    if (!stored || stored === textOf(this[field])) return false;
    const value = readField(field, stored);
    if (value === undefined) return false;
    Object.assign(this, { [field]: value });
    this.tellCounter(field);
    return true;
  }

  private tellCounter(field: SaveField): void {
    const event = refreshEvents[field];
    if (event) GlobalEvents.instance.event(event);
  }

  private refuse(field: SaveField): void {
    this.isKept = false;
    this.onRefused?.(field);
  }

  /** Wipes everything that the game keeps on this device. */
  clearAllData(): void {
    if (this.isClearing) return;
    storage.clear();
    Object.assign(this, startValues());
    this.updateCacheTime();
    this.isClearing = true;
    runningTimer.once(CLEARING, this, this.endClearing);
  }

  private endClearing(): void {
    this.isClearing = false;
  }
}

/** Two tabs may spend the same gold: nobody owes anything for that. */
function withGain(value: unknown, id: string, added: number): unknown {
  if (typeof value === "number") return Math.max(0, value + added);
  if (!Array.isArray(value)) {
    const amounts = value as Record<string, number>;
    return { ...amounts, [id]: Math.max(0, (amounts[id] ?? 0) + added) };
  }
  const member = Number(id);
  if (added < 0) return value.filter((other) => other !== member);
  return value.includes(member) ? value : [...value, member];
}
