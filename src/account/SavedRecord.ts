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

/** Time after `clearAllData` without saving, in ms, so that running code doesn't restore old values. */
const CLEARING_TIME = 20_000;

/** Events for changes of fields that screens display. */
const refreshEvents: Partial<Record<SaveField, BareEvent>> = {
  _gold: EventName.RefreshGold,
  _diamond: EventName.RefreshDiamond,
  _jetton: EventName.RefreshJetton,
  _props: EventName.RefreshPass,
  _playerName: EventName.AmendName,
};

/** Choices for the next match, which differ between tabs. */
const tabFields = new Set<SaveField>(["_curTryRoleSkin", "_curTryMonsterSkin", "_suitProps"]);

const serialize = (value: unknown) => (typeof value === "string" ? value : JSON.stringify(value));

/** The save on this device, with an entry in local storage for each field. Changes are written at once. */
export class SavedRecord extends SaveAccessors {
  /** Time of the last save by any tab, in ms since 1970. Each save has a different one. */
  cacheTime = 0;
  isClearing = false;
  /** Called for each saved field after the server's copy was merged. */
  onSaved: ((field: string) => void) | undefined;
  /** Called for each field that local storage refused. */
  onRefused: ((field: string) => void) | undefined;
  /** Whether local storage has accepted all entries so far. */
  isKept = true;
  protected readonly gains = new TabGains();

  storageKey(field: string): string {
    return AppConfig.uniStorageHead + field;
  }

  override change(field: SaveField, value: unknown): void {
    Object.assign(this, { [field]: value });
    this.cacheData(field);
    this.notifyField(field);
  }

  cacheData(field: SaveField): void {
    if (AppConfig.banDataSave || this.isClearing) return;
    this.gains.record(this, field);
    if (!this.setData(this.storageKey(field), this[field])) this.reportRefusal(field);
    // Written last, so that other tabs find the new field when they see the new time.
    this.updateCacheTime();
    this.onSaved?.(field);
  }

  updateCacheTime(): void {
    this.cacheTime = Math.max(runningClock.now(), this.storedTime + 1);
    this.setData("cacheTime", this.cacheTime);
  }

  /** Returns whether local storage accepted it. */
  setData(key: string, value: unknown): boolean {
    return storage.set(key, serialize(value));
  }

  /** Loads the save. Unreadable entries remain until their field changes. */
  loadStoredFields(): void {
    const values = startValues();
    for (const field of saveFields) {
      const stored = storage.get(this.storageKey(field));
      if (stored) Object.assign(this, { [field]: readField(field, stored) ?? values[field] });
    }
    this.gains.reset(this);
  }

  /** Applies changes of other tabs. Called before decisions, since the browser reports them late. */
  syncIfChanged(): void {
    if (this.storedTime !== this.cacheTime) this.syncTabs();
  }

  protected get storedTime(): number {
    return readSaved(storage.get("cacheTime"), 0) ?? 0;
  }

  /** Applies what another tab has saved. */
  protected syncTabs(): void {
    if (AppConfig.banDataSave || this.isClearing) return;
    this.cacheTime = this.storedTime;
    const hasOwn = this.gains.isKept;
    const addsUp = (field: SaveField) => hasOwn && TabGains.isCounted(field);
    const changed = saveFields.filter((field) => !tabFields.has(field) && !addsUp(field) && this.readIfChanged(field));
    const newGains = this.gains.newGains();
    if (hasOwn && newGains.length) this.add(newGains);
    this.gains.setBase(this);
    if (changed.length || newGains.length) this.refreshScreens();
  }

  /** Adds the gains of other tabs to this tab's values, and saves the result. */
  private add(newGains: readonly Gain[]): void {
    for (const { field, id, added } of newGains) Object.assign(this, { [field]: withGain(this[field], id, added) });
    for (const field of new Set(newGains.map(({ field }) => field))) {
      this.setData(this.storageKey(field), this[field]);
      this.notifyField(field);
    }
    this.updateCacheTime();
  }

  /** Updates lists, counters and red marks on the screens. */
  protected refreshScreens(): void {
    GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
    GlobalEvents.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  private readIfChanged(field: SaveField): boolean {
    const stored = storage.get(this.storageKey(field));
    if (!stored || stored === serialize(this[field])) return false;
    const value = readField(field, stored);
    if (value === undefined) return false;
    Object.assign(this, { [field]: value });
    this.notifyField(field);
    return true;
  }

  private notifyField(field: SaveField): void {
    const event = refreshEvents[field];
    if (event) GlobalEvents.instance.event(event);
  }

  private reportRefusal(field: SaveField): void {
    this.isKept = false;
    this.onRefused?.(field);
  }

  /** Deletes everything the game has stored on this device. */
  clearAllData(): void {
    if (this.isClearing) return;
    storage.clear();
    Object.assign(this, startValues());
    this.updateCacheTime();
    this.isClearing = true;
    runningTimer.once(CLEARING_TIME, this, this.endClearing);
  }

  private endClearing(): void {
    this.isClearing = false;
  }
}

/** Adds a gain. Two tabs may spend the same gold, so the result is at least 0. */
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
