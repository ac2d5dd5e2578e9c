import { drum } from "../foley/impacts.ts";
import { decay } from "../kit/curves.ts";
import { noise } from "../kit/noise.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { castleAir } from "./castleAir.ts";
import { shortBow, tremolo } from "./instruments/bows.ts";
import { brass, choir } from "./instruments/winds.ts";
import { type Instrument, play, repeat } from "./score.ts";

/** 150 beats a minute, four to a bar */
const BEAT = 0.4;
const BARS = 40;
const SECTION = 8 * 4;

const HALF_TONE = 2 ** (1 / 12);

/** Two bars that turn on the spot. */
const FIGURE = "d3:0.5 d3 f3 d3 e&3 d3 c#3 d3 | d3 d3 a3 d3 a&3 d3 e&3 c#3";
const RUN = "d5:0.25 e&5 d5 c#5 d5 f5 e&5 d5 c#5 d5 e&5 f5 a&5 f5 e&5 d5";

const big: Instrument = () => drum(52, 0.7);
const small: Instrument = () => drum(96, 0.3);
const rattle: Instrument = () => noise(0.12).highpass(3500).gain(decay(0.1)).to(1);

/** Chase: the figure never stops; every section brings someone nearer, and the last climbs until it begins again. */
export function chase(): Stage {
  const seconds = BARS * 4 * BEAT;
  const close = Stage.empty(seconds);
  const wide = Stage.empty(seconds);
  const low = shortBow(1500);
  const high = shortBow(3800);

  for (const [section, transpose] of [1, 1, 1, HALF_TONE ** 3].entries()) {
    const start = section * SECTION;
    play(close, BEAT, repeat(FIGURE, 4), low, { start, side: -0.35, gain: 0.7, transpose });
    play(close, BEAT, repeat(FIGURE, 4), low, { start, side: -0.2, gain: 0.45, transpose: transpose / 2 });
  }
  for (let bar = 0; bar < 8; bar++) {
    const start = 4 * SECTION + bar * 4;
    const transpose = HALF_TONE ** bar;
    play(close, BEAT, "d3:0.5 d3 f3 d3 e&3 d3 c#3 d3", low, { start, side: -0.3, gain: 0.75, transpose });
    play(close, BEAT, RUN, high, { start, side: 0.4, gain: 0.16 + bar * 0.025, transpose: transpose / 2 });
    play(wide, BEAT, "d3+a&3:4", brass, { start, side: 0.1, gain: 0.2 + bar * 0.025, transpose });
  }

  play(wide, BEAT, repeat("-:12 d5+e&5+a5:0.5 - d5+e&5+a5 - -:2", 2), high, { start: SECTION, side: 0.4, gain: 0.5 });
  play(wide, BEAT, "d3:6 e&3:2 f3:6 e3:2 | a&3:6 g3:2 f3:4 e&3", brass, { start: 2 * SECTION, side: 0.2, gain: 0.45 });
  play(wide, BEAT, "d5+e&5:8 f5+g&5 a&5+a5 b5+c6", tremolo(3200), { start: 2 * SECTION, side: 0.5, gain: 0.22 });
  play(close, BEAT, repeat(RUN, 8), high, { start: 3 * SECTION, side: 0.45, gain: 0.2, transpose: HALF_TONE ** 3 / 2 });
  play(wide, BEAT, "f3+c4:8 g&3+c4 f3+b3 e3+b&3", choir(["o", "a"], 1), { start: 3 * SECTION, gain: 0.4 });

  play(close, BEAT, repeat("d1:1.5 d1 d1:1", BARS), big, { gain: 0.95 });
  play(close, BEAT, repeat("-:2.5 d2:0.5 d2:0.25 d2 d2:0.5", BARS - 8), small, { start: SECTION, side: 0.25, gain: 0.4 });
  play(close, BEAT, repeat("-:0.5 d2", 4 * 16), rattle, { start: 3 * SECTION, side: -0.5, gain: 0.09 });
  return close
    .within(rooms.chamber, 0.15)
    .add(wide.within(rooms.hall, 0.4))
    .loop(seconds)
    .add(castleAir(seconds, { wind: 0.4, drips: 0.6, creaks: 2 }));
}
