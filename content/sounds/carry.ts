import { loudness } from "./loudness.ts";
import { Sound } from "./kit/Sound.ts";

/** A small phone's speaker gives back hardly anything below this (Hz). */
const DEAF_BELOW = 600;
/** Where its small cone is loudest, and the ear keenest to tell things apart (Hz). */
const VOICE = 1050;
/** How much fainter (dB) a phone may play a sound than headphones do. */
const LOST = 4.5;
const STEP = 0.5;
const MOST = 6;

const byPhone = (sound: Sound) => sound.highpass(DEAF_BELOW).highpass(DEAF_BELOW);

/** Changes a sound; a loop goes twice through the change, so that its end still meets its beginning. */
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

/** Lifts what a sound has between 600 and 2000 Hz until a phone gives enough of it back. */
export function carry(channels: readonly Sound[]): Sound[] {
  const kind = channels.length > 1 ? "whole" : "loudest";
  const voices = channels.map((sound) => seamless(sound, (whole) => whole.bandpass(VOICE, 0.6)));
  const lifted = (amount: number) =>
    channels.map((sound, side) => {
      const { samples } = voices[side];
      const louder = new Sound(sound.samples.map((sample, i) => sample + amount * samples[i]));
      louder.loops = sound.loops;
      return louder;
    });
  let amount = 0;
  let now = lifted(amount);
  while (amount < MOST && loudness(now)[kind] - loudness(now.map(byPhone))[kind] > LOST) now = lifted((amount += STEP));
  return now;
}
