import type { Pose } from "../motion/Pose.ts";

export const STAND: Pose = {
  hips: [0, -0.012, 0], hipsTurn: [0, 0, 0], spine: [3, 0, 0], chest: [2, 0, 0], neck: [5, 0, 0], head: [-6, 0, 0],
  jaw: 0, shrug: 0, handsPlanted: 0,
  handL: [0.225, 0.825, 0.05], handR: [-0.225, 0.825, 0.05],
  elbowL: [0.6, 0, -1], elbowR: [-0.6, 0, -1], wristL: [0, 0, -8], wristR: [0, 0, 8],
  footL: [0.015, 0, 0.01], footR: [-0.015, 0, -0.01], footTurnL: [0, 9, 0], footTurnR: [0, -9, 0],
  kneeL: [0.15, 0, 1], kneeR: [-0.15, 0, 1],
};

/** Leaning into a run, fists up. */
export const RUNNING: Pose = {
  ...STAND,
  hips: [0, -0.085, 0], hipsTurn: [10, 0, 0], spine: [7, 0, 0], chest: [5, 0, 0], neck: [0, 0, 0], head: [-16, 0, 0],
  handL: [0.19, 1.0, 0.14], handR: [-0.19, 1.0, 0.14], elbowL: [0.45, 0, -1], elbowR: [-0.45, 0, -1],
  footL: [-0.03, 0, -0.1], footR: [0.03, 0, -0.1], footTurnL: [0, 2, 0], footTurnR: [0, -2, 0], kneeL: [0.03, 0, 1], kneeR: [-0.03, 0, 1],
};

/** On one bent knee behind something low, one hand near the ground. */
export const CROUCH: Pose = {
  ...STAND,
  hips: [0, -0.4, -0.04], hipsTurn: [14, 0, 0], spine: [14, 0, 0], chest: [10, 0, 0], neck: [-8, 0, 0], head: [-22, 0, 0],
  handL: [0.16, 0.9, 0.3], handR: [-0.2, 0.84, 0.26], elbowL: [1, -0.2, -0.4], elbowR: [-1, -0.2, -0.4],
  footL: [0.03, 0, 0.16], footR: [-0.03, 0, -0.17], footTurnL: [0, 10, 0], footTurnR: [42, -8, 0],
  kneeL: [0.35, 0, 1], kneeR: [-0.35, 0, 1],
};

/** Bent low on both feet. */
export const SNEAK: Pose = {
  ...CROUCH,
  hips: [0, -0.25, -0.06], hipsTurn: [20, 0, 0], spine: [14, 0, 0], chest: [8, 0, 0], neck: [-10, 0, 0], head: [-24, 0, 0],
  handL: [0.2, 0.98, 0.27], handR: [-0.2, 0.98, 0.27],
  footL: [0.02, 0, -0.04], footR: [-0.02, 0, -0.04], footTurnL: [0, 4, 0], footTurnR: [0, -4, 0], kneeL: [0.2, 0, 1], kneeR: [-0.2, 0, 1],
};

/** Face down on the floor, propped on the forearms. */
export const PRONE: Pose = {
  ...STAND,
  hips: [0, -0.72, 0], hipsTurn: [86, 0, 0], spine: [-12, 0, 0], chest: [-16, 0, 0], neck: [-22, 0, 0], head: [-30, 0, 0],
  handsPlanted: 1, handL: [0.2, 0.045, 0.66], handR: [-0.2, 0.045, 0.56], elbowL: [1, -0.15, -0.5], elbowR: [-1, -0.15, -0.5],
  footL: [0.05, 0.03, -0.93], footR: [-0.05, 0.03, -0.9], footTurnL: [80, 14, 0], footTurnR: [80, -14, 0],
  kneeL: [0.5, -1, 0], kneeR: [-0.5, -1, 0],
};
