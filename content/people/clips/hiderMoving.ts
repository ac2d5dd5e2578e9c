import type { ClipPlan } from "../motion/ClipPlan.ts";
import { gaitClip, type Gait } from "../motion/gait.ts";
import { idle } from "../motion/idle.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import type { PoseChange } from "../motion/Pose.ts";
import { CROUCH_POSE, PRONE_POSE, RUN_POSE, SNEAK_POSE, STAND_POSE } from "./hiderPoses.ts";

/** Speed at which a hider of size 1 runs without sliding feet, in metres a second. */
const RUN_SPEED = 3.88;

/** The running clip of a hider. `size`: scale of the shared skeleton. */
export const hiderRun = (size: number, manner: Partial<Gait> = {}, running: PoseChange = {}): ClipPlan =>
  gaitClip("run", {
    base: { ...RUN_POSE, ...running },
    period: 0.8,
    contact: 0.3,
    lift: 0.3,
    reach: 0.42,
    hipTurn: 14,
    chestTurn: 20,
    arms: 0.3,
    push: 52,
    flare: 0.14,
    give: 11,
    bounce: 0.085,
    ...manner,
    speed: RUN_SPEED / size,
  });

/** The standing clip of a hider with its own stance. `period`: seconds. */
export const hiderStand = (stance: PoseChange, period = 1.6): ClipPlan => ({
  ...idle("stand", { base: { ...STAND_POSE, ...stance }, period, breaths: 1, heave: 2.4, look: 3, sway: 0.006 }),
  leadIn: { run: "halt" },
});

export const HIDER_MOVING: readonly ClipPlan[] = [
  hiderRun(1),
  gaitClip("walk1", {
    base: { ...STAND_POSE, hips: [0, -0.035, 0], footL: [-0.02, 0, -0.09], footR: [0.02, 0, -0.09] },
    speed: 1.25,
    period: 1.0667,
    contact: 0.6,
    lift: 0.09,
    bounce: -0.016,
    sway: 0.02,
    hipTurn: 7,
    chestTurn: 5,
    arms: 0.16,
    push: 34,
  }),
  gaitClip("walk_squat", {
    base: SNEAK_POSE,
    speed: 1.34,
    period: 1,
    contact: 0.58,
    lift: 0.12,
    bounce: -0.012,
    sway: 0.025,
    hipTurn: 8,
    chestTurn: 6,
    arms: 0.06,
    push: 30,
  }),
  {
    name: "walk_crawl",
    length: 1600,
    loop: true,
    // Crawls with forearms and knees in turn; 0.8 m/s.
    poseAt: interpolatePoses(
      PRONE_POSE,
      [
        [
          0,
          {
            handL: [0.21, 0.05, 0.84],
            handR: [-0.2, 0.05, 0.34],
            hipsTurn: [84, 7, 4],
            chest: [-14, -10, -6],
            footL: [0.09, 0.03, -0.93],
            footR: [-0.2, 0.03, -0.62],
            head: [-30, 6, 4],
            hips: [0.02, -0.72, 0],
          },
        ],
        [0.4, { handR: [-0.22, 0.14, 0.6], handL: [0.2, 0.045, 0.6], hips: [0, -0.7, 0.02] }],
        [
          0.8,
          {
            handL: [0.2, 0.05, 0.34],
            handR: [-0.21, 0.05, 0.84],
            hipsTurn: [84, -7, -4],
            chest: [-14, 10, 6],
            footL: [0.2, 0.03, -0.62],
            footR: [-0.09, 0.03, -0.93],
            head: [-30, -6, -4],
            hips: [-0.02, -0.72, 0],
          },
        ],
        [1.2, { handL: [0.22, 0.14, 0.6], handR: [-0.2, 0.045, 0.6], hips: [0, -0.7, 0.02] }],
      ],
      1.6,
    ),
    events: [
      { at: 0.1, name: "step" },
      { at: 0.9, name: "step" },
    ],
  },
  {
    // Towed along the floor by the chest, clutching at the ground.
    name: "walk_qianyin",
    length: 1333,
    loop: true,
    poseAt: interpolatePoses(
      { ...PRONE_POSE, chest: [-30, 0, 0], head: [-34, 0, 0] },
      [
        [0, { handL: [0.24, 0.05, 0.72], handR: [-0.28, 0.05, 0.3], hipsTurn: [80, 9, 9], head: [-30, 16, 6], footL: [0.08, 0.03, -0.94] }],
        [0.33, { handL: [0.26, 0.1, 0.5], footR: [-0.1, 0.1, -0.86] }],
        [
          0.667,
          {
            handL: [0.28, 0.05, 0.3],
            handR: [-0.24, 0.05, 0.72],
            hipsTurn: [80, -9, -9],
            head: [-30, -16, -6],
            footL: [0.12, 0.12, -0.84],
          },
        ],
        [1, { handR: [-0.26, 0.1, 0.5], footR: [-0.06, 0.03, -0.93] }],
      ],
      1.333,
    ),
  },
  hiderStand({}),
  {
    // The last step of a run, which brakes with the heel.
    name: "halt",
    length: 460,
    poseAt: interpolatePoses(STAND_POSE, [
      [
        0,
        {
          ...STAND_POSE,
          hips: [0, -0.15, -0.12],
          hipsTurn: [-10, 8, 0],
          spine: [-4, 0, 0],
          chest: [6, -14, 0],
          head: [-4, 4, 0],
          handL: [0.34, 1.02, -0.02],
          handR: [-0.34, 1.12, 0.28],
          footL: [0.02, 0.01, 0.32],
          footR: [-0.02, 0, -0.14],
          footTurnL: [-16, 9, 0],
          footTurnR: [34, -9, 0],
        },
      ],
      [
        0.17,
        {
          hips: [0, -0.19, 0],
          hipsTurn: [16, 4, 0],
          spine: [12, 0, 0],
          chest: [10, 6, 0],
          head: [-24, 0, 0],
          handL: [0.36, 0.98, 0.3],
          handR: [-0.36, 0.96, 0.26],
          footL: [0.02, 0, 0.3],
          footR: [-0.02, 0.04, -0.06],
          footTurnL: [0, 9, 0],
        },
      ],
      [0.46, { ...STAND_POSE, footL: [0.015, 0, 0.06], hips: [0, -0.03, 0.02] }],
    ]),
    events: [{ at: 0.02, name: "step" }],
  },
  {
    name: "squat",
    length: 2600,
    loop: true,
    poseAt: interpolatePoses(
      CROUCH_POSE,
      [
        [0, { hips: [0, -0.4, -0.04], chest: [9, 0, 0], neck: [-8, 10, 0], head: [-22, 18, 0] }],
        [0.6, { neck: [-8, 12, 0], head: [-20, 24, 0] }],
        [1.3, { hips: [0.01, -0.415, -0.04], chest: [13, 0, 0] }],
        [1.7, { neck: [-8, -12, 0], head: [-20, -24, 0] }],
        [2.2, { neck: [-8, -8, 0], head: [-24, -18, 0] }],
      ],
      2.6,
    ),
  },
];
