import type { Pose } from "../motion/Pose.ts";

/** Stooped, head low between the shoulders, claws hanging ready. */
export const LURK: Pose = {
  hips: [0, -0.16, -0.02],
  hipsTurn: [14, 0, 0],
  spine: [16, 0, 0],
  chest: [12, 0, 0],
  neck: [2, 0, 0],
  head: [-34, 0, 0],
  jaw: 4,
  shrug: 6,
  handsPlanted: 0,
  handL: [0.46, 1.06, 0.12],
  handR: [-0.46, 1.06, 0.12],
  elbowL: [1, 0.1, -0.7],
  elbowR: [-1, 0.1, -0.7],
  wristL: [-14, 0, -10],
  wristR: [-14, 0, 10],
  gripL: 16,
  gripR: 16,
  footL: [0.08, 0, 0.06],
  footR: [-0.08, 0, -0.06],
  footTurnL: [0, 16, 0],
  footTurnR: [0, -16, 0],
  kneeL: [0.4, 0, 1],
  kneeR: [-0.4, 0, 1],
};

/** Bounding after its prey. */
export const HUNT: Pose = {
  ...LURK,
  hips: [0, -0.2, 0],
  hipsTurn: [24, 0, 0],
  spine: [16, 0, 0],
  chest: [8, 0, 0],
  neck: [-8, 0, 0],
  head: [-36, 0, 0],
  jaw: 12,
  handL: [0.44, 1.2, 0.3],
  handR: [-0.44, 1.2, 0.3],
  footL: [0, 0, -0.14],
  footR: [0, 0, -0.14],
  footTurnL: [0, 6, 0],
  footTurnR: [0, -6, 0],
  kneeL: [0.15, 0, 1],
  kneeR: [-0.15, 0, 1],
};
