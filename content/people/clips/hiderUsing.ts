import type { ClipPlan } from "../motion/ClipPlan.ts";
import { keyed } from "../motion/keyed.ts";
import type { Pose } from "../motion/Pose.ts";
import { gesture } from "./gesture.ts";
import { CROUCH, STAND } from "./hiderPoses.ts";

const drink = (name: string, from: Pose, rest: Partial<ClipPlan> = {}): ClipPlan =>
  gesture(
    name,
    4000,
    from,
    [
      [0.45, { handR: [-0.2, 0.86, -0.03], chest: [4, -10, 0], head: [6, -14, 0] }],
      [
        0.95,
        {
          handR: [-0.1, 1.18, 0.24],
          handL: [0.1, 1.14, 0.24],
          elbowL: [1, -0.6, 0],
          elbowR: [-1, -0.6, 0],
          head: [14, 0, 0],
          chest: [6, 0, 0],
        },
      ],
      [
        1.4,
        {
          handR: [-0.06, 1.34, 0.2],
          handL: [0.14, 1.1, 0.2],
          elbowR: [-1, 0.1, 0.2],
          wristR: [0, 0, 20],
          head: [-14, 0, 0],
          chest: [-4, 0, 0],
        },
      ],
      [2.1, { handR: [-0.05, 1.39, 0.2], head: [-30, 0, 0], chest: [-10, 0, 0], spine: [-4, 0, 0], elbowR: [-1, 0.4, 0.3] }],
      [2.7, { handR: [-0.05, 1.4, 0.2], head: [-33, 0, 0], chest: [-11, 0, 0] }],
      [3.1, { handR: [-0.2, 1.05, 0.2], head: [10, 0, 0], chest: [8, 0, 0], handL: [0.1, 1.25, 0.18], spine: [5, 0, 0] }],
      [3.5, { handL: [0.12, 1.28, 0.16], head: [2, 6, 0] }],
    ],
    rest,
  );

