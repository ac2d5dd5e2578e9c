import { loader } from "../engine/device/loader.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { AtlasPath } from "./AtlasPath.ts";

/** ms until a picture that didn't come is asked for again */
const PAUSE = 5000;

const atlases: Readonly<Record<string, string>> = AtlasPath;
const coming = new Set<string>();

/** A folder's pictures lie in its atlas, if it has one; what isn't in there is a file of its own. */
function isLoose(path: string): boolean {
  const atlas = atlases[path.slice(0, path.indexOf("/"))];
  return !atlas || loader.isLoaded(atlas);
}

/** Does nothing for a picture that is there, or lies in an atlas. */
export async function fetchPicture(path: string): Promise<void> {
  if (pictures.frame(path) || coming.has(path) || !isLoose(path)) return;
  coming.add(path);
  if (!(await loader.load([{ url: path, type: "image" }]))) await runningTimer.wait(PAUSE, path);
  coming.delete(path);
}

/** From now on pictures that lie in no atlas come when they are first shown. */
export function fetchLoosePictures(): void {
  pictures.onMissing = (path) => void fetchPicture(path);
}
