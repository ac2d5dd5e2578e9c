import type { Encoding } from "./encode.ts";
import type { Sound } from "./kit/Sound.ts";
import type { Stage } from "./kit/Stage.ts";

/** Group of sounds with equal loudness. */
export interface Family {
  /** Loudness in LUFS: of an effect's loudest moment, or of a whole piece of music. */
  loudness: number;
  /** Quality of the files; "effect" by default. */
  encoding?: Encoding;
  /** Key of the sound table → recipe. For several files the recipe runs once for each, with `take` counted from 0 and other random numbers. */
  sounds: Readonly<Record<string, (take: number) => Sound | Stage | Promise<Stage>>>;
}
