import { path, swell } from "../../kit/curves.ts";
import { dice } from "../../kit/dice.ts";
import { noise, unrest } from "../../kit/noise.ts";
import { RATE, Sound } from "../../kit/Sound.ts";
import { saw, sine, tone } from "../../kit/tone.ts";
import { type Vowel, voice } from "../../voices/voice.ts";
import type { Instrument } from "../score.ts";

/** Low brass: the louder, the brighter. */
export const brass: Instrument = (frequencies, seconds) => {
  const long = seconds + 0.25;
  const breath = path([0, 0], [0.07, 1], [0.25, 0.7], [seconds, 0.8], [long, 0]);
  const section = Sound.silence(long);
  for (const frequency of frequencies) {
    const player = Sound.silence(long);
    for (const off of [0.998, 1.0025])
      player.add(
        tone(long, (time) => frequency * off * (1 - 0.03 * Math.exp(-time * 22)), saw, dice.roll()),
        0,
        0.5,
      );
    section.add(
      player
        .lowpass((time) => 2 * frequency + 900 * breath(time) ** 2, 0.9)
        .gain(breath)
        .drive(1.5),
    );
  }
  return section.to(1);
};

/** Pipes: octaves and fifths above each note, and a little wind. */
export const organ: Instrument = (frequencies, seconds) => {
  const pipes = Sound.silence(seconds + 0.3);
  for (const frequency of frequencies) {
    for (const [ratio, level] of [
      [0.5, 0.5],
      [1, 1],
      [2, 0.6],
      [3, 0.25],
      [4, 0.35],
      [8, 0.12],
    ] as const) {
      pipes.add(tone(seconds + 0.3, frequency * ratio * dice.about(0.0012), sine, dice.roll()), 0, level);
    }
  }
  return pipes
    .add(noise(seconds + 0.3).bandpass(1600, 0.6), 0, 0.03)
    .gain(swell(0.06, seconds - 0.06, 0.3))
    .to(1);
};

/** Many people who tell each other something behind their hands. */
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

/** Three singers for each note, who never quite open their mouths. */
export const choir =
  (vowel: Vowel | readonly Vowel[], size = 1.1, air = 0.12): Instrument =>
  (frequencies, seconds) => {
    const long = seconds + 1;
    const singers = Sound.silence(long);
    const breath = swell(seconds * 0.4, seconds * 0.6, 1);
    for (const frequency of frequencies) {
      for (let singer = 0; singer < 3; singer++) {
        const tuned = frequency * dice.about(0.005);
        const rate = dice.between(4.5, 5.6);
        singers.add(
          voice({
            seconds: long,
            pitch: (time) => tuned * (1 + 0.006 * Math.sin(2 * Math.PI * rate * time)),
            vowel,
            cords: 1,
            air,
            size: size * dice.about(0.03),
          }),
        );
      }
    }
    return singers.gain(breath).to(1);
  };
