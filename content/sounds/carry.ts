import { loudness } from "./loudness.ts";
import { Sound } from "./kit/Sound.ts";

/** Frequency below which a small phone hardly plays anything, in Hz. */
const PHONE_CUTOFF = 600;
/** Centre of the raised range, where phones are loudest, in Hz. */
const BOOST_FREQUENCY = 1050;
/** Greatest loss of loudness on a phone, in dB. */
const LOSS_LIMIT = 4.5;
/** Step and maximum of the boost, as factors. */
const BOOST_STEP = 0.5;
const BOOST_LIMIT = 6;

const byPhone = (sound: Sound) => sound.highpass(PHONE_CUTOFF).highpass(PHONE_CUTOFF);

/** Applies a filter. A loop passes it twice, so that its end still meets its beginning. */
function seamless(sound: Sound, change: (sound: Sound) => Sound): Sound {
  if (!sound.loops) return change(sound);
  const { length } = sound.samples;
  const twice = new Float32Array(2 * length);
  twice.set(sound.samples);
  twice.set(sound.samples, length);
  const changed = new Sound(change(new Sound(twice)).samples.slice(length));
  changed.loops = true;
  return changed;
}

/** Raises a sound between 600 and 2000 Hz until phones play it loud enough. */
export function carry(channels: readonly Sound[]): Sound[] {
  const kind = channels.length > 1 ? "whole" : "loudest";
  const voices = channels.map((sound) => seamless(sound, (whole) => whole.bandpass(BOOST_FREQUENCY, 0.6)));
  const lifted = (amount: number) =>
    channels.map((sound, side) => {
      const { samples } = voices[side];
      const louder = new Sound(sound.samples.map((sample, i) => sample + amount * samples[i]));
      louder.loops = sound.loops;
      return louder;
    });
  let amount = 0;
  let now = lifted(amount);
  while (amount < BOOST_LIMIT && loudness(now)[kind] - loudness(now.map(byPhone))[kind] > LOSS_LIMIT) now = lifted((amount += BOOST_STEP));
  return now;
}
