import { dice } from "../kit/dice.ts";
import { recording } from "../kit/recording.ts";
import { Sound } from "../kit/Sound.ts";

export interface Chuckle {
  /** A recorded "ha" of a tenth of a second, which is repeated. */
  syllable: string;
  syllables: number;
  /** How fast the first and the last are played. */
  speed: readonly [first: number, last: number];
  /** Seconds from one to the next. */
  every: number;
  /** How loud the h before each is: 0.1 for men, 0.2 for high voices. Without it nobody laughs. */
  air: number;
  /** What else sounds with each syllable. */
  with?: () => Sound;
}

/** What a recorded syllable has before and behind it (seconds), so that it can be cut a little differently each time. */
const BEFORE = 0.02;
const MARGINS = 0.05;
const RISE = 0.025;
const FALL = 0.055;

const soft = (sound: Sound) =>
  sound.gain((time) => Math.min(1, time / RISE, Math.max(0, (sound.seconds - time) / FALL) ** 1.5)).to(1);

/** Ha, ha, ha … ha: each a little slower and weaker than the one before. */
export function chuckle({ syllable, syllables, speed, every, air, with: beside }: Chuckle): Sound {
  const result = Sound.silence(0);
  const ha = recording(syllable);
  const h = soft(recording("gasp", 0.9).highpass(900).cut(0.05, 0.16, 0.001));
  for (let i = 0, time = RISE * 2; i < syllables; i++) {
    const from = BEFORE + dice.between(-0.008, 0.008);
    const cut = soft(ha.cut(from, from + (ha.seconds - MARGINS) * dice.about(0.12), 0.001));
    const pace = speed[0] * (speed[1] / speed[0]) ** (i / (syllables - 1)) * dice.about(0.04);
    const strength = (1 - (0.5 * i) / syllables) * dice.between(0.75, 1.05);
    result.add(cut.speed(pace).to(1), time, strength).add(h, time - RISE * 2, air * strength);
    if (beside) result.add(beside(), time + 0.02, 0.15 * strength);
    time += every * dice.between(0.85, 1.2);
  }
  return result.to(1);
}
