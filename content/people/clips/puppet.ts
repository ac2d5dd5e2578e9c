/*
 * Builds the clips of a figure that moves as if pulled by strings. Nearly all of them start from
 * one limp pose with raised wrists, so that they can follow each other without a visible change of
 * posture; the hook attack alone starts from the plain standing pose. Walking comes from the gait
 * generator, short actions from gestures, and the rise and the standing loop from key poses that
 * are interpolated directly. The rise links the two worlds: it begins with the prone pose and ends
 * exactly in the limp one. Key times are in seconds, clip lengths in milliseconds.
 */
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { gaitClip } from "../motion/gait.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import type { Pose } from "../motion/Pose.ts";
import { gesture } from "./gesture.ts";
import { PRONE_POSE, STAND_POSE } from "./hiderPoses.ts";

/** Hanging on invisible strings: wrists and crown are pulled up, and the rest is limp. */
const STRUNG_POSE: Pose = {
  ...STAND_POSE,
  hips: [0, -0.03, 0],
  spine: [8, 0, 3],
  chest: [6, 0, 4],
  neck: [14, 0, 0],
  head: [8, 0, 16],
  shrug: 8,
  handL: [0.34, 1.14, 0.26],
  handR: [-0.36, 1.04, 0.24],
  elbowL: [0.6, 0.5, -0.6],
  elbowR: [-0.6, 0.5, -0.6],
  wristL: [40, 0, -30],
  wristR: [46, 0, 30],
  gripL: 34,
  gripR: 28,
  footTurnL: [0, -4, 0],
  footTurnR: [0, 6, 0],
};

/**
 * In the rise, the key at 3.7 s spreads the whole STRUNG_POSE, so no joint keeps a value from
 * lying down. There the hips overshoot to 0.05 and the feet hang 0.04 and 0.06 above the ground
 * with the toes down; at 4.4 s the hips sink to -0.05 and the feet land. Its last key, at 13 s,
 * has to match the length of 13000. The standing loop has keys at 0 and 2 s only: the final
 * argument 4 is its period, which leads the second key back to the first, and has to change
 * together with the length of 4000.
 */
