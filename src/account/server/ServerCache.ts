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

/** ms from a change to its upload, which carries all changes made meanwhile. */
const SAVE_DELAY = 1000;
/** ms from a failed upload to the next try */
const RETRY_DELAY = 120_000;
/** 1 July 2023, 20:00 in UTC+8: older saves have no meaning any more. */
const OLDEST_SAVE = Date.UTC(2023, 6, 1, 12);
/** Run-time fields that travel with the save. */
const roleExtraKeys = new Set(["isClearing", "cacheTime"]);

const session = ServerSession.instance;
const user = UserData.instance;

/**
 * Keeps the server's copy of the save up to date, in modules. Nothing is sent before that copy has been merged:
 * the start values of a fresh device would replace it.
 */
export class ServerCache {
  static readonly instance = new ServerCache();

  moduleKeys: Record<string, readonly string[]> = { ...moduleFields };
  fieldModule: Record<string, string> = {};
  /** Modules that the next upload will carry. */
  private readonly changedModules = new Set<string>();
  /** Modules that the server didn't take. */
  defaultModule: string[] = [];
  defaultTimerState = false;
  pendingUpload: Record<string, ModuleRecord> = {};
  private merged = false;

  /** Called once, before the save is read. */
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
    device.onHide(() => this.leave());
    this.purgeOldModules();
  }

  /** Finds the module of each field. */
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

  /** Sends the module of a changed field after so many ms, with all others that change until then. */
  scheduleFieldSave(field: string, delay = SAVE_DELAY): void {
    const module = this.fieldModule[field];
    if (!module || this.defaultModule.includes(module)) return;
    if (!this.changedModules.size) realTimer.once(delay, this, () => this.carryDefaultCache());
    this.changedModules.add(module);
  }

  /** A hidden page may never be shown again, and has no ticks. */
  private leave(): void {
    this.carryDefaultCache();
    this.flushUpload();
  }

  saveModuleNow(module: string): void {
    user.catchUp();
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

  /** Sends all that the server lacks, together: a price never arrives without what it bought. */
  carryDefaultCache(): void {
    this.defaultTimerState = false;
    for (const module of [...this.defaultModule.splice(0), ...this.changedModules]) this.saveModuleNow(module);
    this.changedModules.clear();
  }

  /** After a later login: sends every module that no other device has saved meanwhile. */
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

  /** All that is queued in one tick leaves together. */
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

  /** When both copies are there. */
  private mergeOnce(): void {
    if (this.merged || !user.isLoaded || !session.serverStorgeData) return;
    this.merged = true;
    user.readServeData();
    user.onSaved = (field) => this.scheduleFieldSave(field);
  }
}
