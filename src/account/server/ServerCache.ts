import { debugLog } from "../../core/debugLog.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { assign } from "../../engine/base/assign.ts";
import { device } from "../../engine/device/device.ts";
import { storage } from "../../engine/device/storage.ts";
import { realTimer } from "../../engine/time/realTimer.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { deviceFields, moduleFields } from "../moduleFields.ts";
import { UserData } from "../UserData.ts";
import { ServerCalls } from "./ServerCalls.ts";
import { ServerSession } from "./ServerSession.ts";

type ModuleRecord = Record<string, unknown>;

/** Delay of an upload after the first change, in ms. Further changes join it. */
const SAVE_DELAY = 1000;
/** Delay after a failed upload, in ms. */
const RETRY_DELAY = 120_000;
/** 1 July 2023, 20:00 in UTC+8. Older saves are deleted. */
const OLDEST_SAVE = Date.UTC(2023, 6, 1, 12);
/** Session fields that are uploaded, too. */
const roleExtraKeys = new Set(["isClearing", "cacheTime"]);

const session = ServerSession.instance;
const user = UserData.instance;

/**
 * Keeps the server's copy of the save up to date, in modules. Uploads start after that copy was merged, so that the
 * defaults of a new device don't overwrite it.
 */
export class ServerCache {
  static readonly instance = new ServerCache();

  moduleKeys: Record<string, readonly string[]> = { ...moduleFields };
  fieldModule: Record<string, string> = {};
  /** Modules for the next upload. */
  private readonly changedModules = new Set<string>();
  /** Modules whose upload has failed. */
  defaultModule: string[] = [];
  defaultTimerState = false;
  pendingUpload: Record<string, ModuleRecord> = {};
  private merged = false;

  /** Called once before the save is loaded. */
  init(): void {
    this.trimModuleKeys();
    session.moduleKeys = this.moduleKeys;
    session.readLocalCacheVersion(this.moduleKeys);
    const events = GlobalEvents.instance;
    events.on(ServerSession.SAVE_MODULE_CACHE, this, this.saveModuleNow);
    events.on(ServerSession.CACHE_SAVE_FAILED, this, this.addDefaultCache);
    events.on(ServerSession.MODULES_FETCHED, this, this.mergeOnce);
    events.on(ServerSession.SAVE_LOADED, this, this.mergeOnce);
    events.on(ServerSession.RELOGIN_DONE, this, this.compareAllModules);
    user.onRefused = (field) => {
      if (field in this.fieldModule) session.distrustDevice(this.fieldModule[field]);
    };
    device.onHide(() => this.uploadNow());
    this.purgeOldModules();
  }

  /** Assigns a module to each field. */
  trimModuleKeys(): void {
    const rest: string[] = [];
    for (const [module, fields] of Object.entries(moduleFields)) {
      for (const field of fields) this.fieldModule[field] = module;
    }
    for (const field of Object.keys(user)) {
      const travels = (field.startsWith("_") && !deviceFields.includes(field)) || roleExtraKeys.has(field);
      if (!travels || this.fieldModule[field]) continue;
      this.fieldModule[field] = "roleInfo";
      rest.push(field);
    }
    this.moduleKeys["roleInfo"] = rest;
    debugLog("modules", this.moduleKeys);
  }

  /** Uploads the module of a changed field after a delay in ms, with all others that change meanwhile. */
  scheduleFieldSave(field: string, delay = SAVE_DELAY): void {
    const module = this.fieldModule[field];
    if (!module || this.defaultModule.includes(module)) return;
    if (!this.changedModules.size) realTimer.once(delay, this, () => this.carryDefaultCache());
    this.changedModules.add(module);
  }

  /** Uploads at once when the page is hidden, since it may be closed. */
  private uploadNow(): void {
    this.carryDefaultCache();
    this.flushUpload();
  }

  saveModuleNow(module: string): void {
    user.syncIfChanged();
    this.queueUpload(this.moduleRecord(module));
  }

  saveAllModules(): void {
    for (const module of Object.keys(this.moduleKeys)) this.saveModuleNow(module);
  }

  addDefaultCache(modules: readonly string[]): void {
    this.defaultModule = [...new Set([...this.defaultModule, ...modules])];
    if (this.defaultTimerState) return;
    this.defaultTimerState = true;
    realTimer.once(RETRY_DELAY, this, this.carryDefaultCache);
  }

  /** Uploads failed and changed modules together, so that purchases include their price. */
  carryDefaultCache(): void {
    this.defaultTimerState = false;
    for (const module of [...this.defaultModule.splice(0), ...this.changedModules]) this.saveModuleNow(module);
    this.changedModules.clear();
  }

  /** Uploads all modules that no other device has changed. Called after a later login. */
  compareAllModules(): void {
    if (!this.merged) return;
    for (const item of session.serverStorgeData ?? []) {
      if (item.module in session.serverCacheVersion && !session.isFromElsewhere(item)) this.saveModuleNow(item.module);
    }
    session.serverStorgeData = undefined;
  }

  moduleRecord(module: string): Record<string, ModuleRecord> {
    const held = this.moduleKeys[module].filter((field) => field in user);
    return { [module]: Object.fromEntries(held.map((field) => [field, Reflect.get(user, field)])) };
  }

  /** Modules queued in a tick are uploaded together. */
  queueUpload(records: Record<string, ModuleRecord>): void {
    assign(this.pendingUpload, records);
    runningTimer.callLater(this, this.flushUpload);
  }

  flushUpload(): void {
    const items = Object.entries(this.pendingUpload).map(([module, record]) => ({
      module,
      data: JSON.stringify(record),
    }));
    this.pendingUpload = {};
    const uploads = ServerCalls.packagesInAddress() ? items.map((item) => [item]) : [items];
    for (const upload of uploads) if (upload.length) void ServerCalls.saveModules(upload);
  }

  purgeOldModules(): void {
    for (const [module, fields] of Object.entries(this.moduleKeys)) {
      const version = session.serverCacheVersion[module];
      if (!version || version >= OLDEST_SAVE) continue;
      debugLog("too old, dropped:", module);
      for (const field of fields) storage.remove(user.storageKey(field));
      session.updataLocalCacheVersion([{ module, updatetime: runningClock.now() }]);
    }
  }

  /** Merges the copies as soon as both are loaded. */
  private mergeOnce(): void {
    if (this.merged || !user.isLoaded || !session.serverStorgeData) return;
    this.merged = true;
    user.readServeData();
    user.onSaved = (field) => this.scheduleFieldSave(field);
  }
}
