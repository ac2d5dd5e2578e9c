import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { castleAir } from "./castleAir.ts";
import { looming, orchestra } from "./instruments/orchestra.ts";
import { play, repeat } from "./score.ts";
import { WALTZ } from "./themes.ts";

/** Seconds of a beat: 200 a minute, three to a bar. */
const BEAT = 0.3;
/** Lengths in beats. */
const SECTION = 16 * 3;
const CLIMB = 8 * 3;
const BEATS = 4 * SECTION + CLIMB;

/** Frequency ratio of a semitone. */
const HALF_TONE = 2 ** (1 / 12);

/** Four bars with changing accents. */
const FIGURE = "d3:0.5 d3 f3 d3 d3 e&3 | d3 d3 a&3 d3 c#3 d3 | d3 d3 f3 d3 d3 e&3 | d3 a3 d3 a&3 d3 c#3";
const ACCENTS = "d2:1.5 d2 | d2:1 d2 d2 | d2:1.5 d2 | -:2 a1:0.5 a1";
const CLUSTER = "d3+e&3+a3+b&3+e&4";
const SHRIEKS = `${repeat("d6+e&6+c#7:1", 4)} -:8`;

/** Music of a chase: a figure that repeats while more instruments join, and rises at the end. */
export function chase(): Stage {
  const seconds = BEATS * BEAT;
  const close = Stage.empty(seconds);
  const wide = Stage.empty(seconds);
  const cello = orchestra("Cello", 115);
  const bass = orchestra("Contrabass", 115);
  const low = orchestra("Celli Slow", 100);
  const high = looming(orchestra("Violins Slow", 60));
  const drum = orchestra("Timpani", 115);

  for (const [section, transpose] of [1, 1, 1, HALF_TONE ** 3].entries()) {
    const start = section * SECTION;
    play(close, BEAT, repeat(FIGURE, 4), cello, { start, side: -0.35, gain: 0.45, transpose });
    play(close, BEAT, repeat(ACCENTS, 4), bass, { start, side: 0.2, gain: 0.45, transpose });
    play(close, BEAT, repeat(ACCENTS, 4), drum, { start, side: 0.1, gain: 0.4, transpose });
    play(wide, BEAT, "d2+a2:12 d2+e&2+a2 c#2+d2+a&2 d2+a2", low, { start, side: -0.2, gain: 0.6, transpose });
  }
  play(close, BEAT, repeat("d1+d2:12", 16), orchestra("Grand Piano", 120), { gain: 0.6 });
  play(wide, BEAT, `${CLUSTER}:1`, orchestra("Trombone", 127), { gain: 0.9 });
  play(wide, BEAT, "d6+e&6+e6:24 d6+e&6+e6 | e&6+e6+f6 e&6+e6+f6 | e6+f6+f#6 e6+f6+f#6 | f6+f#6+g6 f6+f#6+g6", high, {
    side: 0.5,
    gain: 0.6,
  });
  play(wide, 2 * BEAT, WALTZ.song, orchestra("French Horns", 125), { start: SECTION / 2, side: 0.3, gain: 0.6, transpose: 1 / 4 });
  play(wide, 2 * BEAT, WALTZ.song, orchestra("Trombone", 125), { start: SECTION, side: -0.1, gain: 0.5, transpose: 1 / 8 });
  play(wide, BEAT, repeat(`-:9 ${CLUSTER}:1 -:2`, 8), orchestra("Strings Fast", 127), { start: 2 * SECTION, gain: 0.9 });
  play(wide, BEAT, repeat(SHRIEKS, 4), orchestra("Violins Fast", 127), { start: 3 * SECTION, side: 0.4, gain: 0.5 });
  play(wide, BEAT, "d4+e&4+a&4:12 e&4+e4+a4 f4+f#4+b4 d4+e&4+a&4", orchestra("Choir Aahs", 127), {
    start: 3 * SECTION,
    side: -0.4,
    gain: 0.35,
  });

  for (let bar = 0; bar < 7; bar++) {
    const part = { start: 4 * SECTION + bar * 3, transpose: HALF_TONE ** bar };
    play(close, BEAT, "d3:0.5 d3 f3 d3 d3 e&3", cello, { ...part, side: -0.35, gain: 0.5 });
    play(close, BEAT, "d2:1 d2 d2", bass, { ...part, side: 0.2, gain: 0.5 });
    play(close, BEAT, "d2:1 d2 d2", drum, { ...part, gain: 0.4 + 0.08 * bar });
  }
  play(wide, BEAT, `${CLUSTER}:21`, looming(orchestra("Strings Tremolo", 120, (time) => time)), {
    start: 4 * SECTION,
    gain: 1.7,
    transpose: 2,
  });
  return close
    .within(rooms.chamber, 0.15)
    .add(wide.within(rooms.hall, 0.4))
    .loop(seconds)
    .add(castleAir(seconds, { wind: 0.2, drips: 0.6, creaks: 2 }));
}
