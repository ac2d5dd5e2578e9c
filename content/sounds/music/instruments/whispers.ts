import { swell } from "../../kit/curves.ts";
import { dice } from "../../kit/dice.ts";
import { unrest } from "../../kit/noise.ts";
import { RATE, Sound } from "../../kit/Sound.ts";
import { voice } from "../../voices/voice.ts";
import type { Instrument } from "../score.ts";

/** Four whispering voices. */
export const whispers: Instrument = (_, seconds) => {
  const crowd = Sound.silence(seconds);
  const sounds = ["a", "e", "i", "o", "u", "uh"] as const;
  for (let mouth = 0; mouth < 4; mouth++) {
    const words = unrest(seconds, 5.5).samples;
    const phrase = unrest(seconds, 0.6).samples;
    const air = (time: number) => words[Math.floor(time * RATE)] ** 2 * phrase[Math.floor(time * RATE)];
    const vowel = Array.from({ length: Math.ceil(seconds * 5) }, () => sounds[Math.floor(dice.roll() * sounds.length)]);
    crowd.add(voice({ seconds, pitch: 100, vowel, cords: 0, air, size: dice.between(0.95, 1.3) }));
  }
  return crowd
    .highpass(700)
    .gain(swell(seconds * 0.3, seconds * 0.3, seconds * 0.4))
    .to(1);
};
