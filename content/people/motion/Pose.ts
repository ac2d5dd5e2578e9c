import type { Point } from "../../gltf/MeshBuilder.ts";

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
  /** Degrees that a hunter's mouth is open. Hiders look afraid with a few, and smile below 0. */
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
  /** Where what the right hand holds points to, in the character's space. The longer, the more it counts: [0, 0, 0] leaves it to the wrist. */
  aimR: Point;
  /** Degrees that each joint of the fingers bends: 0 is a flat hand, 80 a fist. */
  gripL: number;
  gripR: number;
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
