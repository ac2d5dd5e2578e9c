import { carry } from "./carry.ts";
import { loudness } from "./loudness.ts";
import { RATE, type Sound } from "./kit/Sound.ts";

/** Highest sample; leaves room for what the encoder adds. */
const CEILING = 0.76;
/** From here on peaks are bent instead of passed. */
const KNEE = 0.55;
/** How far peaks may go over the ceiling before the whole has to become quieter. */
const BENT = 1.6;
/** How far the loudest moment of music may stand out (dB): a bell in a silence must not hurt. */
const SURPRISE = 6;
/** What is fainter than this part of the peak counts as silence. */
const FAINT = 0.0015;

/** Bends peaks round, so that drums can be loud without a crackle. */
function soften(sample: number): number {
  const size = Math.abs(sample);
  if (size <= KNEE) return sample;
  const room = CEILING - KNEE;
  return Math.sign(sample) * (KNEE + room * Math.tanh((size - KNEE) / room));
}

/** Takes silence off both ends and lets the end fade. */
function trim(sound: Sound): Sound {
  const faint = sound.peak * FAINT;
  const first = sound.samples.findIndex((sample) => Math.abs(sample) > faint);
  const last = sound.samples.findLastIndex((sample) => Math.abs(sample) > faint);
  const part = sound.cut(Math.max(0, first / RATE - 0.001), Math.min(sound.seconds, last / RATE + 0.01), 0.0008);
  const fade = Math.min(0.15, part.seconds * 0.2);
  return part.gain((time) => Math.min(1, (part.seconds - time) / fade));
}

/** Brings a finished sound to its loudness, without clicks, hum at 0 Hz or clipped peaks. */
export function master(channels: readonly Sound[], level: number): Sound[] {
  const looped = channels[0].loops;
  // A filter would leave a step where a loop's end meets its beginning.
  const ready = carry(channels).map((sound) => {
    const mean = sound.samples.reduce((sum, sample) => sum + sample, 0) / sound.samples.length;
    return looped ? sound.map((sample) => sample - mean) : trim(sound.highpass(28));
  });
  const measured = loudness(ready);
  const now = channels.length > 1 ? Math.max(measured.whole, measured.loudest - SURPRISE) : measured.loudest;
  const peak = Math.max(...ready.map((sound) => sound.peak));
  const gain = Math.min(10 ** ((level - now) / 20), (CEILING * BENT) / peak);
  return ready.map((sound) => sound.map((sample) => soften(sample * gain)));
}
