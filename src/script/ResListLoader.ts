import { nativeRuntime } from "../engine/device/nativeRuntime.ts";
import { platform } from "../account/platform.ts";
import { AtlasPath } from "../core/AtlasPath.ts";
import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { debugLog } from "../core/debugLog.ts";
import { ImagePath } from "../core/ImagePath.ts";
import { soundAddress } from "../core/soundAddress.ts";
import { type FileType, type LoadItem, loader } from "../engine/device/loader.ts";
import { rowsWithoutClass } from "../skills/rowsWithoutClass.ts";

/** From 0 to 1. */
type Progress = (share: number) => void;
/** Told whether everything is there without which the game can't go on. */
type Done = (complete: boolean) => void;

const items = (type: FileType, urls: readonly string[]): LoadItem[] => urls.map((url) => ({ url, type }));

/** The store's application has all sounds at hand. */
function soundsToLoad(): string[] {
  if (!nativeRuntime()) return ConfigMgr.instance.getSoundUrls("soundsP1");
  const sounds = Object.values(ConfigMgr.instance.getMap(CfgPath.soundGeneral) ?? {}).filter((sound) => sound.isLoad);
  return sounds.flatMap(({ soundPath, value }) => [value].flat().map((file) => soundAddress(soundPath, file)));
}

/** Loads what the screens on the way into a match ask for. What has arrived once isn't fetched again. */
export class ResListLoader {
  static readonly instance = new ResListLoader();

  /** All data tables, then what `loadRes` brings, whose progress is told. */
  async loadConfig(complete?: Done, progress?: Progress): Promise<boolean> {
    if (await loader.load(items("json", Object.values(CfgPath)))) return this.loadRes(complete, progress);
    complete?.(false);
    return false;
  }

  /** What the gate of the castle shows. */
  async loadRes(complete?: Done, progress?: Progress): Promise<boolean> {
    ConfigMgr.instance.init();
    debugLog("tables", rowsWithoutClass());
    debugLog("system", platform.getSystemInfoSync());
    const arrived = await this.loadPictures(items("image", Object.values(ImagePath)), progress);
    complete?.(arrived);
    return arrived;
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
