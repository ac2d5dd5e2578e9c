import { decay, slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { scatter } from "../kit/scatter.ts";
import type { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { tone } from "../kit/tone.ts";

/** Lowest frequencies of the knock and the slap of a thud, in Hz. */
const KNOCK_FREQUENCY = 380;
const SLAP_FREQUENCY = 900;

/** Impact of something heavy and soft on the floor. A lower frequency makes it heavier. Phones play only its slap. */
export function thud(frequency: number, seconds = 0.25): Sound {
  const fall = tone(seconds, slide([0, frequency * 2.2], [0.03, frequency * 1.15], [seconds, frequency]))
    .gain(decay(seconds))
    .drive(2);
  const knock = noise(0.11)
    .bandpass(Math.max(KNOCK_FREQUENCY, frequency * 5), 0.7)
    .gain(decay(0.1));
  const slap = noise(0.08)
    .bandpass(slide([0, SLAP_FREQUENCY * 1.7], [0.06, SLAP_FREQUENCY * 0.8]), 1.1)
    .gain(decay(0.075));
  return fall.add(knock.to(0.7)).add(slap.to(0.55), 0.002).to(1);
}

/** Very low drum. */
export function drum(frequency: number, seconds = 0.8): Sound {
  return thud(frequency, seconds)
    .add(strike("skin", frequency * 1.02, 3, seconds), 0, 0.5)
    .to(1);
}

/** Falling stone chips. */
export function rubble(seconds: number): Sound {
  return scatter(
    seconds,
    (time) => 12 * (1 - time / seconds),
    (time) => recording("stoneCrack", dice.between(0.7, 1.4)).gain(1 - time / seconds),
  ).to(1);
}

/** Rattling chain. */
export function chain(seconds: number, perSecond = 22, lowest = 1500): Sound {
  return scatter(seconds, perSecond, () => strike("iron", lowest * dice.between(0.7, 1.9), 0.12, 0.35)).to(1);
}

/** Wood on wood, without the frequencies that phones can't play. */
export const knock = (speed = 1): Sound => recording("woodKnock", speed).highpass(250).to(1);