export const PUPPET: readonly ClipPlan[] = [
  // Jerked along: 3.3 m/s.
  gaitClip("puppet_walk", {
    base: { ...STRUNG_POSE, hips: [0, -0.09, 0], hipsTurn: [12, 0, 0], footL: [0, 0, -0.08], footR: [0, 0, -0.08] },
    speed: 3.29,
    period: 1,
    contact: 0.32,
    lift: 0.26,
    reach: 0.45,
    bounce: 0.045,
    sway: 0.05,
    hipTurn: 14,
    chestTurn: -8,
    arms: 0.07,
    push: 30,
  }),
  {
    // Lies, twitches, and is pulled up limb by limb while the hunter still looks. Then lifts its head and tries its
    // arms.
    name: "puppet_rise",
    length: 13000,
    poseAt: interpolatePoses(PRONE_POSE, [
      [0, { ...PRONE_POSE, head: [10, 0, 0], neck: [0, 0, 0], chest: [-2, 0, 0], spine: [-2, 0, 0] }],
      [0.5, { handR: [-0.2, 0.045, 0.56], head: [10, 0, 0] }],
      [0.65, { handR: [-0.26, 0.2, 0.56] }],
      [0.85, { handR: [-0.2, 0.045, 0.54], footL: [0.05, 0.03, -0.93], hips: [0, -0.72, 0] }],
      [1.05, { footL: [0.08, 0.18, -0.8], hips: [0, -0.69, 0] }],
      [1.3, { footL: [0.05, 0.03, -0.9], hips: [0, -0.72, 0], handR: [-0.2, 0.045, 0.54], hipsTurn: [86, 0, 0] }],
      [
        1.8,
        {
          handR: [-0.3, 0.5, 0.6],
          wristR: [46, 0, 30],
          hips: [0, -0.66, 0],
          hipsTurn: [80, 16, 12],
          chest: [-14, 10, 8],
          handL: [0.2, 0.045, 0.6],
        },
      ],
      [
        2.3,
        {
          handL: [0.32, 0.62, 0.56],
          wristL: [40, 0, -30],
          hips: [0, -0.56, 0],
          hipsTurn: [72, -8, -8],
          chest: [-10, 0, 0],
          head: [26, 0, 0],
          footL: [0.05, 0.02, -0.7],
          footR: [-0.05, 0.02, -0.72],
        },
      ],
      [
        3,
        {
          hips: [0, -0.3, -0.05],
          hipsTurn: [50, 6, 6],
          handL: [0.34, 0.94, 0.5],
          handR: [-0.36, 0.98, 0.46],
          footL: [0.04, 0, -0.3],
          footR: [-0.06, 0, -0.36],
          footTurnL: [60, 0, 0],
          footTurnR: [64, 0, 0],
          spine: [10, 0, 0],
          head: [34, 0, 6],
          kneeL: [0.2, -0.3, 1],
          kneeR: [-0.2, -0.3, 1],
        },
      ],
      [
        3.7,
        {
          ...STRUNG_POSE,
          hips: [0, 0.05, 0],
          hipsTurn: [10, 0, 4],
          spine: [18, 0, 3],
          chest: [18, 0, 4],
          neck: [26, 0, 0],
          head: [34, 0, 16],
          handL: [0.36, 1.2, 0.2],
          handR: [-0.4, 1.14, 0.18],
          footL: [0.02, 0.04, 0.02],
          footR: [-0.02, 0.06, -0.04],
          footTurnL: [46, 0, 0],
          footTurnR: [50, 0, 0],
        },
      ],
      [
        4.4,
        {
          hips: [0, -0.05, 0],
          hipsTurn: [4, 0, -3],
          footL: [0.015, 0, 0],
          footR: [-0.015, 0, 0],
          footTurnL: [0, -4, 0],
          footTurnR: [0, 6, 0],
          head: [36, 0, 20],
        },
      ],
      [5.2, { head: [38, 0, 22], neck: [26, 0, 0], chest: [16, 0, 4], handL: STRUNG_POSE.handL, handR: STRUNG_POSE.handR }],
      [5.5, { head: [-14, 0, 26], neck: [4, 0, 0], chest: [2, 0, 4] }],
      [6.6, { head: [-14, 0, 26] }],
      [6.9, { head: [-10, 0, -18], hips: [0, -0.03, 0] }],
      [8, { head: [-6, 0, -16], handR: STRUNG_POSE.handR }],
      [8.3, { head: [4, -20, -10], handR: [-0.46, 1.5, 0.2], chest: [-4, -8, 8] }],
      [9, { handR: [-0.44, 1.44, 0.24] }],
      [9.2, { handR: STRUNG_POSE.handR, chest: [6, 0, 4], handL: STRUNG_POSE.handL }],
      [9.7, { head: [4, 20, 10], handL: [0.46, 1.5, 0.2], chest: [-4, 8, -4] }],
      [10.5, { handL: [0.44, 1.42, 0.24] }],
      [10.7, { handL: STRUNG_POSE.handL, chest: [8, 0, 4], head: [26, 0, 12] }],
      [12, { head: [12, 0, 18], hips: [0, -0.03, 0] }],
      [13, STRUNG_POSE],
    ]),
  },
  gesture("puppet_hit", 2000, STRUNG_POSE, [
    [
      0.15,
      {
        hips: [0, -0.06, -0.14],
        hipsTurn: [-20, 14, 0],
        spine: [-16, 0, 0],
        head: [-34, 0, -30],
        handL: [0.5, 1.3, 0.1],
        handR: [-0.5, 1.3, 0.1],
      },
    ],
    [
      0.6,
      {
        hips: [0.03, -0.16, -0.05],
        hipsTurn: [16, -8, 6],
        spine: [26, 0, 0],
        head: [40, 0, 26],
        handL: [0.36, 1.0, 0.3],
        handR: [-0.34, 1.26, 0.2],
      },
    ],
    [1.2, { hips: [-0.03, -0.08, 0], hipsTurn: [-4, 6, -4], head: [10, 0, -14], handL: [0.32, 1.22, 0.26], handR: [-0.38, 0.98, 0.24] }],
  ]),
  // The strings raise both arms and drop them at 0.6 s.
  gesture("attack1", 1300, { ...STRUNG_POSE, footL: [0, 0, 0] }, [
    [
      0.38,
      {
        hips: [0, 0.02, -0.08],
        hipsTurn: [-14, 0, 0],
        spine: [-14, 0, 0],
        chest: [-12, 0, 0],
        head: [-6, 0, 22],
        handL: [0.2, 1.6, 0.06],
        handR: [-0.2, 1.6, 0.04],
      },
    ],
    [0.5, { handL: [0.2, 1.62, 0.02], handR: [-0.2, 1.62, 0], hips: [0, 0.02, -0.08] }],
    [
      0.62,
      {
        hips: [0, -0.16, 0.12],
        hipsTurn: [24, 0, 0],
        spine: [20, 0, 0],
        chest: [20, 0, 0],
        head: [-24, 0, 0],
        handL: [0.1, 1.08, 0.42],
        handR: [-0.1, 1.06, 0.42],
        footL: [0, 0, 0.24],
        footTurnR: [40, 6, 0],
      },
    ],
    [0.85, { hips: [0, -0.2, 0.1], handL: [0.16, 0.92, 0.36], handR: [-0.16, 0.92, 0.36], head: [-10, 0, 10], footL: [0, 0, 0.24] }],
  ]),
  gesture("attack_qianyin", 1333, STAND_POSE, [
    [0.45, { handR: [-0.2, 1.1, -0.24], handL: [0.2, 1.06, 0.3], chest: [-4, -26, 0], hips: [0, -0.05, -0.06] }],
    [0.667, { handR: [-0.08, 1.24, 0.44], handL: [0.08, 1.2, 0.42], chest: [12, 16, 0], hips: [0, -0.1, 0.1], footL: [0.015, 0, 0.22] }],
    [1, { handR: [-0.08, 1.16, 0.3], handL: [0.08, 1.12, 0.28], chest: [0, 6, 0], hips: [0, -0.12, -0.02], footL: [0.015, 0, 0.2] }],
  ]),
  gesture(
    "taunt",
    2900,
    STRUNG_POSE,
    [
      [0.5, { head: [-24, 0, 24], handL: [0.46, 1.3, 0.16], handR: [-0.46, 1.24, 0.16], hips: [0, 0.01, 0] }],
      [0.8, { head: [-24, 0, -26], hipsTurn: [0, 8, 5] }],
      [1.1, { head: [-24, 0, 26], hipsTurn: [0, -8, -5], handL: [0.4, 1.4, 0.2] }],
      [1.4, { head: [-24, 0, -26], hipsTurn: [0, 8, 5], handR: [-0.4, 1.4, 0.2] }],
      [1.8, { head: [30, 0, 0], handL: [0.3, 1, 0.2], handR: [-0.3, 1, 0.2], hips: [0, -0.1, 0] }],
    ],
    { alsoAs: ["scare"] },
  ),
  {
    name: "act_standby",
    length: 4000,
    loop: true,
    poseAt: interpolatePoses(
      STRUNG_POSE,
      [
        [0, { hips: [0.03, -0.03, 0], hipsTurn: [0, 4, 2], head: [12, 0, 16], handL: [0.34, 1.14, 0.26], handR: [-0.36, 1.04, 0.24] }],
        [2, { hips: [-0.03, -0.04, 0], hipsTurn: [0, -4, -2], head: [20, 0, -10], handL: [0.36, 1.06, 0.24], handR: [-0.34, 1.12, 0.26] }],
      ],
      4,
    ),
  },
];
