import { path, swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { type MaterialName, body } from "../kit/materials.ts";
import { noise, unrest } from "../kit/noise.ts";
import { ring } from "../kit/ring.ts";
import { type Curve, RATE, Sound } from "../kit/Sound.ts";

/** Creaking of dry surfaces. `rate`: slips a second, where 15 to 40 give knocks and 60 to 200 a tone. */
export function creak(seconds: number, rate: Curve, lowest = 420, material: MaterialName = "plank"): Sound {
  const slips = Sound.silence(seconds);
  const force = unrest(seconds, 9);
  let next = 0;
  for (let i = 0; i < slips.samples.length; i++) {
    const time = i / RATE;
    if (time < next) continue;
    slips.samples[i] = (0.25 + force.samples[i]) * dice.about(0.3);
    next = time + dice.about(0.09) / rate(time);
  }
  const fade = Math.min(0.08, seconds / 4);
  return ring(slips.gain(swell(fade, seconds - 2 * fade, fade)), body(material, lowest, 0.5))
    .highpass(120)
    .to(1);
}

/** Moving cloth, leather or paper. */
export function rub(seconds: number, frequency: number, movesPerSecond = 9): Sound {
  const moves = unrest(seconds, movesPerSecond);
  const fibres = noise(seconds)
    .bandpass(frequency, 0.6)
    .add(noise(seconds).bandpass(frequency * 2.3, 1.2), 0, 0.4);
  const shape = swell(seconds * 0.25, seconds * 0.25, seconds * 0.5);
  return fibres.map((sample, time) => sample * moves.samples[Math.floor(time * RATE)] ** 2 * shape(time)).to(1);
}

/** Stone or iron dragged over stone. */
export function scrape(seconds: number, material: MaterialName = "stone", lowest = 300): Sound {
  const grains = noise(seconds)
    .map((sample) => sample ** 9)
    .to(1);
  const push = swell(seconds * 0.2, seconds * 0.5, seconds * 0.3);
  return ring(grains.gain(push), body(material, lowest))
    .add(
      noise(seconds)
        .lowpass(path([0, 250], [seconds, 500]))
        .gain(push),
      0,
      0.3,
    )
    .to(1);
}

/** Flick of a page or card. */
export function flick(seconds = 0.06, frequency = 3200): Sound {
  const air = noise(seconds)
    .bandpass(path([0, frequency * 0.6], [seconds, frequency * 1.5]), 0.8)
    .gain(swell(seconds * 0.7, 0, seconds * 0.3));
  const snap = noise(0.012)
    .highpass(1500)
    .gain(path([0, 1], [0.012, 0]));
  return air
    .to(0.6)
    .add(snap.to(1), seconds * 0.68)
    .lowpass(9000)
    .to(1);
}
