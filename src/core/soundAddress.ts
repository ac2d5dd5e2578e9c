import { nativeRuntime } from "../engine/device/nativeRuntime.ts";

/** The store's application brings all sounds along in one folder, in a form of its own. */
const APP_FOLDER = "appSounds";

/** Where a file of the sound table lies. `folder`: the one that its row names. */
export function soundAddress(folder: string, file: string): string {
  return nativeRuntime() ? `${APP_FOLDER}/${file.replace(/\.mp3$/, ".ogg")}` : `${folder}/${file}`;
}
