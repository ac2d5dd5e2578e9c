import { type Moving, RATE, Sound } from "./Sound.ts";

/** Sample of a wave at a phase from 0 to 1. `step`: phase between two samples. */
export type Wave = (phase: number, step: number) => number;

const sine: Wave = (phase) => Math.sin(2 * Math.PI * phase);

/** Correction of a discontinuity against aliasing (PolyBLEP). */
function leap(phase: number, step: number): number {
  if (phase < step) return -((1 - phase / step) ** 2);
  if (phase > 1 - step) return ((phase - 1) / step + 1) ** 2;
  return 0;
}

export const saw: Wave = (phase, step) => 2 * phase - 1 - leap(phase, step);

export function tone(seconds: number, frequency: Moving, wave: Wave = sine, start = 0): Sound {
  let phase = start % 1;
  return Sound.of(seconds, (time) => {
    const step = (typeof frequency === "number" ? frequency : frequency(time)) / RATE;
    const sample = wave(phase, step);
    phase = (phase + step) % 1;
    return sample;
  });
}