export const HIDER_USING: readonly ClipPlan[] = [
  drink("usedrug", STAND, { alsoAs: ["drink"] }),
  drink("drink_squat", CROUCH),
  gesture("putdown", 1500, STAND, [
    [
      0.35,
      {
        hips: [0, -0.3, -0.05],
        spine: [24, 0, 0],
        chest: [14, 0, 0],
        handR: [-0.14, 0.86, 0.34],
        handL: [0.14, 0.86, 0.34],
        footL: [0.03, 0, 0.14],
        footR: [-0.03, 0, -0.12],
        footTurnR: [30, -8, 0],
        head: [2, 0, 0],
      },
    ],
    [
      0.6,
      {
        hips: [0, -0.38, -0.05],
        spine: [34, 0, 0],
        chest: [18, 0, 0],
        handR: [-0.1, 0.8, 0.36],
        handL: [0.1, 0.8, 0.36],
        head: [-4, 0, 0],
      },
    ],
    [
      0.95,
      {
        hips: [0, -0.34, -0.05],
        spine: [20, 0, 0],
        handR: [-0.2, 0.92, 0.3],
        handL: [0.2, 0.92, 0.3],
        head: [-14, 0, 0],
        footL: [0.03, 0, 0.14],
        footR: [-0.03, 0, -0.12],
        footTurnR: [30, -8, 0],
      },
    ],
  ]),
  // Gathers at the chest, then thrusts upwards: the moment is at 0.82 s.
  gesture("useartifact", 1833, STAND, [
    [
      0.35,
      {
        handR: [-0.06, 1.02, 0.24],
        handL: [0.06, 1.02, 0.24],
        elbowL: [1, -0.5, -0.2],
        elbowR: [-1, -0.5, -0.2],
        hips: [0, -0.09, -0.02],
        spine: [14, 0, 0],
        chest: [10, 0, 0],
        head: [8, 0, 0],
        kneeL: [0.4, 0, 1],
        kneeR: [-0.4, 0, 1],
      },
    ],
    [0.7, { handR: [-0.06, 1.0, 0.22], hips: [0, -0.12, -0.02] }],
    [
      0.85,
      {
        handR: [-0.12, 1.64, 0.14],
        handL: [0.34, 0.98, -0.04],
        elbowR: [-1, -0.2, 0],
        hips: [0, 0.0, 0.03],
        spine: [-8, 0, 0],
        chest: [-10, 8, 0],
        head: [-22, 0, 0],
        footTurnR: [14, -9, 0],
      },
    ],
    [
      1.3,
      {
        handR: [-0.13, 1.65, 0.12],
        handL: [0.32, 0.97, -0.04],
        chest: [-8, 8, 0],
        head: [-20, 0, 0],
        footTurnR: [14, -9, 0],
        spine: [-7, 0, 0],
        hips: [0, -0.004, 0.03],
      },
    ],
  ]),
  gesture("userelic", 2433, STAND, [
    [
      0.5,
      {
        handR: [-0.05, 1.16, 0.32],
        handL: [0.05, 1.12, 0.3],
        elbowL: [1, -0.8, 0],
        elbowR: [-1, -0.8, 0],
        head: [14, 0, 0],
        chest: [5, 0, 0],
      },
    ],
    [0.95, { handR: [-0.05, 1.14, 0.28], handL: [0.05, 1.1, 0.27], head: [16, 0, 0], hips: [0, -0.05, -0.01] }],
    [
      1.1,
      {
        handR: [-0.2, 1.24, 0.36],
        handL: [0.2, 1.24, 0.36],
        head: [-12, 0, 0],
        chest: [-6, 0, 0],
        hips: [0, 0, 0.015],
        wristL: [-40, 0, -8],
        wristR: [-40, 0, 8],
      },
    ],
    [
      1.75,
      {
        handR: [-0.24, 1.24, 0.33],
        handL: [0.24, 1.24, 0.33],
        head: [-14, 0, 0],
        chest: [-6, 0, 0],
        wristL: [-40, 0, -8],
        wristR: [-40, 0, 8],
      },
    ],
  ]),
  // An overarm throw that lets go at 0.83 s.
  gesture("usersmoke", 1567, STAND, [
    [0.3, { handR: [-0.22, 0.9, 0.1], chest: [2, -8, 0], hips: [0, -0.03, 0] }],
    [
      0.65,
      {
        handR: [-0.3, 1.42, -0.22],
        elbowR: [-1, -0.1, -0.3],
        handL: [0.2, 1.2, 0.3],
        chest: [-8, -34, 0],
        spine: [-4, -10, 0],
        hips: [0, -0.06, -0.05],
        head: [-4, 30, 0],
        footL: [0.03, 0, 0.2],
        footR: [-0.02, 0, -0.08],
      },
    ],
    [
      0.84,
      {
        handR: [-0.12, 1.42, 0.36],
        elbowR: [-1, 0.2, 0],
        handL: [0.26, 0.96, 0.02],
        chest: [14, 24, 0],
        spine: [8, 10, 0],
        hips: [0, -0.07, 0.08],
        head: [-12, -22, 0],
        footTurnR: [36, -9, 0],
      },
    ],
    [
      1.08,
      {
        handR: [0.06, 0.92, 0.3],
        chest: [18, 30, 0],
        spine: [10, 8, 0],
        head: [-14, -20, 0],
        footL: [0.03, 0, 0.2],
        footR: [-0.02, 0, -0.08],
        footTurnR: [30, -9, 0],
      },
    ],
  ]),
  gesture("userflash", 400, STAND, [
    [
      0.08,
      {
        hips: [0, -0.16, 0.06],
        hipsTurn: [26, 0, 0],
        spine: [12, 0, 0],
        head: [-28, 0, 0],
        handR: [-0.1, 1.2, 0.4],
        handL: [0.26, 1, -0.2],
        footL: [0, 0, 0.2],
        footR: [0, 0.04, -0.3],
        footTurnR: [50, 0, 0],
      },
    ],
    [
      0.25,
      {
        hips: [0, -0.18, 0.08],
        hipsTurn: [28, 0, 0],
        handR: [-0.08, 1.22, 0.42],
        footR: [0, 0.04, -0.34],
        footTurnR: [55, 0, 0],
        footL: [0, 0, 0.22],
      },
    ],
  ]),
  // A high note: breath in, then both arms open.
  gesture("skill1", 1500, STAND, [
    [
      0.42,
      {
        handL: [0.05, 1.1, 0.2],
        handR: [-0.05, 1.1, 0.2],
        elbowL: [1, -0.6, 0],
        elbowR: [-1, -0.6, 0],
        chest: [8, 0, 0],
        head: [14, 0, 0],
        hips: [0, -0.05, -0.02],
        shrug: 8,
      },
    ],
    [
      0.62,
      {
        handL: [0.48, 1.36, 0.16],
        handR: [-0.48, 1.36, 0.16],
        elbowL: [0.4, -1, 0],
        elbowR: [-0.4, -1, 0],
        chest: [-14, 0, 0],
        spine: [-5, 0, 0],
        head: [-22, 0, 0],
        hips: [0, 0, 0.03],
        jaw: 24,
        shrug: 0,
      },
    ],
    [1.15, { handL: [0.49, 1.42, 0.12], handR: [-0.49, 1.42, 0.12], chest: [-15, 0, 0], head: [-24, 0, 0], jaw: 26 }],
  ]),
  gesture("treat_self", 3800, CROUCH, [
    [0.5, { handL: [0.12, 0.98, 0.28], handR: [-0.18, 0.8, 0.1], head: [6, 14, 0] }],
    [1, { handR: [0.14, 1.08, 0.26], handL: [0.2, 0.96, 0.3], head: [8, 18, 0], chest: [12, 8, 0] }],
    [1.5, { handR: [0.2, 0.96, 0.3], head: [8, 16, 0] }],
    [2, { handR: [0.12, 1.1, 0.27] }],
    [2.5, { handR: [0.2, 0.97, 0.31], chest: [12, 8, 0] }],
    [3, { handR: [0.05, 1.12, 0.3], handL: [0.2, 0.97, 0.3], head: [0, 10, 0] }],
    [3.4, { handR: [-0.16, 0.95, 0.26], head: [-18, 0, 0] }],
  ]),
  gesture("treat_else", 6700, CROUCH, [
    [0.5, { handL: [0.12, 0.82, 0.42], handR: [-0.12, 0.84, 0.4], chest: [20, 0, 0], head: [4, 0, 0] }],
    [1.2, { handL: [0.1, 0.78, 0.4], handR: [-0.08, 0.92, 0.36], chest: [22, 6, 0], head: [4, 6, 0] }],
    [1.9, { handR: [-0.06, 0.78, 0.42], chest: [24, -4, 0] }],
    [2.6, { handR: [-0.1, 0.94, 0.34], handL: [0.07, 0.76, 0.41], chest: [20, 6, 0], head: [2, -6, 0] }],
    [3.3, { handR: [-0.04, 0.77, 0.42], chest: [24, -4, 0] }],
    [4.1, { handR: [-0.1, 0.8, 0.42], handL: [0.1, 0.8, 0.42], chest: [26, 0, 0], head: [6, 0, 0] }],
    [4.5, { chest: [30, 0, 0], hips: [0, -0.42, 0.01] }],
    [4.9, { chest: [24, 0, 0], hips: [0, -0.4, -0.03] }],
    [5.3, { chest: [30, 0, 0], hips: [0, -0.42, 0.01], head: [4, 0, 0] }],
    [6, { handR: [-0.14, 0.95, 0.4], handL: [0.14, 0.95, 0.4], chest: [10, 0, 0], head: [-12, 0, 0], hips: [0, -0.38, -0.04] }],
  ]),
  // The thing is in the hand at 0.8 s, then gets looked at and put away.
  gesture("pickup", 4367, STAND, [
    [
      0.45,
      {
        hips: [0, -0.34, -0.06],
        spine: [26, 0, 0],
        chest: [18, 0, 0],
        handR: [-0.1, 0.84, 0.36],
        head: [-4, 0, 0],
        footL: [0.03, 0, 0.14],
        footR: [-0.03, 0, -0.13],
        footTurnR: [34, -8, 0],
        handL: [0.2, 0.96, 0.2],
      },
    ],
    [0.8, { hips: [0, -0.42, -0.05], spine: [32, 0, 0], chest: [22, 0, 0], handR: [-0.08, 0.8, 0.38], head: [0, 0, 0] }],
    [
      1.6,
      {
        hips: [0, -0.05, 0],
        spine: [5, 0, 0],
        chest: [5, 0, 0],
        handR: [-0.06, 1.16, 0.28],
        elbowR: [-1, -0.8, 0],
        head: [14, 0, 0],
        footL: [0.02, 0, 0.1],
        footR: [-0.02, 0, -0.06],
        footTurnR: [0, -9, 0],
      },
    ],
    [2.4, { handR: [-0.05, 1.2, 0.28], handL: [0.06, 1.12, 0.27], head: [12, 8, 0], wristR: [0, 60, 8] }],
    [3.1, { handR: [-0.06, 1.17, 0.28], handL: [0.07, 1.12, 0.26], wristR: [0, -30, 8], head: [13, -6, 0] }],
    [3.7, { handR: [-0.2, 0.84, -0.1], elbowR: [-1, 0, -1], handL: [0.22, 0.84, 0.08], head: [2, -16, 0] }],
  ]),
  gesture("gems_mount", 3267, STAND, [
    [0.6, { handR: [-0.08, 1.1, 0.26], handL: [0.08, 1.08, 0.26], elbowL: [1, -0.8, 0], elbowR: [-1, -0.8, 0], head: [14, 0, 0] }],
    [
      1.3,
      {
        handR: [-0.05, 1.36, 0.37],
        handL: [0.05, 1.34, 0.37],
        head: [-10, 0, 0],
        hips: [0, 0, 0.04],
        footTurnL: [14, 9, 0],
        footTurnR: [14, -9, 0],
      },
    ],
    [1.9, { handR: [-0.05, 1.38, 0.4], handL: [0.05, 1.36, 0.4], chest: [8, 0, 0], head: [-14, 0, 0] }],
    [
      2.5,
      {
        handR: [-0.2, 1.2, 0.3],
        handL: [0.2, 1.2, 0.3],
        chest: [0, 0, 0],
        head: [-10, 0, 0],
        hips: [0, -0.02, -0.02],
        footTurnL: [0, 9, 0],
        footTurnR: [0, -9, 0],
      },
    ],
  ]),
  {
    // Turning a wheel and pushing levers on a machine.
    name: "operate",
    length: 2000,
    loop: true,
    poseAt: keyed(
      {
        ...STAND,
        hips: [0, -0.06, -0.04],
        spine: [10, 0, 0],
        head: [2, 0, 0],
        elbowL: [1, -0.6, -0.2],
        elbowR: [-1, -0.6, -0.2],
        footL: [0.05, 0, 0.1],
        footR: [-0.05, 0, -0.12],
      },
      [
        [0, { handL: [0.16, 1.24, 0.35], handR: [-0.16, 1.0, 0.36], chest: [8, -8, 4] }],
        [0.5, { handL: [0.05, 1.12, 0.38], handR: [-0.05, 1.12, 0.38], chest: [12, 0, 0], hips: [0, -0.08, 0] }],
        [1, { handL: [0.16, 1.0, 0.36], handR: [-0.16, 1.24, 0.35], chest: [8, 8, -4] }],
        [1.5, { handL: [0.24, 1.12, 0.3], handR: [-0.24, 1.12, 0.3], chest: [5, 0, 0], hips: [0, -0.04, -0.04] }],
      ],
      2,
    ),
  },
  {
    name: "relax",
    length: 2600,
    loop: true,
    poseAt: keyed(
      STAND,
      [
        [
          0,
          {
            handR: [-0.225, 0.825, 0.05],
            handL: [0.225, 0.825, 0.05],
            head: [-6, 0, 0],
            hips: [0.01, -0.014, 0],
            chest: [2, 0, 0],
            elbowR: [-0.6, 0, -1],
          },
        ],
        [0.6, { handR: [-0.1, 1.3, 0.22], elbowR: [-1, -0.5, 0], head: [-4, 16, 6], hips: [0.03, -0.02, 0], chest: [0, 8, 4] }],
        [1.1, { handR: [-0.12, 1.34, 0.2], head: [-6, 20, 8], chest: [0, 10, 5] }],
        [1.7, { handR: [-0.3, 1.2, 0.24], handL: [0.2, 0.96, -0.02], head: [-10, -12, -5], hips: [-0.02, -0.02, 0], chest: [-2, -8, -2] }],
      ],
      2.6,
    ),
  },
];
