import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Makes eight variants of three recorded steps, by their speed. */
const sole = (take: number, speed: number) => recording(`stepHard${1 + (take % 3)}`, speed * (0.93 + 0.02 * take));

/** Softens the attack of a step, and removes everything below `lowest` Hz, which phones can't play. */
const landed = (foot: Sound, lowest: number) =>
  foot
    .highpass(lowest)
    .gain((time) => 1 - Math.exp(-time / 0.01))
    .to(1);

/** Step of a hard sole on stone. `dust`: level of the grit below it. A lower speed makes it heavier. */
export function shoe(take: number, speed: number, dust = 0.2): Sound {
  const grit = recording(`grit${1 + ((take + 1) % 3)}`, speed * 1.3);
  return landed(sole(take, speed).add(grit, 0.02, dust), 150);
}

/** Step of a heavy hunter that moves a stone slab. */
export function paw(take: number): Sound {
  const slab = recording("slab", 0.7 + 0.015 * take).until(0.4, 0.3);
  return landed(sole(take, 0.45).add(slab, 0, 0.3), 120);
}
