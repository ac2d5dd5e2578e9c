import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise, rumble, unrest } from "../kit/noise.ts";
import { scatter } from "../kit/scatter.ts";
import { RATE, type Sound } from "../kit/Sound.ts";
import { saw, tone } from "../kit/tone.ts";

/** Something swung past the ear: its pitch rises and falls with its speed. */
export function swish(seconds: number, highest = 1400, sharpness = 1.6): Sound {
  const speed = swell(seconds * 0.55, 0, seconds * 0.45);
  return noise(seconds)
    .bandpass((time) => highest * (0.25 + 0.75 * speed(time)), sharpness)
    .gain((time) => speed(time) ** 2)
    .to(1);
}

/** Gusts round towers and through gaps. */
export function wind(seconds: number, frequency = 420): Sound {
  const gusts = unrest(seconds, 0.7).samples;
  const gust = (time: number) => gusts[Math.min(gusts.length - 1, Math.floor(time * RATE))];
  const whistle = noise(seconds)
    .bandpass((time) => frequency * (0.7 + 0.9 * gust(time)), 7)
    .gain((time) => gust(time) ** 2);
  const body = noise(seconds)
    .bandpass((time) => frequency * (0.5 + 0.5 * gust(time)), 0.7)
    .gain((time) => 0.35 + 0.65 * gust(time));
  return body.add(whistle, 0, 1.4).to(1);
}

/** A bubble sings higher while it rises. */
export function bubble(frequency: number, seconds = 0.06): Sound {
  return tone(seconds, slide([0, frequency], [seconds, frequency * 1.9])).gain(
    (time) => Math.min(1, time / 0.003) * decay(seconds)(time),
  );
}

export function water(seconds: number, perSecond = 90): Sound {
  const bubbles = scatter(seconds, perSecond, () => bubble(dice.between(350, 2600), dice.between(0.015, 0.06)));
  const splash = noise(seconds).bandpass(1800, 0.5).gain(0.05);
  return bubbles.to(1).add(splash).to(1);
}

export function fire(seconds: number): Sound {
  const roar = rumble(seconds, 160).map((sample, time) => sample * (0.7 + 0.3 * Math.sin(time * 31)));
  const crackle = scatter(seconds, 28, () => noise(0.006).bandpass(dice.between(1500, 6000), 1.5).gain(decay(0.006)).to(1));
  return roar.to(0.3).add(noise(seconds).bandpass(700, 0.4), 0, 0.5).add(crackle, 0, 0.8).to(1);
}

/** Sparks that jump: short buzzes, torn off. */
export function sparks(seconds: number, perSecond = 26): Sound {
  return scatter(seconds, perSecond, () => {
    const long = dice.between(0.008, 0.05);
    return tone(long, dice.between(90, 210), saw)
      .drive(6)
      .highpass(1200)
      .add(noise(long).highpass(2500), 0, 0.6)
      .gain(decay(long * 1.4));
  }).to(1);
}

/** Crack, then the sky rolls. */
export function thunder(seconds: number): Sound {
  const rolls = unrest(seconds, 5).samples;
  const roll = rumble(seconds, 90)
    .map((sample, time) => sample * (0.3 + rolls[Math.floor(time * RATE)]))
    .gain(decay(seconds * 1.3));
  const clap = noise(0.5)
    .lowpass(slide([0, 7000], [0.5, 250]))
    .gain(decay(0.5));
  return clap.to(1).add(roll.to(0.9), 0.04).to(1);
}

/** One swallow: the throat closes, then opens with a soft pop. */
export function gulp(): Sound {
  const pop = bubble(dice.between(190, 240), 0.11);
  return noise(0.05)
    .bandpass(700, 1)
    .gain(swell(0.03, 0, 0.02))
    .to(0.25)
    .add(pop, 0.035)
    .add(bubble(680, 0.07), 0.09, 1)
    .to(1);
}

/** Steam, smoke or sand. */
export function hiss(seconds: number, frequency = 4500): Sound {
  return noise(seconds)
    .bandpass(path([0, frequency * 1.3], [seconds, frequency * 0.6]), 0.7)
    .gain(swell(0.04, seconds * 0.2, seconds * 0.75))
    .to(1);
}
