import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { longBow } from "./instruments/bows.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { choir } from "./instruments/winds.ts";
import { play } from "./score.ts";
import { WALTZ } from "./themes.ts";

const BEAT = 0.7;
const BARS = 32;

/** One low tooth on the first beat, two higher ones behind it. */
const steps = (chords: readonly string[]) =>
  chords
    .map((chord) => {
      const [low, high] = chord.split("+");
      return `${low} ${high} ${high}`;
    })
    .join(" ");

const held = (chords: readonly string[]) => chords.map((chord) => `${chord}:3`).join(" ");

/** Lobby: a music box and low strings, gentle enough to make one wonder. */
export function lobby(): Stage {
  const box = Stage.empty(BARS * 3 * BEAT);
  const hall = Stage.empty(BARS * 3 * BEAT);
  const verse = 8 * 3;
  for (const start of [0, verse, 3 * verse]) {
    play(box, BEAT, WALTZ.song, musicBox, { start, side: 0.15, loose: 0.012 });
    play(box, BEAT, steps(WALTZ.chords), musicBox, { start, side: -0.25, gain: 0.4, transpose: 2 });
  }
  play(box, BEAT, WALTZ.middle, musicBox, { start: 2 * verse, side: 0.15, loose: 0.012 });
  play(box, BEAT, steps(WALTZ.middleChords), musicBox, { start: 2 * verse, side: -0.25, gain: 0.4, transpose: 2 });
  for (const start of [verse, 3 * verse]) play(hall, BEAT, held(WALTZ.chords), longBow(900), { start, side: -0.3, gain: 0.4 });
  play(hall, BEAT, held(WALTZ.middleChords), longBow(1200), { start: 2 * verse, side: -0.3, gain: 0.45 });
  play(hall, BEAT, held(WALTZ.middleChords), choir("u"), { start: 2 * verse, side: 0.4, gain: 0.22, transpose: 2 });
  play(hall, BEAT, "d2:24", longBow(400), { side: 0, gain: 0.22 });
  return hall
    .add(box, 0.6)
    .within(rooms.hall, 0.45)
    .loop(BARS * 3 * BEAT);
}
