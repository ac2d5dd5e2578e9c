import { loader } from "./loader.ts";

const decoded = new WeakMap<ArrayBuffer, Promise<AudioBuffer>>();

/** Loads and decodes a sound file, once. Undefined when it can't be loaded. */
export async function decodeSound(url: string, context: BaseAudioContext): Promise<AudioBuffer | undefined> {
  if (!(await loader.load([{ url, type: "sound" }]))) return undefined;
  const bytes = loader.get<ArrayBuffer>(url)!;
  let buffer = decoded.get(bytes);
  if (!buffer) {
    buffer = context.decodeAudioData(bytes.slice(0));
    decoded.set(bytes, buffer);
  }
  return buffer;
}
