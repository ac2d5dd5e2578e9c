import { nativeRuntime } from "../engine/device/nativeRuntime.ts";

/** Folder of all sounds inside the store's application. */
const APP_FOLDER = "appSounds";

/** Address of a sound file. `folder`: from its row in the sound table. */
export function soundAddress(folder: string, file: string): string {
  return nativeRuntime() ? `${APP_FOLDER}/${file.replace(/\.mp3$/, ".ogg")}` : `${folder}/${file}`;
}
