import type { Point } from '../../gltf/MeshBuilder.ts';

/**
 * One moment of a clip. Lengths in metres, turns in degrees [forward, left, towards the right shoulder]
 * as Euler angles in the order YXZ, each against the part it hangs on.
 */
export interface Pose {
  /** Moves the hips from where they rest. */
  hips: Point;
  hipsTurn: Point;
  spine: Point;
  chest: Point;
  neck: Point;
  head: Point;
  /** Degrees that the mouth is open. */
  jaw: number;
  /** Raises the shoulders, degrees. */
  shrug: number;
  /** Where the wrists are, as if the chest were at rest: they go along with it. */
  handL: Point;
  handR: Point;
  /** 1: the hands stay on the ground, whatever the chest does. */
  handsPlanted: number;
  /** Which way the elbows point. */
  elbowL: Point;
  elbowR: Point;
  wristL: Point;
  wristR: Point;
  /** Balls of the feet, moved from where they rest. */
  footL: Point;
  footR: Point;
  /** Turn of the soles against the ground; a positive first angle lifts the heel. */
  footTurnL: Point;
  footTurnR: Point;
  /** Which way the knees point. */
  kneeL: Point;
  kneeR: Point;
}

export type PoseChange = Partial<Pose>;

/** The other foot's and hand's turn: swaps left and right. */
export function mirrored(pose: PoseChange): PoseChange {
  const turned: Record<string, unknown> = {};
  const flipAt = (point: Point): Point => [-point[0], point[1], point[2]];
  const flipTurn = (turn: Point): Point => [turn[0], -turn[1], -turn[2]];
  for (const [key, value] of Object.entries(pose)) {
    const other = key.endsWith('L') ? `${key.slice(0, -1)}R` : key.endsWith('R') ? `${key.slice(0, -1)}L` : key;
    const isPlace = /^(hips|hand[LR]|elbow[LR]|foot[LR]|knee[LR])$/.test(key);
    turned[other] = typeof value === 'number' ? value : isPlace ? flipAt(value as Point) : flipTurn(value as Point);
  }
  return turned as PoseChange;
}
