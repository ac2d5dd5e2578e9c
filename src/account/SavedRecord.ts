import { AppConfig } from "../core/AppConfig.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { storage } from "../engine/device/storage.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { readSaved } from "./readSaved.ts";
import { SaveAccessors, saveFields } from "./SaveAccessors.ts";
import { startValues, type SaveField } from "./startValues.ts";

/** ms after `clearAllData` in which nothing is saved, so that no running code brings old values back. */
const CLEARING = 20_000;

/** What counters on the screens listen to. */
const refreshEvents: Partial<Record<SaveField, string>> = {
  _gold: EventName.RefreshGold,
  _diamond: EventName.RefreshDiamond,
  _jetton: EventName.RefreshJetton,
};

/** The player's save on this device: each field is an entry of its own, written the moment it changes. */
export class SavedRecord extends SaveAccessors {
  /** Time of the last save, in ms since 1970. */
  cacheTime = 0;
  isClearing = false;
  /** Told of each saved field, once the server's copy has been merged. */
  onSaved: ((field: string) => void) | undefined;

  storageKey(field: string): string {
    return AppConfig.uniStorageHead + field;
  }

  override change(field: SaveField, value: unknown): void {
    Object.assign(this, { [field]: value });
    this.cacheData(field);
    const event = refreshEvents[field];
    if (event) GlobalEvents.instance.event(event);
  }

  cacheData(field: SaveField): void {
    if (AppConfig.banDataSave || this.isClearing) return;
    this.updateCacheTime();
    this.setData(this.storageKey(field), this[field]);
    this.onSaved?.(field);
  }

  updateCacheTime(): void {
    this.cacheTime = runningClock.now();
    this.setData("cacheTime", this.cacheTime);
  }

  setData(key: string, value: unknown): void {
    storage.set(key, typeof value === "string" ? value : JSON.stringify(value));
  }

  /** An entry that can't be read is left as it is until the player changes that field. */
  loadStoredFields(): void {
    const values = startValues();
    for (const field of saveFields) {
      const stored = storage.get(this.storageKey(field));
      if (stored) Object.assign(this, { [field]: readSaved(stored, values[field]) ?? values[field] });
    }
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
