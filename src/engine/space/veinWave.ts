const WAVE_SPEED = 5; // m/s
const WAVE_LENGTH = 8; // m

/** Waves of light that run along veins. */
export const veinWave = {
  speed: WAVE_SPEED,
  apart: WAVE_LENGTH,
  /** Time since the last wave reached the goal, as a share of the time between two. */
  at: (seconds: number): number => ((seconds * WAVE_SPEED) / WAVE_LENGTH) % 1,
};
