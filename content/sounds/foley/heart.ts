import { decay } from "../kit/curves.ts";
import { noise } from "../kit/noise.ts";
import { recording } from "../kit/recording.ts";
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

/** One beat, as an instrument of the music: the big valves, then the small ones. */
export const heart = (): Sound => valve(66).add(valve(92), 0.27, 0.65).to(1);

/** Where a phone can play a heart (Hz). */
const RIBS = 620;

/** One recorded beat, as it is heard in one's own ears. */
export function heartbeat(): Sound {
  const beat = recording("heart");
  const ribs = beat.gain((time) => Math.sin(2 * Math.PI * RIBS * time)).to(1);
  return beat.drive(2).highpass(110).add(ribs, 0, 0.5).to(1);
}
