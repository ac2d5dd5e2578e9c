import { swell } from "../kit/curves.ts";
import { dice } from "../kit/dice.ts";
import { pluck } from "../kit/pluck.ts";
import { ring } from "../kit/ring.ts";
import { Sound } from "../kit/Sound.ts";
import { push } from "../kit/strike.ts";
import { chord } from "../kit/together.ts";
import { tone } from "../kit/tone.ts";

/** Partials of a bell: frequency, decay time and level, relative to the bell's. */
const PARTIALS = [
  [0.5, 1, 0.6],
  [1, 0.9, 0.8],
  [1.183, 0.6, 1],
  [1.506, 0.5, 0.6],
  [2, 0.42, 1.2],
  [2.514, 0.3, 0.6],
  [2.662, 0.28, 0.7],
  [3.011, 0.22, 0.9],
  [4.166, 0.14, 0.8],
  [5.433, 0.09, 0.7],
  [6.796, 0.06, 0.6],
  [8.215, 0.05, 0.5],
  [9.5, 0.04, 0.5],
] as const;
/** Difference between the two tones of each partial in Hz. It makes the bell beat. */
const BEAT_FREQUENCY = 2.5;

/** Church bell. `frequency`: its perceived pitch in Hz. */
export function bell(frequency: number, seconds = 5): Sound {
  const modes = PARTIALS.flatMap(([ratio, long, gain]) =>
    [-0.5, 0.5].map((side) => ({
      frequency: frequency * ratio + side * BEAT_FREQUENCY * dice.between(0.4, 1.4),
      seconds: 3 * seconds * long,
      gain,
    })),
  );
  return ring(push(0.1), modes, seconds)
    .until(seconds, seconds / 3)
    .to(1);
}

/** Small steel bar, as of a glockenspiel. */
export function chime(frequency: number, seconds = 1.6): Sound {
  const bar = [1, 2.756, 5.404].map((ratio, index) => ({
    frequency: frequency * ratio,
    seconds: seconds / ratio ** 1.3,
    gain: 0.35 ** index,
  }));
  return ring(push(0.25), bar).to(1);
}

/** Struck crystal, which beats slowly. */
export function crystal(frequency: number, seconds = 2): Sound {
  const twins = [1, 1.003, 2.32, 2.326, 4.25].map((ratio, index) => ({
    frequency: frequency * ratio,
    seconds: seconds / ratio ** 0.6,
    gain: 0.75 ** index,
  }));
  return ring(push(0.12), twins).to(1);
}

/** Plucked strings, one after another. */
export function harp(frequencies: readonly number[], gap = 0.09, seconds = 1.8): Sound {
  return chord(frequencies, (frequency) => pluck(frequency, seconds, 0.45).gain(dice.between(0.8, 1)), gap).to(1);
}

/** Many small chimes, for magic. */
export function sparkle(seconds: number, lowest = 2400, amount = 14): Sound {
  const result = Sound.silence(seconds);
  for (let i = 0; i < amount; i++)
    result.add(
      chime(lowest * 2 ** (dice.between(0, 12) / 12), 0.5),
      (i / amount) * seconds * 0.8,
      dice.between(0.2, 0.7) * (1 - (0.7 * i) / amount),
    );
  return result.to(1);
}

/** Rubbed glass, which rises slowly. */
export function glow(frequency: number, seconds: number): Sound {
  const held = Sound.silence(seconds);
  for (const [index, ratio] of [1, 1.004, 2, 2.997].entries()) held.add(tone(seconds, frequency * ratio), 0, 0.5 ** index);
  return held.gain(swell(seconds * 0.4, seconds * 0.1, seconds * 0.5)).to(1);
}
