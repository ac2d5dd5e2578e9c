import { type LoadItem, loader } from "../engine/device/loader.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { AtlasPath } from "./AtlasPath.ts";

/** List of pictures that aren't part of their folder's atlas. */
export const LOOSE_PICTURES = "res/unpack.json";

/** Delay before a failed picture can be requested again, in ms. */
const RETRY_DELAY = 5000;

const atlases: Readonly<Record<string, string>> = AtlasPath;
/** Running requests by address of the file. */
const requests = new Map<string, Promise<boolean>>();

/** File with a picture: the atlas of its folder, or its own. */
function fileOf(path: string): LoadItem {
  const atlas = atlases[path.slice(0, path.indexOf("/"))];
  const isPacked = atlas && !loader.isLoaded(atlas) && !loader.get<string[]>(LOOSE_PICTURES)?.includes(path);
  return isPacked ? { url: atlas, type: "atlas" } : { url: path, type: "image" };
}

function load(file: LoadItem): Promise<boolean> {
  const loading = loader.load([file]);
  requests.set(file.url, loading);
  void loading.then(async (success) => {
    if (!success) await runningTimer.wait(RETRY_DELAY, file.url);
    requests.delete(file.url);
  });
  return loading;
}

/**
 * Loads a picture. Resolves in any case; may be called in each tick. An empty path does nothing, for skins without a
 * table row.
 */
export async function fetchPicture(path: string): Promise<void> {
  if (!path) return;
  if (!pictures.frame(path)) {
    const file = fileOf(path);
    await (requests.get(file.url) ?? load(file));
  }
  pictures.onSoon(path);
}
