import { type LoadItem, loader } from "../engine/device/loader.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { AtlasPath } from "./AtlasPath.ts";

/** A list of pictures that are files of their own though their folder has an atlas. */
export const LOOSE_PICTURES = "res/unpack.json";

/** ms until a picture that didn't come is asked for again */
const PAUSE = 5000;

const atlases: Readonly<Record<string, string>> = AtlasPath;
/** By address of the file. */
const coming = new Map<string, Promise<boolean>>();

/** What brings a picture: its folder's atlas, or a file of its own. */
function fileOf(path: string): LoadItem {
  const atlas = atlases[path.slice(0, path.indexOf("/"))];
  const isPacked = atlas && !loader.isLoaded(atlas) && !loader.get<string[]>(LOOSE_PICTURES)?.includes(path);
  return isPacked ? { url: atlas, type: "atlas" } : { url: path, type: "image" };
}

function load(file: LoadItem): Promise<boolean> {
  const loading = loader.load([file]);
  coming.set(file.url, loading);
  void loading.then(async (came) => {
    if (!came) await runningTimer.wait(PAUSE, file.url);
    coming.delete(file.url);
  });
  return loading;
}

/**
 * Ends when the picture is there, or didn't come. Screens that show one that is missing call this in each tick. A skin
 * that the tables don't know any more has none.
 */
export async function fetchPicture(path: string): Promise<void> {
  if (!path) return;
  if (!pictures.frame(path)) {
    const file = fileOf(path);
    await (coming.get(file.url) ?? load(file));
  }
  pictures.onSoon(path);
}
