import { carry } from "./carry.ts";
import { loudness } from "./loudness.ts";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Highest sample. The encoder may exceed it a little. */
const CEILING = 0.76;
/** Level from which samples are compressed. */
const KNEE = 0.55;
/** Greatest peak before the compression, as a factor of the ceiling. */
const PEAK_LIMIT = 1.6;
/** Greatest difference between the loudest moment of music and its whole, in dB. */
const DYNAMIC_LIMIT = 6;
/** Share of the peak below which a sound counts as silent. */
const SILENCE = 0.0015;

/** Soft limiter: compresses samples above the knee, so that they stay below the ceiling. */
function soften(sample: number): number {
  const size = Math.abs(sample);
  if (size <= KNEE) return sample;
  const room = CEILING - KNEE;
  return Math.sign(sample) * (KNEE + room * Math.tanh((size - KNEE) / room));
}

/** Removes silence at both ends, and fades the end out. */
function trim(sound: Sound): Sound {
  const faint = sound.peak * SILENCE;
  const first = sound.samples.findIndex((sample) => Math.abs(sample) > faint);
  const last = sound.samples.findLastIndex((sample) => Math.abs(sample) > faint);
  const part = sound.cut(Math.max(0, first / RATE - 0.001), Math.min(sound.seconds, last / RATE + 0.01), 0.0008);
  const fade = Math.min(0.15, part.seconds * 0.2);
  return part.gain((time) => Math.min(1, (part.seconds - time) / fade));
}

/** Sets the loudness of a finished sound, in LUFS, without clicks, offset or clipped peaks. */
export function master(channels: readonly Sound[], level: number): Sound[] {
  const looped = channels[0].loops;
  // Loops aren't filtered, since a filter would leave a step between their end and their beginning.
  const ready = carry(channels).map((sound) => {
    const mean = sound.samples.reduce((sum, sample) => sum + sample, 0) / sound.samples.length;
    return looped ? sound.map((sample) => sample - mean) : trim(sound.highpass(28));
  });
  const measured = loudness(ready);
  const now = channels.length > 1 ? Math.max(measured.whole, measured.loudest - DYNAMIC_LIMIT) : measured.loudest;
  const peak = Math.max(...ready.map((sound) => sound.peak));
  const gain = Math.min(10 ** ((level - now) / 20), (CEILING * PEAK_LIMIT) / peak);
  return ready.map((sound) => sound.map((sample) => soften(sample * gain)));
}
