import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Three recorded steps, each at its own pace, make eight. */
const sole = (take: number, speed: number) => recording(`stepHard${1 + (take % 3)}`, speed * (0.93 + 0.02 * take));

/** A foot lands, not a hammer; and below `lowest` (Hz) no phone would play it. Bent waves would make shots of steps. */
const landed = (foot: Sound, lowest: number) =>
  foot
    .highpass(lowest)
    .gain((time) => 1 - Math.exp(-time / 0.01))
    .to(1);

/** A hard sole on stone, and a little `dust` below it; the slower, the heavier. */
export function shoe(take: number, speed: number, dust = 0.2): Sound {
  const grit = recording(`grit${1 + ((take + 1) % 3)}`, speed * 1.3);
  return landed(sole(take, speed).add(grit, 0.02, dust), 150);
}

/** Far too heavy: the slab below it gives. */
export function paw(take: number): Sound {
  const slab = recording("slab", 0.7 + 0.015 * take).until(0.4, 0.3);
  return landed(sole(take, 0.45).add(slab, 0, 0.3), 120);
}
