import { chain, drum, thud } from "../foley/impacts.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { castleAir } from "./castleAir.ts";
import { longBow, violin } from "./instruments/bows.ts";
import { brass } from "./instruments/winds.ts";
import { type Instrument, play, repeat } from "./score.ts";

/** 72 beats a minute, four to a bar */
const BEAT = 60 / 72;
const BARS = 20;

const step: Instrument = () => drum(41, 1.1).add(thud(85, 0.14), 0.01, 0.4);
const links: Instrument = () => chain(0.35, 26, 1300).gain((time) => 1 - time / 0.5);

/** The waltz, dressed up for someone who has all the time in the world. */
const BOAST = "a4:1.5 f4:0.5 d4:2 | e4:0.75 f4:0.25 e4:1 c#4:2 | d4:1.5 b&3:0.5 g3:2 | a3:0.5 b&3 c#4 e4 a4:2";
const ANSWER = "c5:1.5 a4:0.5 f4:2 | d5:0.75 e&5:0.25 d5:1 b&4:2 | g4:1.5 b&4:0.5 e&5:2 | e5:0.5 d5 c#5 b&4 a4:2";
/** What the brass plays below each. */
const DARK = "d2+a2+d3:4 | a1+e2+c#3 | g1+d2+b&2 | a1+e2+g2";
const PROUD = "f2+c3+f3:4 | g1+d2+b&2 | e&2+b&2+g3 | a1+e2+c#3";
const THREAT = "b&1+f2+d3:4 | a&1+e&2+c3 | g1+d2+b&2 | a1+g2+c#3";

/** The catcher's match: heavy steps, dark brass, a violin that is pleased with itself. */
export function hunt(): Stage {
  const seconds = BARS * 4 * BEAT;
  const floor = Stage.empty(seconds);
  const hall = Stage.empty(seconds);
  play(floor, BEAT, repeat("d1:2", BARS * 2), step, { gain: 0.9, loose: 0.01 });
  play(floor, BEAT, repeat("-:3 d1:1", BARS), links, { side: 0.5, gain: 0.07, loose: 0.03 });
  const verse = 4 * 4;
  for (const [index, chords] of [DARK, DARK, PROUD, DARK, THREAT].entries()) {
    play(hall, BEAT, chords, brass, { start: index * verse, side: -0.25, gain: 0.42 });
  }
  play(hall, BEAT, BOAST, violin, { start: verse, side: 0.35, gain: 0.32 });
  play(hall, BEAT, ANSWER, violin, { start: 2 * verse, side: 0.35, gain: 0.34 });
  play(hall, BEAT, BOAST, violin, { start: 3 * verse, side: 0.35, gain: 0.3, transpose: 2 });
  play(hall, BEAT, PROUD, longBow(1500), { start: 2 * verse, side: 0.1, gain: 0.25, transpose: 2 });
  play(hall, BEAT, "d4+f4:4 c4+e&4 b&3+d4 c#4+g4", longBow(1300), { start: 4 * verse, side: 0.1, gain: 0.25 });
  return floor
    .within(rooms.hall, 0.3)
    .add(hall.within(rooms.hall, 0.45))
    .loop(seconds)
    .add(castleAir(seconds, { wind: 0.16, drips: 0.45, creaks: 1.4 }));
}
