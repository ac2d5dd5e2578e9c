import type { ClipPlan } from "../motion/ClipPlan.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import type { Pose } from "../motion/Pose.ts";
import { CROUCH_POSE, PRONE_POSE, SNEAK_POSE, STAND_POSE } from "./hiderPoses.ts";

/**
 * Pose of a hider that a blow from behind throws forwards: the hips are ahead of the feet, one arm flies up, the other
 * trails behind with a leg.
 */
const STRUCK_POSE: Pose = {
  ...STAND_POSE,
  jaw: 9,
  // Off both feet and to the left, since the attacker steps to the right and keeps the hider in view.
  hips: [0.22, 0.06, 0.4],
  hipsTurn: [30, 12, 0],
  spine: [10, 0, 0],
  chest: [-2, 12, 0],
  head: [-34, 0, 14],
  gripL: -6,
  gripR: -6,
  elbowL: [1, -0.4, -0.2],
  elbowR: [-1, 0.2, -0.6],
  handL: [0.3, 1.72, 0.12],
  handR: [-0.42, 0.98, -0.3],
  footL: [0.24, 0.36, -0.34],
  footTurnL: [64, 9, 0],
  footR: [0.14, 0.14, 0.04],
  footTurnR: [40, -9, 0],
};

export const HIDER_HURT: readonly ClipPlan[] = [
  {
    // Into a hide point: a look back, and a step up.
    name: "hide",
    alsoAs: ["wardrobe_in"],
    length: 1533,
    poseAt: interpolatePoses(STAND_POSE, [
      [
        0,
        {
          hips: [0, -0.02, 0],
          head: [-4, 40, 0],
          handL: [0.22, 0.84, 0.08],
          handR: [-0.22, 0.84, 0.08],
          footL: [0.015, 0, 0],
          footR: [-0.015, 0, 0],
          spine: [4, 0, 0],
          chest: [2, 0, 0],
          footTurnR: [0, -9, 0],
        },
      ],
      [0.4, { head: [-4, -30, 0], handR: [-0.08, 1.16, 0.38], handL: [0.2, 1.1, 0.34], hips: [0, -0.06, 0], spine: [10, 0, 0] }],
      [
        0.8,
        {
          head: [-6, 0, 0],
          footL: [0.015, 0.16, 0.26],
          hips: [0, -0.06, 0.12],
          handL: [0.26, 1.18, 0.3],
          handR: [-0.26, 1.18, 0.3],
          spine: [16, 0, 0],
        },
      ],
      [
        1.15,
        {
          footL: [0.015, 0.02, 0.34],
          footR: [-0.015, 0.12, 0.1],
          footTurnR: [24, -9, 0],
          hips: [0, -0.12, 0.28],
          spine: [14, 0, 0],
          chest: [8, 0, 0],
        },
      ],
      [
        1.533,
        {
          footL: [0.015, 0, 0.34],
          footR: [-0.015, 0, 0.3],
          footTurnR: [0, -9, 0],
          hips: [0, -0.14, 0.3],
          spine: [10, 0, 0],
          chest: [12, 0, 0],
          head: [4, 0, 0],
          handL: [0.1, 1.1, 0.22],
          handR: [-0.1, 1.1, 0.22],
        },
      ],
    ]),
  },
  {
    name: "wardrobe_single_in",
    length: 1533,
    poseAt: interpolatePoses(STAND_POSE, [
      [0, { hips: [0, -0.02, 0], spine: [4, 0, 0], head: [-4, 0, 0], handL: [0.22, 0.84, 0.08], handR: [-0.22, 0.84, 0.08] }],
      [0.45, { handL: [0.16, 1.2, 0.36], handR: [-0.16, 1.2, 0.36], spine: [8, 0, 0] }],
      [0.95, { hips: [0, -0.2, 0.1], spine: [24, 0, 0], head: [-20, 0, 0], handL: [0.26, 1.1, 0.3], handR: [-0.26, 1.1, 0.3] }],
      [1.533, { hips: [0, -0.3, 0.12], spine: [26, 0, 0], head: [-10, 0, 0], handL: [0.1, 1.08, 0.26], handR: [-0.1, 1.08, 0.26] }],
    ]),
  },
  {
    name: "leave",
    length: 3267,
    poseAt: interpolatePoses(STAND_POSE, [
      [
        0,
        {
          hips: [0, -0.14, -0.24],
          spine: [12, 0, 0],
          chest: [10, 0, 0],
          head: [2, 0, 0],
          handL: [0.1, 1.1, 0.22],
          handR: [-0.1, 1.1, 0.22],
          footL: [0.015, 0, -0.24],
          footR: [-0.015, 0, -0.26],
        },
      ],
      [0.7, { handL: [0.12, 1.2, 0.38], handR: [-0.12, 1.2, 0.38], head: [-6, 24, 0], hips: [0, -0.12, -0.2] }],
      [1.2, { head: [-8, -30, 0], footL: [0.015, 0, -0.24], hips: [0, -0.1, -0.18] }],
      [
        1.6,
        { footL: [0.015, 0.14, -0.04], hips: [0, -0.07, -0.08], head: [-6, -10, 0], handL: [0.26, 1.1, 0.26], handR: [-0.26, 1.1, 0.26] },
      ],
      [2, { footL: [0.015, 0, 0.04], footR: [-0.015, 0.02, -0.24], hips: [0, -0.06, 0], head: [-6, 34, 0] }],
      [2.4, { footR: [-0.015, 0.1, -0.1], head: [-6, -20, 0], spine: [8, 0, 0], chest: [4, 0, 0] }],
      [3.267, STAND_POSE],
    ]),
    events: [
      { at: 2, name: "step" },
      { at: 2.8, name: "step" },
    ],
  },
  {
    // Thrown forwards, stumbles a few steps, and regains balance.
    name: "hit1",
    length: 1500,
    poseAt: interpolatePoses(STAND_POSE, [
      [0, STRUCK_POSE],
      [0.15, { ...STRUCK_POSE, head: [-38, 0, 16], hips: [0.26, 0.04, 0.44], handL: [0.46, 1.5, 0.3], handR: [-0.5, 1.14, -0.26] }],
      [
        0.38,
        {
          hips: [0.18, -0.27, 0.24],
          hipsTurn: [38, 14, -15],
          spine: [20, 0, -8],
          chest: [8, -14, 0],
          head: [-30, -6, 4],
          gripL: 10,
          gripR: 10,
          handL: [0.56, 1.24, 0.36],
          handR: [-0.58, 1.34, -0.1],
          footL: [0.12, 0.04, -0.4],
          footR: [0.06, 0, 0.24],
          footTurnL: [50, 9, 0],
          footTurnR: [0, -9, 0],
        },
      ],
      [
        0.7,
        {
          hips: [-0.1, -0.25, 0.08],
          hipsTurn: [32, -14, 15],
          spine: [20, 0, 8],
          chest: [8, 14, 0],
          head: [-26, 6, -4],
          handL: [0.48, 1.08, -0.12],
          handR: [-0.4, 1, 0.4],
          footL: [0.04, 0, 0.22],
          footR: [-0.03, 0.04, -0.36],
          footTurnL: [0, 9, 0],
          footTurnR: [46, -9, 0],
        },
      ],
      [
        1.05,
        {
          hips: [0.04, -0.2, 0.02],
          hipsTurn: [26, 0, -8],
          spine: [24, 0, 0],
          chest: [16, 0, 0],
          head: [-10, 0, 10],
          // One hand holds the wound.
          handL: [0.06, 1.02, 0.2],
          handR: [-0.36, 0.86, 0.24],
          footL: [0.02, 0, 0.06],
          footR: [-0.03, 0, 0.1],
          footTurnR: [0, -9, 0],
        },
      ],
      [1.5, { ...STAND_POSE }],
    ]),
  },
  {
    // The last blow: thrown forwards onto the knees, and flat on the floor at 0.85 s.
    name: "hit_down",
    length: 1500,
    poseAt: interpolatePoses(STAND_POSE, [
      [0, STRUCK_POSE],
      [0.15, { ...STRUCK_POSE, head: [-38, 0, 16], hips: [0.26, 0.02, 0.44], handL: [0.4, 1.4, 0.42], handR: [-0.46, 1.16, -0.1] }],
      [
        0.45,
        {
          hips: [0, -0.42, 0.06],
          hipsTurn: [26, 6, 0],
          spine: [10, 0, 0],
          chest: [6, 0, 0],
          head: [6, 0, 10],
          handL: [0.36, 0.96, 0.42],
          handR: [-0.38, 1, 0.36],
          footL: [0.05, 0.03, -0.36],
          footR: [-0.05, 0.03, -0.3],
          footTurnL: [60, 12, 0],
          footTurnR: [60, -12, 0],
        },
      ],
      [0.85, { ...PRONE_POSE, hips: [0, -0.735, 0], head: [12, 20, 12], neck: [-6, 10, 0], chest: [-2, 0, 4] }],
      [1, { ...PRONE_POSE, hips: [0, -0.7, 0], head: [-4, 20, 12], neck: [-8, 10, 0], chest: [-6, 0, 6] }],
      [1.5, { ...PRONE_POSE, hips: [0, -0.73, 0], head: [-6, 20, 12], neck: [-8, 10, 0], chest: [-4, 0, 6] }],
    ]),
  },
  {
    name: "fall",
    length: 1333,
    loop: true,
    poseAt: interpolatePoses(
      // Looks up for help, and reaches out.
      { ...PRONE_POSE, jaw: 9, handL: [0.26, 0.06, 0.8], handR: [-0.26, 0.045, 0.5] },
      [
        [0, { hips: [0, -0.73, 0], chest: [-18, 0, 6], neck: [-24, 8, 0], head: [-34, 14, 10] }],
        [0.667, { hips: [0, -0.722, 0], chest: [-24, 0, 6], neck: [-28, 6, 0], head: [-36, 10, 10], handL: [0.24, 0.16, 0.88] }],
      ],
      1.333,
    ),
  },
  {
    // Hangs in the air while the soul is drawn out of the chest.
    name: "absorb",
    length: 1067,
    loop: true,
    poseAt: interpolatePoses(
      { ...STAND_POSE, hips: [0, 0.3, 0], hipsTurn: [-14, 0, 0], elbowL: [0.3, -1, 0.2], elbowR: [-0.3, -1, 0.2] },
      [
        [
          0,
          {
            spine: [-10, 4, 0],
            chest: [-12, -4, 0],
            neck: [-8, 0, 0],
            head: [-22, 6, 0],
            handL: [0.46, 1.02, -0.12],
            handR: [-0.48, 1.06, -0.1],
            footL: [0.02, 0.24, 0.16],
            footR: [-0.02, 0.3, 0.08],
            footTurnL: [56, 9, 0],
            footTurnR: [50, -9, 0],
          },
        ],
        [0.27, { handL: [0.49, 1.08, -0.1], handR: [-0.45, 1, -0.12], head: [-32, -4, 4] }],
        [
          0.533,
          {
            hips: [0, 0.335, 0.01],
            spine: [-13, -4, 0],
            chest: [-16, 4, 0],
            handL: [0.45, 1.03, -0.12],
            handR: [-0.48, 1.08, -0.1],
            footL: [0.02, 0.3, 0.1],
            footR: [-0.02, 0.25, 0.16],
            footTurnL: [50, 9, 0],
          },
        ],
        [0.8, { handL: [0.48, 1.1, -0.1], handR: [-0.45, 1.02, -0.12], head: [-28, 5, -4] }],
      ],
      1.067,
    ),
  },
  {
    name: "stun",
    length: 2000,
    loop: true,
    poseAt: interpolatePoses(
      { ...STAND_POSE, spine: [12, 0, 0], neck: [14, 0, 0], handL: [0.26, 0.86, 0.12], handR: [-0.26, 0.86, 0.12] },
      [
        [0, { hips: [0.05, -0.06, 0], hipsTurn: [0, 0, -5], chest: [8, 0, -6], head: [10, 0, -14] }],
        [0.5, { hips: [0, -0.09, 0.05], hipsTurn: [6, 0, 0], chest: [14, 6, 0], head: [20, 10, 0] }],
        [1, { hips: [-0.05, -0.06, 0], hipsTurn: [0, 0, 5], chest: [8, 0, 6], head: [10, 0, 14] }],
        [1.5, { hips: [0, -0.08, -0.05], hipsTurn: [-6, 0, 0], chest: [2, -6, 0], head: [-2, -10, 0] }],
      ],
      2,
    ),
  },
  {
    name: "slip",
    length: 1500,
    poseAt: interpolatePoses(STAND_POSE, [
      [0, { ...STAND_POSE, hips: [0, -0.02, 0] }],
      [
        0.2,
        {
          hips: [0, -0.1, -0.05],
          hipsTurn: [-32, 0, 0],
          footL: [0.02, 0.32, 0.46],
          footTurnL: [-30, 9, 0],
          handL: [0.46, 1.3, 0],
          handR: [-0.46, 1.3, 0],
          head: [26, 0, 0],
        },
      ],
      [
        0.45,
        {
          hips: [0, -0.64, -0.1],
          hipsTurn: [-38, 0, 0],
          spine: [14, 0, 0],
          footL: [0.05, 0.1, 0.66],
          footR: [-0.05, 0.02, 0.5],
          head: [20, 0, 0],
          handL: [0.38, 0.84, -0.3],
          handR: [-0.38, 0.84, -0.3],
        },
      ],
      [
        0.85,
        {
          hips: [0, -0.66, -0.08],
          hipsTurn: [-24, 0, 0],
          spine: [16, 0, 0],
          footL: [0.05, 0, 0.56],
          footTurnL: [-6, 9, 0],
          head: [6, 0, 8],
        },
      ],
      [
        1.5,
        {
          hips: [0, -0.36, -0.04],
          hipsTurn: [12, 0, 0],
          spine: [16, 0, 0],
          head: [-16, 0, 0],
          footL: [0.03, 0, 0.16],
          footR: [-0.03, 0, -0.05],
          footTurnL: [0, 9, 0],
          handL: [0.2, 0.9, 0.26],
          handR: [-0.2, 0.9, 0.26],
        },
      ],
    ]),
  },
  {
    // Holds its breath without moving.
    name: "pause",
    length: 2000,
    loop: true,
    poseAt: interpolatePoses(
      SNEAK_POSE,
      [
        [0, { chest: [8, 0, 0] }],
        [1, { chest: [9, 0, 0] }],
      ],
      2,
    ),
  },
  {
    name: "get_up",
    length: 1400,
    poseAt: interpolatePoses(CROUCH_POSE, [
      [0, PRONE_POSE],
      [0.7, { ...CROUCH_POSE, handsPlanted: 0.4, handL: [0.2, 0.3, 0.4], handR: [-0.2, 0.3, 0.36] }],
      [1.4, STAND_POSE],
    ]),
  },
];
