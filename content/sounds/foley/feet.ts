import { recording } from "../kit/recording.ts";
import type { Sound } from "../kit/Sound.ts";

/** Three recorded steps, each at its own pace, make eight. */
const sole = (take: number, speed: number) => recording(`stepHard${1 + (take % 3)}`, speed * (0.93 + 0.02 * take));

/** A foot lands, not a hammer; and below `lowest` (Hz) no phone would play it. */
const landed = (foot: Sound, lowest: number) =>
  foot
    .highpass(lowest)
    .gain((time) => 1 - Math.exp(-time / 0.01))
    .to(1);

/** A hard sole on stone; the slower, the heavier. */
export const shoe = (take: number, speed: number): Sound => landed(sole(take, speed), 250);

/** Far too heavy: the slab gives, and something below it knocks. */
export function paw(take: number): Sound {
  const slab = recording("trapdoor", 0.8 + 0.015 * take);
  const stone = recording(`rock${1 + (take % 3)}`, 0.55);
  return landed(sole(take, 0.45).add(slab, 0, 0.6).add(stone, 0.01, 0.6), 200);
}
