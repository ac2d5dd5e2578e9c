import { decay, slide } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise } from "../kit/noise.ts";
import { scatter } from "../kit/scatter.ts";
import { Sound } from "../kit/Sound.ts";
import { strike } from "../kit/strike.ts";
import { tone } from "../kit/tone.ts";

/** What knocks and slaps lies above this (Hz), however heavy a thing is. */
const KNOCK = 380;
const SLAP = 900;

/** Something heavy and soft meets the floor; the deeper, the heavier. The slap is what a phone plays of it. */
export function thud(frequency: number, seconds = 0.25): Sound {
  const fall = tone(seconds, slide([0, frequency * 2.2], [0.03, frequency * 1.15], [seconds, frequency]))
    .gain(decay(seconds))
    .drive(2);
  const knock = noise(0.11)
    .bandpass(Math.max(KNOCK, frequency * 5), 0.7)
    .gain(decay(0.1));
  const slap = noise(0.08)
    .bandpass(slide([0, SLAP * 1.7], [0.06, SLAP * 0.8]), 1.1)
    .gain(decay(0.075));
  return fall.add(knock.to(0.7)).add(slap.to(0.55), 0.002).to(1);
}

/** A drum that is felt rather than heard. */
export function drum(frequency: number, seconds = 0.8): Sound {
  return thud(frequency, seconds)
    .add(strike("skin", frequency * 1.02, 3, seconds), 0, 0.5)
    .to(1);
}

/** Loose stones that come to rest. */
export function rubble(seconds: number, perSecond = 40): Sound {
  return scatter(
    seconds,
    (time) => perSecond * (1 - time / seconds) ** 1.5,
    (time) => strike("stone", dice.between(500, 2600), 0.2).gain(1 - time / seconds),
  ).to(1);
}

/** Links that run over each other. */
export function chain(seconds: number, perSecond = 22, lowest = 1500): Sound {
  return scatter(seconds, perSecond, () => strike("iron", lowest * dice.between(0.7, 1.9), 0.12, 0.35)).to(1);
}

export function coins(amount: number, seconds: number): Sound {
  const result = Sound.silence(seconds);
  for (let i = 0; i < amount; i++) {
    const at = seconds * 0.7 * (i / amount) ** 1.3 * dice.about(0.15);
    result.add(strike("coin", dice.between(3800, 6200), 0.06, dice.between(0.5, 1.1)), at, dice.between(0.4, 1));
  }
  return result.to(1);
}

/** Glass or a mirror breaks, and its pieces fall. */
export function shatter(seconds: number, lowest = 2200): Sound {
  const crack = noise(0.03).highpass(2500).gain(decay(0.03));
  const pieces = scatter(
    seconds,
    (time) => 130 * Math.exp((-5 * time) / seconds),
    () => strike("glass", lowest * dice.between(0.8, 2.6), 0.06, 0.12),
  );
  return crack.to(0.8).add(pieces.to(1), 0.004).to(1);
}

/** Wood gives way. */
export function crack(lowest = 500): Sound {
  const splinters = scatter(0.12, 90, () => strike("plank", lowest * dice.between(0.8, 3), 0.12, 0.4));
  return strike("plank", lowest, 0.3, 0.8).add(splinters, 0.003, 0.8).to(1);
}
