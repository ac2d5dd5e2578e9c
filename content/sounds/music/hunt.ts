import { chain, drum, thud } from "../foley/impacts.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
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
const ANSWER = "a4:1.5 f4:0.5 d5:2 | c#5:0.75 d5:0.25 b&4:1 g4:2 | f4:0.5 g4 a&4 f4 e4:1 c#4 | d4:4";

/** The catcher's match: heavy steps, dark brass, a violin that is pleased with itself. */
export function hunt(): Stage {
  const seconds = BARS * 4 * BEAT;
  const floor = Stage.empty(seconds);
  const hall = Stage.empty(seconds);
  play(floor, BEAT, repeat("d1:2", BARS * 2), step, { gain: 0.9, loose: 0.01 });
  play(floor, BEAT, repeat("-:3 d1:1", BARS), links, { side: 0.5, gain: 0.07, loose: 0.03 });
  const march = "d2+a2+d3:4 | a1+e2+c#3 | b&1+f2+d3 | a1+e2+g2 | d2+a2+f3 | g1+d2+b&2 | a&1+e&2+c3 | a1+e2+c#3";
  for (const start of [0, 32]) play(hall, BEAT, march, brass, { start, side: -0.25, gain: 0.42 });
  play(hall, BEAT, "b&1+f2+d3:4 | e&2+b&2+g3 | a1+e2+c#3 | a1+g2+c#3", brass, { start: 64, side: -0.25, gain: 0.5 });
  play(hall, BEAT, BOAST, violin, { start: 16, side: 0.35, gain: 0.32 });
  play(hall, BEAT, BOAST, violin, { start: 32, side: 0.35, gain: 0.32, transpose: 2 });
  play(hall, BEAT, ANSWER, violin, { start: 48, side: 0.35, gain: 0.34 });
  play(hall, BEAT, "d4+f4:8 e&4+g4 c#4+e4 c#4+g4", longBow(1300), { start: 48, side: 0.1, gain: 0.22 });
  return floor.within(rooms.hall, 0.3).add(hall.within(rooms.hall, 0.45)).loop(seconds);
}
