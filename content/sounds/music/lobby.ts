import { dice } from "../kit/dice.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { strike } from "../kit/strike.ts";
import { rhythm } from "../kit/together.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { orchestra } from "./instruments/orchestra.ts";
import { play } from "./score.ts";
import { WALTZ } from "./themes.ts";

const BEAT = 0.7; // seconds
/** Beats of a verse. */
const VERSE = 8 * 3;
/** Beats of the piece: four verses, and two bars in which the music box is wound up. */
const BEATS = 4 * VERSE + 6;

/** Accompaniment: a low note on the first beat, and two higher ones. */
const steps = (chords: readonly string[]) =>
  chords
    .map((chord) => {
      const [low, high] = chord.split("+");
      return `${low} ${high} ${high}`;
    })
    .join(" ");

const held = (chords: readonly string[]) => chords.map((chord) => `${chord}:3`).join(" ");

/** Three turns of the music box's key. */
const windUp = () =>
  rhythm(
    [0, 0.9, 1.8].flatMap((turn) => [0, 0.08, 0.15, 0.22, 0.3].map((tooth) => turn + tooth)),
    () => strike("iron", dice.between(1500, 1700), 0.2, 0.07).gain(dice.between(0.6, 1)),
  );

/** Music of the lobby: a music box with dissonant strings. */
export function lobby(): Stage {
  const box = Stage.empty(BEATS * BEAT);
  const hall = Stage.empty(BEATS * BEAT);
  const celli = orchestra("Celli Slow", 50);
  const sinking = orchestra("Celli Slow", 60, (time) => -0.25 * time);
  for (const [verse, song] of [WALTZ.song, WALTZ.song, WALTZ.middle, WALTZ.ornaments].entries()) {
    const start = verse * VERSE;
    const chords = song === WALTZ.middle ? WALTZ.middleChords : WALTZ.chords;
    play(box, BEAT, song, musicBox, { start, side: 0.15, loose: 0.012 });
    play(box, BEAT, steps(chords), musicBox, { start, side: -0.25, gain: 0.4, transpose: 2 });
    if (verse > 1) play(hall, BEAT, held(chords), verse === 3 ? sinking : celli, { start, side: -0.3, gain: 0.4 });
  }
  play(hall, BEAT, "-:18 d2+a2:18 d2+e&2+a2:12", celli, { gain: 0.7 });
  play(hall, BEAT, "d6+e&6+e6:24 -:36 e6+f6+f#6:12", orchestra("Violins Slow", 30), { start: VERSE, side: 0.5, gain: 0.16 });
  play(hall, BEAT, WALTZ.middle, orchestra("Voice Oohs", 50), { start: 2 * VERSE, side: 0.4, gain: 0.22, transpose: 1 / 2 });
  play(hall, BEAT, WALTZ.answer, orchestra("Cello", 60), { start: 3 * VERSE, side: 0.45, gain: 0.2 });
  play(hall, BEAT, "d2+e&2+a2:5", celli, { start: 4 * VERSE, gain: 0.5 });
  box.place(windUp(), 4 * VERSE * BEAT + 1, 0.15, 0.12);
  return hall
    .add(box, 0.6)
    .within(rooms.hall, 0.45)
    .loop(BEATS * BEAT);
}
