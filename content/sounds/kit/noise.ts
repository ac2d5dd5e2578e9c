import { dice } from "./dice.ts";
import { Sound } from "./Sound.ts";

/** White noise. */
export function noise(seconds: number): Sound {
  return Sound.of(seconds, () => dice.between(-1, 1));
}

/** Low noise that gets quieter above a frequency. */
export function rumble(seconds: number, above = 60): Sound {
  return noise(seconds).lowpass(above, 0.5).highpass(18).to(1);
}

/** Smooth random curve between 0 and 1 that changes its direction about so many times a second. */
export function unrest(seconds: number, perSecond: number): Sound {
  const stops = Array.from({ length: Math.ceil(seconds * perSecond) + 2 }, dice.roll);
  return Sound.of(seconds, (time) => {
    const place = time * perSecond;
    const index = Math.floor(place);
    const part = 0.5 - 0.5 * Math.cos(Math.PI * (place - index));
    return stops[index] + (stops[index + 1] - stops[index]) * part;
  });
}
