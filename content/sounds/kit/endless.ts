import type { Sound } from "./Sound.ts";

/** Makes a loop of a sound without rhythm, such as wind or water, by a cross-fade of `over` seconds. */
export function endless(seconds: number, make: (seconds: number) => Sound, over = 1): Sound {
  const sides = (time: number) => Math.sin((Math.PI / 2) * Math.max(0, Math.min(1, time / over, (seconds + over - time) / over)));
  return make(seconds + over)
    .cut(0, seconds + over, 0.0001)
    .gain(sides)
    .loop(seconds);
}
