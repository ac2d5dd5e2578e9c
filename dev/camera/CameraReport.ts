/** What the picture may do wrong. */
export const FAULTS = [
  "unseen",
  "unseen after a hit",
  "near",
  "behind a wall",
  "steep",
  "jump",
  "foe unseen",
  "victim unseen",
  "crowded",
  "head in a wall",
  "hand in a wall",
] as const;
export type Fault = (typeof FAULTS)[number];

/** In ticks: how long it lasted in all, out of how many, and the longest time at once. */
export interface Share {
  sum: number;
  of: number;
  longest: number;
}

/** When it went wrong. */
export interface Moment {
  fault: Fault;
  /** Of the match, and how many of them it lasted. */
  second: number;
  seconds: number;
  /** Where the player and the camera were. */
  feet: string;
  camera: string;
  why: string;
}

export interface CameraReport {
  shares: Record<Fault, Share>;
  moments: Moment[];
  /** ms that the camera worked in a tick, without the slowest twentieth, which other programs disturbed, and without the first minute that a thread plays. */
  cost: number;
}
