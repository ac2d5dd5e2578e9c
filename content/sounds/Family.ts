import type { Encoding } from "./encode.ts";
import type { Sound } from "./kit/Sound.ts";
import type { Stage } from "./kit/Stage.ts";

/** Sounds that are heard as equally loud. */
export interface Family {
  /** LUFS: of the loudest moment of an effect, of the whole of a piece of music. */
  loudness: number;
  /** How finely they are stored; "effect" if not given. */
  encoding?: Encoding;
  /** By key of the sound table. Where the table names several files, each is another throw of the dice and another take, from 0. */
  sounds: Readonly<Record<string, (take: number) => Sound | Stage | Promise<Stage>>>;
}
