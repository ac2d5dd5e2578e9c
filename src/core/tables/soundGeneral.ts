import * as v from "valibot";

const file = v.pipe(v.string(), v.endsWith(".mp3"));

const row = v.strictObject({
  key: v.string(),
  /** What is to be heard, for whoever makes the sound. */
  desc: v.string(),
  /** File, or several of which one is drawn. */
  value: v.union([file, v.pipe(v.array(file), v.minLength(1))]),
  soundPath: v.picklist(["sound", "soundsP1", "soundsP2"]),
  /** Loaded before the first screen shows. */
  isLoad: v.boolean(),
});

/** Sounds by key. */
export const soundGeneral = v.record(v.string(), row);

export type SoundRow = v.InferOutput<typeof row>;
