import { debugLog } from "../core/debugLog.ts";
import { storage } from "../engine/device/storage.ts";
import { platform } from "./platform.ts";
import { readSaved } from "./readSaved.ts";

type EventData = Record<string, unknown>;

/** Key in local storage for `um_onceMap`. */
const ONCE_KEY = "um_onceMap";

/** Analytics. Only the Quellin channel has a service for it. */
export const UmengPlatform = {
  use: false,
  /** Events that were reported by this installation. They count only once. */
  um_onceMap: {} as Record<string, string>,

  init(): void {
    this.use = true;
    this.um_onceMap = readSaved(storage.get(ONCE_KEY), {}) ?? {};
  },

  trackEvent(name: string, data?: EventData): void {
    const stamped = data && { ...data, version: platform.getVersionText() || platform.version };
    debugLog("umen------------", name, stamped);
    if (this.use && "ql" in globalThis) platform.umenTrackEvent(name, stamped);
  },

  onceTrackEvent(name: string, data?: EventData): void {
    if (Object.hasOwn(this.um_onceMap, name)) return;
    this.um_onceMap[name] = name;
    storage.set(ONCE_KEY, JSON.stringify(this.um_onceMap));
    this.trackEvent(name, data);
  },
};
