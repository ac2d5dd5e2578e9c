/** Light that runs along veins: metres a second, and from one wave to the next. */
const SPEED = 5;
const APART = 8;

export const veinWave = {
  speed: SPEED,
  apart: APART,
  /** How long ago the last wave came to where the veins lead, as a share of the time between two. */
  at: (seconds: number): number => ((seconds * SPEED) / APART) % 1,
};
