import { dice } from "../kit/dice.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { strike } from "../kit/strike.ts";
import { rhythm } from "../kit/together.ts";
import { longBow } from "./instruments/bows.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { choir } from "./instruments/winds.ts";
import { play } from "./score.ts";
import { WALTZ } from "./themes.ts";

const BEAT = 0.7;
const VERSE = 8 * 3;
/** Two bars in which someone winds the box up again. */
const BEATS = 4 * VERSE + 6;

/** One low tooth on the first beat, two higher ones behind it. */
const steps = (chords: readonly string[]) =>
  chords
    .map((chord) => {
      const [low, high] = chord.split("+");
      return `${low} ${high} ${high}`;
    })
    .join(" ");

const held = (chords: readonly string[]) => chords.map((chord) => `${chord}:3`).join(" ");

/** Three turns of a small key. */
const windUp = () =>
  rhythm(
    [0, 0.9, 1.8].flatMap((turn) => [0, 0.08, 0.15, 0.22, 0.3].map((tooth) => turn + tooth)),
    () => strike("iron", dice.between(1500, 1700), 0.2, 0.07).gain(dice.between(0.6, 1)),
  );

/** Lobby: a music box and low strings, gentle enough to make one wonder who keeps it going. */
export function lobby(): Stage {
  const box = Stage.empty(BEATS * BEAT);
  const hall = Stage.empty(BEATS * BEAT);
  for (const [verse, song] of [WALTZ.song, WALTZ.song, WALTZ.middle, WALTZ.ornaments].entries()) {
    const start = verse * VERSE;
    const chords = song === WALTZ.middle ? WALTZ.middleChords : WALTZ.chords;
    play(box, BEAT, song, musicBox, { start, side: 0.15, loose: 0.012 });
    play(box, BEAT, steps(chords), musicBox, { start, side: -0.25, gain: 0.4, transpose: 2 });
    if (verse > 0) play(hall, BEAT, held(chords), longBow(1000), { start, side: -0.3, gain: 0.4 });
  }
  play(hall, BEAT, "d2:24", longBow(400), { gain: 0.22 });
  play(hall, BEAT, held(WALTZ.middleChords), choir("u"), { start: 2 * VERSE, side: 0.4, gain: 0.22, transpose: 2 });
  play(hall, BEAT, WALTZ.answer, longBow(1700), { start: 3 * VERSE, side: 0.45, gain: 0.2 });
  play(hall, BEAT, "d2+a2:5", longBow(700), { start: 4 * VERSE, gain: 0.25 });
  box.place(windUp(), 4 * VERSE * BEAT + 1, 0.15, 0.12);
  return hall
    .add(box, 0.6)
    .within(rooms.hall, 0.45)
    .loop(BEATS * BEAT);
}
