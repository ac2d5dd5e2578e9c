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

/** Progress from 0 to 1. */
type Progress = (share: number) => void;
/** `complete`: whether all required files are loaded. */
type Done = (complete: boolean) => void;

/** File in which servers may join all tables, by file name. */
const JOINED_TABLES = `${Folder.tables}tables.json`;

const items = (type: FileType, urls: readonly string[]): LoadItem[] => urls.map((url) => ({ url, type }));

/** Returns {} if the server doesn't join the tables, undefined without a network. */
async function readJoined(): Promise<Record<string, unknown> | undefined> {
  try {
    return JSON.parse(new TextDecoder().decode(await loader.source(loader.formatUrl(JOINED_TABLES)))) as Record<
      string,
      unknown
    >;
  } catch (error) {
    return error instanceof SilentSite ? undefined : {};
  }
}

let joined: Promise<Record<string, unknown> | undefined> | undefined;
/** Running request, shared by all callers. */
const joinedTables = () => (joined ??= readJoined().finally(() => (joined = undefined)));

/** The store's application contains all sounds. */
function soundsToLoad(): string[] {
  if (!nativeRuntime()) return ConfigMgr.instance.getSoundUrls("soundsP1");
  const sounds = Object.values(ConfigMgr.instance.getMap(CfgPath.soundGeneral) ?? {}).filter((sound) => sound.isLoad);
  return sounds.flatMap(({ soundPath, value }) => [value].flat().map((file) => soundAddress(soundPath, file)));
}

/** Loads the resource lists of the start-up and of matches. Loaded files are not requested again. */
export class ResListLoader {
  static readonly instance = new ResListLoader();

  /** Loads each table by itself if there is no joined file. */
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

  /** Loads all data tables, then the files of `loadRes` with their progress. */
  async loadConfig(complete?: Done, progress?: Progress): Promise<boolean> {
    if (await this.loadTables()) return this.loadRes(complete, progress);
    complete?.(false);
    return false;
  }

  /** Loads the pictures of the start screen. */
  async loadRes(complete?: Done, progress?: Progress): Promise<boolean> {
    ConfigMgr.instance.init();
    debugLog("system", platform.getSystemInfoSync());
    const arrived = await this.loadPictures(items("image", Object.values(ImagePath)), progress);
    complete?.(arrived);
    return arrived;
  }

  /** Loads the pictures of the notice on the start screen. */
  loadNotice(progress?: Progress): Promise<boolean> {
    return this.loadPictures(items("atlas", [AtlasPath.commercializeIV]), progress);
  }

  /** Loads the atlases that all other screens share. */
  async loadAtlases(progress?: Progress): Promise<boolean> {
    void this.loadList(items("sound", soundsToLoad()));
    return this.loadPictures(items("atlas", Object.values(AtlasPath)), progress);
  }

  /** Broken files count as loaded: the game works without them. */
  private async loadPictures(list: LoadItem[], progress?: Progress): Promise<boolean> {
    await this.loadList(list, undefined, progress);
    return list.every(({ url }) => loader.isLoaded(url) || loader.isBroken(url));
  }

  hasBrokenTable(): boolean {
    return Object.values(CfgPath).some((url) => loader.isBroken(url));
  }

  /** Makes the next call load all tables again. */
  forgetTables(): void {
    for (const url of Object.values(CfgPath)) loader.release(url);
  }

  loadList(list: LoadItem[], complete?: Done, progress?: Progress): Promise<boolean> {
    return loader.load(list, { onDone: complete, onProgress: progress });
  }
}
