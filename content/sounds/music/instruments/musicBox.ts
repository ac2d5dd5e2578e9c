import { dice } from "../../kit/dice.ts";
import { ring } from "../../kit/ring.ts";
import { Sound } from "../../kit/Sound.ts";
import { push, strike } from "../../kit/strike.ts";
import type { Instrument } from "../score.ts";

/** The tooth for e5 has been bent, and nobody has mended it. */
const bent = (frequency: number) => (Math.abs(frequency - 659.3) < 5 ? frequency * 0.988 : frequency);

/** Teeth of a steel comb: a clear tone, a high one that is gone at once, and the wood below. */
export const musicBox: Instrument = (frequencies) => {
  const comb = Sound.silence(0);
  for (const frequency of frequencies.map(bent)) {
    const teeth = [
      { frequency, seconds: 2.4 * (600 / frequency) ** 0.5, gain: 1 },
      { frequency: frequency * 2.002, seconds: 0.9, gain: 0.16 },
      { frequency: frequency * 6.27, seconds: 0.22, gain: 0.42 },
    ];
    comb.add(ring(push(0.15), teeth).to(1)).add(strike("plank", 420, 0.8, 0.7), 0, 0.05 * dice.about(0.5));
  }
  return comb;
};
