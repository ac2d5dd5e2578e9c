import { path, swell } from "../../kit/curves.ts";
import { dice } from "../../kit/dice.ts";
import { noise } from "../../kit/noise.ts";
import { Sound } from "../../kit/Sound.ts";
import { saw, sine, tone } from "../../kit/tone.ts";
import { type Vowel, voice } from "../../voices/voice.ts";
import type { Instrument } from "../score.ts";

/** Low brass: the louder, the brighter. */
export const brass: Instrument = (frequencies, seconds) => {
  const section = Sound.silence(seconds + 0.25);
  for (const frequency of frequencies) {
    for (const off of [0.997, 1.0035]) section.add(tone(seconds + 0.25, (time) => frequency * off * (1 - 0.03 * Math.exp(-time * 22)), saw, dice.roll()));
  }
  const breath = path([0, 0], [0.07, 1], [0.25, 0.7], [seconds, 0.8], [seconds + 0.25, 0]);
  return section.lowpass((time) => 120 + 1250 * breath(time) ** 2, 0.9).gain(breath).drive(1.5).to(1);
};

/** Pipes: octaves and fifths above each note, and a little wind. */
export const organ: Instrument = (frequencies, seconds) => {
  const pipes = Sound.silence(seconds + 0.3);
  for (const frequency of frequencies) {
    for (const [ratio, level] of [[0.5, 0.5], [1, 1], [2, 0.6], [3, 0.25], [4, 0.35], [8, 0.12]] as const) {
      pipes.add(tone(seconds + 0.3, frequency * ratio * dice.about(0.0012), sine, dice.roll()), 0, level);
    }
  }
  return pipes.add(noise(seconds + 0.3).bandpass(1600, 0.6), 0, 0.03).gain(swell(0.06, seconds - 0.06, 0.3)).to(1);
};

/** Three singers for each note, who never quite open their mouths. */
export const choir = (vowel: Vowel | readonly Vowel[], size = 1.1, air = 0.12): Instrument => (frequencies, seconds) => {
  const long = seconds + 1;
  const singers = Sound.silence(long);
  const breath = swell(seconds * 0.4, seconds * 0.6, 1);
  for (const frequency of frequencies) {
    for (let singer = 0; singer < 3; singer++) {
      const tuned = frequency * dice.about(0.005);
      const rate = dice.between(4.5, 5.6);
      singers.add(voice({ seconds: long, pitch: (time) => tuned * (1 + 0.006 * Math.sin(2 * Math.PI * rate * time)), vowel, cords: 1, air, size: size * dice.about(0.03) }));
    }
  }
  return singers.gain(breath).to(1);
};
