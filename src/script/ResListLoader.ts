import { nativeRuntime } from "../engine/device/nativeRuntime.ts";
import { platform } from "../account/platform.ts";
import { AtlasPath } from "../core/AtlasPath.ts";
import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { debugLog } from "../core/debugLog.ts";
import { Folder } from "../core/Folder.ts";
import { ImagePath } from "../core/ImagePath.ts";
import { soundAddress } from "../core/soundAddress.ts";
import { SilentSite } from "../engine/device/fetchBytes.ts";
import { type FileType, type LoadItem, loader } from "../engine/device/loader.ts";

/** From 0 to 1. */
type Progress = (share: number) => void;
/** Told whether everything is there without which the game can't go on. */
type Done = (complete: boolean) => void;

/** All tables in one file, where a server joins them; by the names of their own files. */
const TABLES = `${Folder.tables}tables.json`;

const items = (type: FileType, urls: readonly string[]): LoadItem[] => urls.map((url) => ({ url, type }));

/** Empty where no server joins them. Undefined when nothing comes at all. */
async function readJoined(): Promise<Record<string, unknown> | undefined> {
  try {
    return JSON.parse(new TextDecoder().decode(await loader.source(loader.formatUrl(TABLES)))) as Record<string, unknown>;
  } catch (error) {
    return error instanceof SilentSite ? undefined : {};
  }
}

let joined: Promise<Record<string, unknown> | undefined> | undefined;
/** Once, however many ask while it comes. */
const joinedTables = () => (joined ??= readJoined().finally(() => (joined = undefined)));

/** The store's application has all sounds at hand. */
function soundsToLoad(): string[] {
  if (!nativeRuntime()) return ConfigMgr.instance.getSoundUrls("soundsP1");
  const sounds = Object.values(ConfigMgr.instance.getMap(CfgPath.soundGeneral) ?? {}).filter((sound) => sound.isLoad);
  return sounds.flatMap(({ soundPath, value }) => [value].flat().map((file) => soundAddress(soundPath, file)));
}

/** Loads what the screens on the way into a match ask for. What has arrived once isn't fetched again. */
export class ResListLoader {
  static readonly instance = new ResListLoader();

  /** Without the joined file each table comes by itself. */
  private async loadTables(): Promise<boolean> {
    const missing = Object.values(CfgPath).filter((url) => !loader.isLoaded(url));
    const tables = missing.length ? await joinedTables() : {};
    if (!tables) return false;
    for (const url of missing) {
      const table = tables[url.slice(Folder.tables.length)];
      if (table) loader.put(url, "json", table);
    }
    return loader.load(items("json", missing));
  }

  /** All data tables, then what `loadRes` brings, whose progress is told. */
  async loadConfig(complete?: Done, progress?: Progress): Promise<boolean> {
    if (await this.loadTables()) return this.loadRes(complete, progress);
    complete?.(false);
    return false;
  }

  /** What the gate of the castle shows. */
  async loadRes(complete?: Done, progress?: Progress): Promise<boolean> {
    ConfigMgr.instance.init();
    debugLog("system", platform.getSystemInfoSync());
    const arrived = await this.loadPictures(items("image", Object.values(ImagePath)), progress);
    complete?.(arrived);
    return arrived;
  }

  /** What the notice at the gate shows. */
  loadNotice(progress?: Progress): Promise<boolean> {
    return this.loadPictures(items("atlas", [AtlasPath.commercializeIV]), progress);
  }

  /** What all screens behind the gate share. It comes while the player stands before it. */
  async loadAtlases(progress?: Progress): Promise<boolean> {
    void this.loadList(items("sound", soundsToLoad()));
    return this.loadPictures(items("atlas", Object.values(AtlasPath)), progress);
  }

  /** The game goes on without broken ones. */
  private async loadPictures(list: LoadItem[], progress?: Progress): Promise<boolean> {
    await this.loadList(list, undefined, progress);
    return list.every(({ url }) => loader.isLoaded(url) || loader.isBroken(url));
  }

  hasBrokenTable(): boolean {
    return Object.values(CfgPath).some((url) => loader.isBroken(url));
  }

  /** Asks for all tables anew the next time. */
  forgetTables(): void {
    for (const url of Object.values(CfgPath)) loader.release(url);
  }

  loadList(list: LoadItem[], complete?: Done, progress?: Progress): Promise<boolean> {
    return loader.load(list, { onDone: complete, onProgress: progress });
  }
}
