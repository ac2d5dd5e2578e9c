import { heart } from "../foley/heart.ts";
import { glow } from "../foley/chimes.ts";
import { rooms } from "../kit/rooms.ts";
import { Stage } from "../kit/Stage.ts";
import { chord } from "../kit/together.ts";
import { castleAir } from "./castleAir.ts";
import { longBow } from "./instruments/bows.ts";
import { musicBox } from "./instruments/musicBox.ts";
import { choir, whispers } from "./instruments/winds.ts";
import { type Instrument, play } from "./score.ts";

/** Long enough that nobody waits for what comes next. */
const SECONDS = 96;

/** Two neighbouring notes that rub against each other until they waver. */
const bowedGlass: Instrument = (frequencies, seconds) => chord(frequencies, (frequency) => glow(frequency, seconds * 1.3));

/** Hiding: hardly music. Low notes that shift by half tones, a heart, a memory of the waltz, and the castle itself. */
export function hide(): Stage {
  const near = Stage.empty(SECONDS);
  const far = Stage.empty(SECONDS);
  play(near, 1, "d2+a2:16 | d2+b&2 | d2+a2 | e&2+b&2:12 d2+a2:4 | c#2+a2:16 | d2+a2:16", longBow(700), { side: -0.2, gain: 0.36 });
  play(far, 1, "-:6 d3+f3:9 -:8 e&3+g3:8 -:17 d3+f3:9 -:7 c#3+e3:10 -:9 d3+a3:8", longBow(1000), { side: 0.35, gain: 0.22 });
  play(far, 1, "-:10 a5+b&5:7 -:17 g#5+a5:8 -:20 d6+e&6:6 -:14 a5+b&5:8", longBow(2400), { side: 0.6, gain: 0.11 });
  play(far, 1, "-:20 d4+f4:9 -:19 e&4+g4:10 -:18 c#4+e4:9", choir("u", 1.05, 0.3), { side: -0.5, gain: 0.16 });
  play(far, 1, "-:35 a4:9 -:30 a4:10", whispers, { side: 0.7, gain: 0.06 });
  play(far, 1.6, "-:4 a5:1 f5 d5 e5:3 -:21 a5:1 f5 d5 -:1 c#5:2 -:13 d5:1 b&4 g4 a4:3", musicBox, {
    side: 0.3,
    gain: 0.12,
    loose: 0.05,
  });
  for (const phrase of [3, 22, 43, 62, 81])
    for (let i = 0; i < 6; i++) near.place(heart(), phrase + i * 1.15, 0, 0.42 - Math.abs(i - 2.5) * 0.1);
  play(far, 1, "-:15 e&5+e5:8 -:22 d5+e&5:9 -:18 f5+f#5:8", bowedGlass, { side: -0.6, gain: 0.1 });
  return near
    .within(rooms.hall, 0.25)
    .add(far.within(rooms.chapel, 1.2))
    .loop(SECONDS)
    .add(castleAir(SECONDS, { wind: 0.14, drips: 0.3, creaks: 0.8 }));
}
