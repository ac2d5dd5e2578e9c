import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { storage } from "../../engine/device/storage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { readSaved } from "../readSaved.ts";
import { sentCopies, type SentModule } from "./sentCopies.ts";

/** When the server last stored a module; of two copies the one with the higher time wins. */
export interface ModuleVersion {
  module: string;
  updatetime: number | string;
}

/** A part of the save as the server keeps it. */
export interface StoredModule extends ModuleVersion {
  /** JSON text of the module's fields, or empty. */
  data: string;
}

/** ms that a version may lie ahead of the server's time. One further ahead was noted by a device with a wrong clock. */
const MOST_AHEAD = 3600_000;
const ACCOUNT_KEY = "_serveAccountId";
const CHARACTERS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

/** What the game and its server have agreed on so far. */
export class ServerSession {
  // Events on the global bus
  /** The player isn't logged in: try again later. */
  static readonly LOGIN_FALLBACK = "LOGIN_FALLBACK";
  static readonly RELOGIN_DONE = "RELOGIN_DONE";
  /** The server's copy of the save has arrived. */
  static readonly MODULES_FETCHED = "MODULES_FETCHED";
  /** The device's own copy has been read. */
  static readonly SAVE_LOADED = "SAVE_LOADED";
  /** With the name of a module that the server should get. */
  static readonly SAVE_MODULE_CACHE = "SAVE_MODULE_CACHE";
  /** With the list of the modules that the server didn't take. */
  static readonly CACHE_SAVE_FAILED = "CACHE_SAVE_FAILED";

  static readonly instance = new ServerSession();

  /** Empty: not logged in. */
  token = "";
  /** ms since 1970 in the last answer; 0 before the first. */
  serveTimestamp = 0;
  /** ms that the server's clock is ahead of the device's. */
  serverTimeOffset = 0;
  /** Version of each module as this device last saw it. */
  serverCacheVersion: Record<string, number> = {};
  /** The modules last fetched, until they have been looked through. */
  serverStorgeData: StoredModule[] | undefined;
  /** The fields of each module. */
  moduleKeys: Record<string, readonly string[]> = {};

  private accountId: string | undefined;
  /** Modules of which the device holds only an old or a partial copy. */
  readonly unkept = new Set<string>();

  /** The secret name of an account that this device made up. */
  get serveAccountId(): string | undefined {
    return this.accountId;
  }

  set serveAccountId(id: string | undefined) {
    this.accountId = id;
    if (id) storage.set(ACCOUNT_KEY, id);
    else storage.remove(ACCOUNT_KEY);
  }

  readLocalServeAccountId(): void {
    this.accountId = storage.get(ACCOUNT_KEY) ?? undefined;
  }

  /** Can't be guessed: it opens an account. */
  makeRandomId(prefix: string, count: number): string {
    const numbers = [...crypto.getRandomValues(new Uint32Array(count))];
    return prefix + numbers.map((number) => CHARACTERS[number % CHARACTERS.length]).join("");
  }

  /** The server's time as this device reckons it. */
  predictTimestamp(): number {
    return Math.round(runningClock.now() + this.serverTimeOffset);
  }

  readLocalCacheVersion(moduleKeys: Record<string, unknown>): void {
    for (const module of Object.keys(moduleKeys)) this.serverCacheVersion[module] = this.heldVersion(module);
    debugLog("module versions", { ...this.serverCacheVersion });
  }

  /** The higher of the device's, which other tabs write too, and this page's own: some are never stored. */
  private heldVersion(module: string): number {
    const stored = readSaved(storage.get(versionKey(module)), 0) ?? 0;
    return Math.max(stored, this.serverCacheVersion[module] ?? 0);
  }

  updataLocalCacheVersion(records: readonly ModuleVersion[]): void {
    for (const { module, updatetime } of records) {
      const version = readSaved(updatetime, 0);
      if (version === undefined) continue;
      this.serverCacheVersion[module] = version;
      if (!this.unkept.has(module)) storage.set(versionKey(module), String(version));
    }
    debugLog("module versions", { ...this.serverCacheVersion });
  }

  /** Called as a save leaves: its answer may never come. */
  noteSent(modules: readonly SentModule[]): void {
    for (const copy of modules) if (!this.unkept.has(copy.module)) sentCopies.add(copy);
  }

  /** The server's answer to a save. Versions grow with each save, so the lower one of two answers came late. */
  settleVersions(modules: readonly SentModule[], records: readonly ModuleVersion[]): void {
    const latest = this.serveTimestamp ? this.serveTimestamp + MOST_AHEAD : Infinity;
    const isNews = ({ module, updatetime }: ModuleVersion) => {
      const held = this.heldVersion(module);
      return held <= Number(updatetime) || held > latest;
    };
    this.updataLocalCacheVersion(records.filter(isNews));
    for (const copy of modules) sentCopies.arrived(copy);
  }

  /** Whether another device has saved this module after all that this one knows of. */
  isFromElsewhere({ module, updatetime, data }: StoredModule): boolean {
    const isKnown = module in this.serverCacheVersion;
    return isKnown && this.heldVersion(module) < (readSaved(updatetime, 0) ?? 0) && !sentCopies.has({ module, data });
  }

  /** The device has refused a part of this module: at the next visit the server's copy counts. */
  distrustDevice(module: string): void {
    this.unkept.add(module);
    storage.remove(versionKey(module));
    sentCopies.forget(module);
  }

  loginFailHandler(this: void): void {
    debugLog("登录失败,临时进入游戏,稍后隐式尝试登录");
    GlobalEvents.instance.event(ServerSession.LOGIN_FALLBACK);
  }

  cacheFailHandler(this: void, modules: readonly string[]): void {
    debugLog("缓存失败....稍后尝试缓存");
    GlobalEvents.instance.event(ServerSession.CACHE_SAVE_FAILED, [modules]);
  }
}

const versionKey = (module: string) => `${AppConfig.uniStorageHead}_LOCALSTAGESIGN_${module}`;
