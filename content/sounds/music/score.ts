import { dice } from "../kit/dice.ts";
import type { Sound } from "../kit/Sound.ts";
import type { Stage } from "../kit/Stage.ts";

/** Plays a note or a chord for so many seconds. The sound may be longer. */
export type Instrument = (frequencies: readonly number[], seconds: number) => Sound;

export interface Note {
  /** Start in beats. */
  at: number;
  beats: number;
  frequencies: number[];
}

const STEPS: Readonly<Record<string, number>> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

/** "a4" is 440 Hz; "#" raises and "&" lowers by a half tone. */
function pitch(name: string): number {
  const [, letter, sign, octave] = /^([a-g])([#&]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`"${name}" is no note`);
  const step = STEPS[letter] + (sign === "#" ? 1 : sign === "&" ? -1 : 0) + 12 * (Number(octave) + 1);
  return 440 * 2 ** ((step - 69) / 12);
}

/**
 * Reads notes, such as "d4:2 f4 a4 - d3+a3:3 |". A length in beats is valid until the next one.
 * "-" is a rest, "+" joins the notes of a chord, and bar lines are ignored.
 */
function read(score: string): Note[] {
  const notes: Note[] = [];
  let at = 0;
  let beats = 1;
  for (const word of score.split(/[\s|]+/).filter(Boolean)) {
    const [names, length] = word.split(":");
    if (length) beats = Number(length);
    if (names !== "-") notes.push({ at, beats, frequencies: names.split("+").map(pitch) });
    at += beats;
  }
  return notes;
}

export interface Part {
  /** Beats */
  start?: number;
  /** -1 left, 1 right */
  side?: number;
  gain?: number;
  /** 2 is an octave up */
  transpose?: number;
  /** Greatest deviation from the beat in seconds. */
  loose?: number;
}

/** Plays notes on a stage. `beat`: length of a beat in seconds. */
export function play(stage: Stage, beat: number, notes: readonly Note[] | string, instrument: Instrument, part: Part = {}): void {
  const { start = 0, side = 0, gain = 1, transpose = 1, loose = 0.006 } = part;
  for (const note of typeof notes === "string" ? read(notes) : notes) {
    const sound = instrument(
      note.frequencies.map((frequency) => frequency * transpose),
      note.beats * beat,
    );
    const at = (start + note.at) * beat + dice.between(0, 2 * loose);
    stage.place(sound, at, side, gain * dice.about(0.08));
  }
}

/** Repeats a score. */
export const repeat = (score: string, times: number): string => Array.from({ length: times }, () => score).join(" ");
