import { chain } from "../foley/impacts.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { castleAir } from "./castleAir.ts";
import { looming, orchestra } from "./instruments/orchestra.ts";
import { type Instrument, play, repeat } from "./score.ts";

/** Seconds of a beat: 72 a minute, four to a bar. */
const BEAT = 60 / 72;
const BARS = 20;

const links: Instrument = () => chain(0.35, 26, 1300).gain((time) => 1 - time / 0.5);

/** The waltz as a march, and its second part. */
const THEME = "a4:1.5 f4:0.5 d4:2 | e4:0.75 f4:0.25 e4:1 c#4:2 | d4:1.5 b&3:0.5 g3:2 | a3:0.5 b&3 c#4 e4 a4:2";
const SECOND_THEME = "c5:1.5 a4:0.5 f4:2 | d5:0.75 e&5:0.25 d5:1 b&4:2 | g4:1.5 b&4:0.5 e&5:2 | e5:0.5 d5 c#5 b&4 a4:2";
/** Chords for each part. */
const DARK_CHORDS = "d2+a2+d3:4 | a1+e2+c#3 | g1+d2+b&2 | a1+e2+g2";
const BRIGHT_CHORDS = "f2+c3+f3:4 | g1+d2+b&2 | e&2+b&2+g3 | a1+e2+c#3";
const TENSE_CHORDS = "b&1+f2+d3:4 | a&1+e&2+c3 | g1+d2+b&2 | a1+g2+c#3";

/** Music for a player who hunts: heavy beats, low brass, and a violin. */
export function hunt(): Stage {
  const seconds = BARS * 4 * BEAT;
  const floor = Stage.empty(seconds);
  const hall = Stage.empty(seconds);
  const verse = 4 * 4;
  const brass = orchestra("Trombone", 110);
  const violin = orchestra("Violin", 100);
  play(floor, BEAT, repeat("d2:2", BARS * 2), orchestra("Concert Bass Drum", 120), { gain: 0.9, loose: 0.01 });
  play(floor, BEAT, repeat("d1+d2:4", BARS), orchestra("Grand Piano", 120), { gain: 0.45 });
  play(floor, BEAT, repeat("-:3 d1:1", BARS), links, { side: 0.5, gain: 0.07, loose: 0.03 });
  for (const [index, chords] of [DARK_CHORDS, DARK_CHORDS, BRIGHT_CHORDS, DARK_CHORDS, TENSE_CHORDS].entries()) {
    play(hall, BEAT, chords, orchestra("Celli Slow", 100), { start: index * verse, side: -0.25, gain: 0.6 });
  }
  play(hall, BEAT, THEME, brass, { gain: 0.4, transpose: 1 / 2 });
  play(hall, BEAT, THEME, violin, { start: verse, side: 0.35, gain: 0.4 });
  play(hall, BEAT, SECOND_THEME, violin, { start: 2 * verse, side: 0.35, gain: 0.4 });
  play(hall, BEAT, THEME, brass, { start: 3 * verse, gain: 0.45, transpose: 1 / 2 });
  play(hall, BEAT, THEME, orchestra("French Horns", 120), { start: 3 * verse, side: 0.3, gain: 0.4 });
  play(hall, BEAT, "d6+e&6+e6:16 e&6+e6+f6 d6+e&6+e6 f6+f#6+g6", orchestra("Violins Slow", 50), { start: verse, side: 0.5, gain: 0.2 });
  play(hall, BEAT, "-:12 d3+a&3+d4:4 -:28 d3+a&3+d4:4", looming(brass), { side: -0.3, gain: 0.6 });
  play(hall, BEAT, "d4+e&4+a4+b&4:15", looming(orchestra("Strings Tremolo", 120)), { start: 4 * verse, gain: 1.3 });
  return floor
    .within(rooms.hall, 0.3)
    .add(hall.within(rooms.hall, 0.45))
    .loop(seconds)
    .add(castleAir(seconds, { wind: 0.08, drips: 0.45, creaks: 1.4 }));
}
