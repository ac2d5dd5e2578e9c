import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { Sound } from "../kit/Sound.ts";
import { breath } from "./voice.ts";

/** Exhaled air: two bands of noise. `low`, `high`: their frequencies in Hz. */
function puff(seconds: number, low: number, high: number, bright: number, bend: number): Sound {
  const air = noise(seconds)
    .bandpass(low, 3.4)
    .add(noise(seconds).bandpass(high, 3.4), 0, bright)
    .add(noise(seconds).highpass(2500), 0, 0.05 * bright);
  const peak = seconds / 5;
  return air.gain((time) => (time < peak ? time / peak : (seconds - time) / (seconds - peak)) ** bend).to(1);
}

/** Beginning of a recorded gasp. */
function gasp(speed: number, seconds: number): Sound {
  const inward = recording("gasp", speed * dice.about(0.04)).cut(0, seconds);
  return inward.gain((time) => Math.min(1, (seconds - time) / 0.1) ** 1.5).to(1);
}

/** Loop of quick, slightly irregular breaths. `every`: mean time between two in seconds. `size`: see `Utterance`. */
export function panting(size: number, every: number, breaths: number): Sound {
  const result = Sound.silence(0);
  let at = 0;
  for (let i = 0; i < breaths; i++) {
    const long = every * dice.about(0.15);
    const strength = dice.between(0.75, 1);
    result
      .add(gasp(1.08 * size, long * 0.45), at, 0.7 * strength)
      .add(breath("out", long * 0.6, 1.18 * size).lowpass(3200), at + long * 0.42, 0.7 * strength);
    at += long;
  }
  return result.loop(at);
}

/** Fast panting of a dog. */
export function dogPanting(breaths: number): Sound {
  const every = 0.34;
  const result = Sound.silence(every * breaths);
  for (let i = 0; i < breaths; i++) {
    const strength = dice.between(0.8, 1);
    result
      .add(gasp(1.22, every / 2), i * every, strength)
      .add(puff(every * 0.37, 1250, 4300, 0.9, 0.85).reverse(), i * every, 0.25 * strength)
      .add(puff(every * 0.5, 1200, 2200, 0.9, 0.85), every * (i + 0.49), strength);
  }
  return result.to(1);
}
