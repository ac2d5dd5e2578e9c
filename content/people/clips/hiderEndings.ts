import type { ClipPlan } from "../motion/ClipPlan.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import { STAND_POSE } from "./hiderPoses.ts";

/** Clips for the results of a match. */
export const HIDER_ENDINGS: readonly ClipPlan[] = [
  {
    // Lost: hanging head, one hand holds the other arm, and a sob now and then.
    name: "mourn",
    length: 3600,
    loop: true,
    poseAt: interpolatePoses(
      {
        ...STAND_POSE,
        jaw: 4,
        hips: [0.02, -0.045, -0.01],
        hipsTurn: [2, 0, 3],
        spine: [7, 0, -2],
        chest: [9, -4, 0],
        // Keeps the face in the light.
        neck: [4, 0, 0],
        head: [-14, 8, 9],
        handL: [0.17, 0.86, 0.1],
        handR: [0.09, 1.03, 0.17],
        elbowL: [0.7, 0, -1],
        elbowR: [-1, -0.5, 0.2],
        gripL: 24,
        gripR: 50,
        footL: [-0.02, 0, 0.03],
        footR: [0.01, 0, -0.02],
        footTurnL: [0, -6, 0],
        footTurnR: [0, 2, 0],
        kneeL: [-0.2, 0, 1],
        kneeR: [0.16, 0, 1],
      },
      [
        [0, { chest: [9, -4, 0], shrug: 0, head: [-14, 8, 9] }],
        [0.9, { chest: [10, -4, 0], shrug: -4, head: [-10, 8, 10] }],
        [1.3, { chest: [5, -4, 0], shrug: 12, head: [-13, 4, 8] }],
        [1.5, { chest: [9, -4, 0], shrug: 3, head: [-10, 4, 8] }],
        [1.75, { chest: [6, -4, 0], shrug: 11, head: [-12, 2, 8] }],
        [2.3, { chest: [11, -4, 0], shrug: -4, head: [-8, 0, 8] }],
      ],
      3.6,
    ),
  },
  {
    // Escaped: raises both fists, hops, and breathes out.
    name: "cheer",
    length: 2400,
    loop: true,
    poseAt: interpolatePoses(
      { ...STAND_POSE, jaw: -9, gripL: 80, gripR: 80, elbowL: [1, -0.2, 0], elbowR: [-1, -0.2, 0] },
      [
        [0, { hips: [0, -0.03, 0], spine: [2, 0, 0], chest: [0, 0, 0], head: [-8, 0, 5], handL: [0.2, 1.14, 0.2], handR: [-0.2, 1.14, 0.2], footL: [0.03, 0, 0], footR: [-0.03, 0, 0] }],
        [0.3, { hips: [0, -0.13, 0], spine: [14, 0, 0], chest: [8, 0, 0], head: [-14, 0, 0], handL: [0.2, 1.06, 0.18], handR: [-0.2, 1.06, 0.18] }],
        [0.56, { hips: [0, 0.09, 0], spine: [-4, 0, 0], chest: [-9, 0, 0], head: [-14, 0, 0], handL: [0.29, 1.6, 0.06], handR: [-0.29, 1.6, 0.06], footL: [0.03, 0.09, -0.03], footR: [-0.03, 0.11, -0.06], footTurnL: [40, 9, 0], footTurnR: [46, -9, 0] }],
        [0.8, { hips: [0, -0.09, 0], spine: [3, 0, 0], chest: [-5, 0, 0], head: [-12, 0, 0], handL: [0.31, 1.57, 0.06], handR: [-0.31, 1.57, 0.06], footL: [0.03, 0, 0], footR: [-0.03, 0, 0], footTurnL: [0, 9, 0], footTurnR: [0, -9, 0] }],
        [1.1, { hips: [0.02, -0.03, 0], chest: [-8, 6, 0], head: [-12, 6, 6], handL: [0.3, 1.6, 0.05], handR: [-0.3, 1.55, 0.07] }],
        [1.6, { hips: [-0.02, -0.03, 0], chest: [-7, -6, 0], head: [-12, -6, -5], handL: [0.3, 1.55, 0.07], handR: [-0.3, 1.6, 0.05] }],
      ],
      2.4,
    ),
    events: [{ at: 0.78, name: "step" }],
  },
];
