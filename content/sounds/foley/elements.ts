import { decay, path, slide, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { noise, unrest } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
import { scatter } from "../kit/scatter.ts";
import { RATE, type Sound } from "../kit/Sound.ts";
import { saw, tone } from "../kit/tone.ts";

/** Loudest moment of the recorded swing in seconds. */
const LOUDEST_MOMENT = 0.07;

/** A weapon that passes the ear in the middle of the sound. A lower speed makes it heavier. */
export function swing(speed: number): Sound {
  const pace = speed * dice.about(0.05);
  const going = recording("swing", pace).highpass(350);
  const near = going.seconds - LOUDEST_MOMENT / pace;
  const air = noise(2 * near)
    .bandpass(slide([0, 600 * pace], [near, 2400 * pace], [2 * near, 500 * pace]))
    .gain((time) => Math.exp(-(((time - near) / (near / 3)) ** 2)));
  return air
    .to(1)
    .add(going, near - LOUDEST_MOMENT / pace, 0.7)
    .to(1);
}

/** Cold wind. It flutters eight times a second, or it would sound like water. */
export function coldWind(seconds: number): Sound {
  const flutter = unrest(seconds, 8).samples;
  const gusts = unrest(seconds, 0.6).samples;
  return noise(seconds)
    .highpass(150)
    .lowpass(700)
    .map((sample, time) => sample * flutter[Math.floor(time * RATE)] * (0.4 + 0.6 * gusts[Math.floor(time * RATE)]))
    .to(1);
}

/** Gusts with a whistle, for the music. */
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

/** Bubble, whose pitch rises. */
export function bubble(frequency: number, seconds = 0.06): Sound {
  return tone(seconds, slide([0, frequency], [seconds, frequency * 1.9])).gain(
    (time) => Math.min(1, time / 0.003) * decay(seconds)(time),
  );
}

/** Beginning of a long recording, with a random speed. */
const excerpt = (name: string, seconds: number) => recording(name, dice.about(0.06)).until(seconds, Math.min(0.2, seconds / 4));

export const water = (seconds: number): Sound => excerpt("river", seconds);

export const fire = (seconds: number): Sound => excerpt("fire", seconds).add(excerpt("fireCrackle", seconds)).to(1);

/** Electric sparks: short buzzes. */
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

/** One swallow, with a soft pop at the end. */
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
