import { noise } from "./noise.ts";
import { RATE, Sound } from "./Sound.ts";

/** Plucked string (Karplus-Strong). `softness` from 0 to 1 makes it duller. */
export function pluck(frequency: number, seconds: number, softness = 0.5): Sound {
  const length = RATE / frequency;
  const finger = noise(length / RATE).lowpass(frequency * (3 + 14 * (1 - softness)));
  const line = new Float32Array(Math.ceil(length) + 2);
  line.set(finger.samples.subarray(0, line.length));
  const keep = Math.exp(-6.91 / (seconds * frequency));
  const blend = 0.5 * softness;
  let write = 0;
  let last = 0;
  // Averaging delays the wave, too.
  const delay = length - blend;
  return Sound.of(seconds, () => {
    const place = (write - delay + 2 * line.length) % line.length;
    const before = Math.floor(place);
    const part = place - before;
    const now = line[before] * (1 - part) + line[(before + 1) % line.length] * part;
    line[write] = keep * (now * (1 - blend) + last * blend);
    last = now;
    write = (write + 1) % line.length;
    return now;
  }).to(1);
}
