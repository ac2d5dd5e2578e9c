import { noise } from "./noise.ts";
import { RATE, Sound } from "./Sound.ts";

/** A plucked string: a wave runs up and down it and loses its edge on the way. `softness` 0 to 1 dulls finger and string. */
export function pluck(frequency: number, seconds: number, softness = 0.5): Sound {
  const length = RATE / frequency;
  const finger = noise(length / RATE).lowpass(frequency * (3 + 14 * (1 - softness)));
  const line = new Float32Array(Math.ceil(length) + 2);
  line.set(finger.samples.subarray(0, line.length));
  const keep = Math.exp(-6.91 / (seconds * frequency));
  const blend = 0.5 * softness;
  let write = 0;
  let last = 0;
  // Rounding and averaging delay the wave too; the rest is the line's length.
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
