import * as v from "valibot";

const file = v.pipe(v.string(), v.endsWith(".mp3"));

const row = v.strictObject({
  key: v.string(),
  /** Description for the sound designer. */
  desc: v.string(),
  /** One file, or several for a random choice. */
  value: v.union([file, v.pipe(v.array(file), v.minLength(1))]),
  soundPath: v.picklist(["sound", "soundsP1", "soundsP2"]),
  /** Whether it is loaded before the first screen. */
  isLoad: v.boolean(),
});

/** Sounds by key. */
export const soundGeneral = v.record(v.string(), row);

export type SoundRow = v.InferOutput<typeof row>;
