/** Faults of the player's picture. */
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

/** Duration of a fault, in ticks: in all, out of how many, and the longest at once. */
export interface Share {
  sum: number;
  of: number;
  longest: number;
}

/** One occurrence of a fault. */
export interface Moment {
  fault: Fault;
  /** Time in the match at which it began. */
  second: number;
  /** Duration. */
  seconds: number;
  /** Places of the player and the camera. */
  feet: string;
  camera: string;
  why: string;
}

export interface CameraReport {
  shares: Record<Fault, Share>;
  moments: Moment[];
  /** Mean time of the camera's scripts in a tick, in ms, without the slowest 5 % and the first minute of a thread. */
  cost: number;
}
