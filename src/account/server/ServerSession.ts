import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { storage } from "../../engine/device/storage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { readSaved } from "../readSaved.ts";
import { sentCopies, type SentModule } from "./sentCopies.ts";

/** Time at which the server stored a module. The newer of two copies wins. */
export interface ModuleVersion {
  module: string;
  updatetime: number | string;
}

/** A module of the save on the server. */
export interface StoredModule extends ModuleVersion {
  /** Fields as JSON, or empty. */
  data: string;
}

/** Time in ms by which a version may exceed the server's time. Others come from devices with a wrong clock. */
const MAX_CLOCK_ERROR = 3600_000;
const ACCOUNT_KEY = "_serveAccountId";
const ID_CHARACTERS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

/** State of the connection with the game server. */
export class ServerSession {
  // Global events
  /** The login has failed: retry later. */
  static readonly LOGIN_FALLBACK = "LOGIN_FALLBACK";
  static readonly RELOGIN_DONE = "RELOGIN_DONE";
  /** The server's copy of the save was loaded. */
  static readonly MODULES_FETCHED = "MODULES_FETCHED";
  /** The local save was loaded. */
  static readonly SAVE_LOADED = "SAVE_LOADED";
  /** A module should be uploaded. Payload: its name. */
  static readonly SAVE_MODULE_CACHE = "SAVE_MODULE_CACHE";
  /** Modules couldn't be uploaded. Payload: the list of names. */
  static readonly CACHE_SAVE_FAILED = "CACHE_SAVE_FAILED";

  static readonly instance = new ServerSession();

  /** Empty without a login. */
  token = "";
  /** Time of the last answer in ms since 1970; 0 before the first one. */
  serveTimestamp = 0;
  /** Difference between the server's and the device's clock in ms. */
  serverTimeOffset = 0;
  /** Last known version of each module. */
  serverCacheVersion: Record<string, number> = {};
  /** Loaded modules that aren't merged yet. */
  serverStorgeData: StoredModule[] | undefined;
  /** Fields of each module. */
  moduleKeys: Record<string, readonly string[]> = {};

  private accountId: string | undefined;
  /** Modules whose local copy is old or incomplete. */
  readonly distrusted = new Set<string>();

  /** Secret id of an account created by this device. */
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

  /** A random id that can't be guessed, since it gives access to an account. */
  makeRandomId(prefix: string, count: number): string {
    const numbers = [...crypto.getRandomValues(new Uint32Array(count))];
    return prefix + numbers.map((number) => ID_CHARACTERS[number % ID_CHARACTERS.length]).join("");
  }

  /** Estimated time of the server in ms since 1970. */
  predictTimestamp(): number {
    return Math.round(runningClock.now() + this.serverTimeOffset);
  }

  readLocalCacheVersion(moduleKeys: Record<string, unknown>): void {
    for (const module of Object.keys(moduleKeys)) this.serverCacheVersion[module] = this.knownVersion(module);
    debugLog("module versions", { ...this.serverCacheVersion });
  }

  /** The higher of the stored version, which other tabs update, too, and this page's own. */
  private knownVersion(module: string): number {
    const stored = readSaved(storage.get(versionKey(module)), 0) ?? 0;
    return Math.max(stored, this.serverCacheVersion[module] ?? 0);
  }

  updataLocalCacheVersion(records: readonly ModuleVersion[]): void {
    for (const { module, updatetime } of records) {
      const version = readSaved(updatetime, 0);
      if (version === undefined) continue;
      this.serverCacheVersion[module] = version;
      if (!this.distrusted.has(module)) storage.set(versionKey(module), String(version));
    }
    debugLog("module versions", { ...this.serverCacheVersion });
  }

  /** Called before an upload, since the answer may be lost. */
  recordUploads(modules: readonly SentModule[]): void {
    for (const copy of modules) if (!this.distrusted.has(copy.module)) sentCopies.add(copy);
  }

  /** Handles the answer to an upload. Older versions belong to late answers. */
  confirmVersions(modules: readonly SentModule[], records: readonly ModuleVersion[]): void {
    const latest = this.serveTimestamp ? this.serveTimestamp + MAX_CLOCK_ERROR : Infinity;
    const isNewer = ({ module, updatetime }: ModuleVersion) => {
      const held = this.knownVersion(module);
      return held <= Number(updatetime) || held > latest;
    };
    this.updataLocalCacheVersion(records.filter(isNewer));
    for (const copy of modules) sentCopies.arrived(copy);
  }

  /** Whether another device has saved the module since. */
  isFromElsewhere({ module, updatetime, data }: StoredModule): boolean {
    const isKnown = module in this.serverCacheVersion;
    return isKnown && this.knownVersion(module) < (readSaved(updatetime, 0) ?? 0) && !sentCopies.has({ module, data });
  }

  /** Makes the server's copy win at the next visit, after local storage has refused a part of the module. */
  distrustDevice(module: string): void {
    this.distrusted.add(module);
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
