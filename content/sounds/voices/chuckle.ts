import { dice } from "../kit/dice.ts";
import { recording } from "../kit/recording.ts";
import { Sound } from "../kit/Sound.ts";

export interface Chuckle {
  /** Name of a recorded "ha", which is repeated. */
  syllable: string;
  syllables: number;
  /** Speeds of the first and the last syllable. */
  speed: readonly [first: number, last: number];
  /** Seconds between two syllables. */
  every: number;
  /** Level of the "h" before each syllable: 0.1 for men, 0.2 for high voices. */
  air: number;
  /** Another sound with each syllable. */
  with?: () => Sound;
}

/** Silence before a recorded syllable, and at both of its ends together, in seconds. Cuts vary within it. */
const FIRST_MARGIN = 0.02;
const MARGINS = 0.05;
/** Fades of a syllable in seconds. */
const FADE_IN = 0.025;
const FADE_OUT = 0.055;

const soft = (sound: Sound) =>
  sound.gain((time) => Math.min(1, time / FADE_IN, Math.max(0, (sound.seconds - time) / FADE_OUT) ** 1.5)).to(1);

/** Laugh of recorded syllables that get slower and quieter. */
export function chuckle({ syllable, syllables, speed, every, air, with: beside }: Chuckle): Sound {
  const result = Sound.silence(0);
  const ha = recording(syllable);
  const h = soft(recording("gasp", 0.9).highpass(900).cut(0.05, 0.16, 0.001));
  for (let i = 0, time = FADE_IN * 2; i < syllables; i++) {
    const from = FIRST_MARGIN + dice.between(-0.008, 0.008);
    const cut = soft(ha.cut(from, from + (ha.seconds - MARGINS) * dice.about(0.12), 0.001));
    const pace = speed[0] * (speed[1] / speed[0]) ** (i / (syllables - 1)) * dice.about(0.04);
    const strength = (1 - (0.5 * i) / syllables) * dice.between(0.75, 1.05);
    result.add(cut.speed(pace).to(1), time, strength).add(h, time - FADE_IN * 2, air * strength);
    if (beside) result.add(beside(), time + 0.02, 0.15 * strength);
    time += every * dice.between(0.85, 1.2);
  }
  return result.to(1);
}
