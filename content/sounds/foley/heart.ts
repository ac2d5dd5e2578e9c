import { decay } from "../kit/curves.ts";
import { noise } from "../kit/noise.ts";
import type { Sound } from "../kit/Sound.ts";
import { thud } from "./impacts.ts";

/** Valves that shut, and the chest around them: without it a phone would play nothing. */
const valve = (frequency: number): Sound => {
  const chest = noise(0.2).bandpass(360, 1.4).gain(decay(0.2)).to(1);
  const ribs = noise(0.06)
    .bandpass(frequency * 11, 3)
    .gain(decay(0.08))
    .to(1);
  return thud(frequency, 0.18).highpass(80).gain(0.5).add(chest, 0, 0.7).lowpass(900).add(ribs, 0.004, 0.5);
};

/** One beat: the big valves, then the small ones. */
export const heart = (): Sound => valve(66).add(valve(92), 0.27, 0.65).to(1);
