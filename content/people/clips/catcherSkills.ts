import type { ClipPlan } from "../motion/ClipPlan.ts";
import { gesture } from "./gesture.ts";
import { LURK_POSE } from "./monsterPoses.ts";

/**
 * The clip "skill1" of each hunter, which is stored in the hunter's own file. Lengths and moments match the rows of the
 * skills.
 */
export const CATCHER_SKILLS = {
  // Two sweeps, at 0.3 and 0.6 s.
  2001: gesture("skill1", 1567, LURK_POSE, [
    [
      0.18,
      {
        hips: [0, -0.2, -0.08],
        chest: [0, -34, 0],
        spine: [8, -12, 0],
        // The sword is raised beside the head before it comes round.
        handR: [-0.74, 2.02, 0.06],
        elbowR: [-1, -0.4, -0.2],
        wristR: [-78, 0, 10],
        handL: [0.34, 1.3, 0.5],
        head: [-34, 44, 0],
        jaw: 20,
      },
    ],
    [
      0.32,
      {
        hips: [0, -0.3, 0.12],
        chest: [12, 42, 0],
        spine: [14, 14, 0],
        handR: [0.06, 1.4, 0.8],
        wristR: [4, 0, 10],
        handL: [0.76, 1.5, -0.1],
        head: [-40, -44, 0],
        footL: [0.08, 0, 0.3],
      },
    ],
    [0.46, { chest: [8, 52, 0], handL: [0.8, 1.56, -0.2], handR: [0.34, 1.3, 0.6], wristR: [0, 0, 10], jaw: 34 }],
    [
      0.62,
      {
        hips: [0, -0.34, 0.16],
        chest: [12, -42, 0],
        spine: [14, -14, 0],
        handL: [-0.1, 1.4, 0.76],
        handR: [-0.7, 1.42, 0.34],
        wristR: [4, 0, 10],
        head: [-40, 44, 0],
        footL: [0.08, 0, 0.3],
      },
    ],
    [0.9, { chest: [10, -50, 0], handL: [-0.3, 1.2, 0.5], handR: [-0.74, 1.3, 0.1], wristR: [-20, 0, 10], hips: [0, -0.32, 0.12] }],
  ]),
  // Listens, bent forward; all hiders are revealed afterwards.
  2002: gesture("skill1", 1600, LURK_POSE, [
    [
      0.3,
      {
        hips: [0, -0.02, 0],
        hipsTurn: [-4, 0, 0],
        spine: [-6, 0, 0],
        chest: [-10, 0, 0],
        neck: [-8, 0, 0],
        head: [-20, 0, 0],
        handL: [0.3, 2.0, 0.1],
        handR: [-0.3, 2.0, 0.1],
        elbowL: [1, 0.4, 0],
        elbowR: [-1, 0.4, 0],
        jaw: 30,
      },
    ],
    [0.7, { head: [-22, 0, 22], handL: [0.32, 2.0, 0.1], handR: [-0.32, 2.0, 0.1], jaw: 42 }],
    [1.15, { head: [-22, 0, -22], hips: [0, -0.02, 0], spine: [-6, 0, 0], chest: [-10, 0, 0], jaw: 36 }],
  ]),
  // Throws at 0.63 s.
  2003: gesture("skill1", 1767, LURK_POSE, [
    [
      0.42,
      {
        hips: [0, -0.16, -0.2],
        chest: [-6, -46, 0],
        spine: [4, -14, 0],
        handR: [-0.6, 2.04, -0.4],
        handL: [0.3, 1.6, 0.6],
        head: [-30, 50, 0],
        footL: [0.08, 0.1, 0.26],
      },
    ],
    [
      0.63,
      {
        hips: [0, -0.28, 0.22],
        hipsTurn: [26, 0, 0],
        chest: [18, 34, 0],
        spine: [18, 12, 0],
        handR: [-0.1, 1.8, 0.76],
        handL: [0.6, 1.2, -0.2],
        head: [-48, -36, 0],
        jaw: 36,
        footL: [0.08, 0, 0.44],
        footTurnR: [40, -16, 0],
      },
    ],
    [0.9, { handR: [0.3, 1.1, 0.56], chest: [20, 46, 0], hips: [0, -0.32, 0.2], footL: [0.08, 0, 0.44], footTurnR: [36, -16, 0] }],
  ]),
  // Shuffles, bows, and lays the card down at 1.25 s.
  2004: gesture("skill1", 2733, LURK_POSE, [
    [
      0.4,
      {
        hips: [0, -0.04, 0],
        spine: [0, 0, 0],
        chest: [-4, 0, 0],
        handR: [-0.2, 1.7, 0.5],
        handL: [0.2, 1.5, 0.5],
        head: [-16, 0, 14],
        jaw: 16,
      },
    ],
    [0.65, { handR: [-0.1, 1.96, 0.44], handL: [0.1, 1.34, 0.5], head: [-16, 0, -14] }],
    [0.9, { handR: [-0.66, 2.1, -0.1], handL: [0.5, 1.3, -0.2], chest: [-10, -26, 0], head: [-18, 20, 10] }],
    [
      1.25,
      {
        hips: [0, -0.4, 0.16],
        hipsTurn: [34, 0, 0],
        spine: [26, 0, 0],
        chest: [14, 20, 0],
        handR: [-0.1, 1.08, 0.74],
        handL: [0.6, 1.5, -0.4],
        head: [-50, -10, 12],
        footL: [0.08, 0, 0.4],
        jaw: 24,
      },
    ],
    [1.7, { hips: [0, -0.4, 0.14], handR: [-0.16, 1.1, 0.7], head: [-54, 0, -12], footL: [0.08, 0, 0.4] }],
    [2.2, { hips: [0, -0.08, 0], spine: [4, 0, 0], handR: [-0.5, 1.5, 0.4], handL: [0.5, 1.5, 0.4], head: [-20, 0, 10], jaw: 30 }],
  ]),
  // Plucks at strings.
  2005: gesture("skill1", 1500, LURK_POSE, [
    [
      0.35,
      {
        hips: [0, -0.04, 0],
        spine: [-2, 0, 0],
        chest: [-6, 0, 0],
        handL: [0.4, 2.0, 0.5],
        handR: [-0.4, 1.7, 0.5],
        head: [-16, 0, 20],
        wristL: [40, 0, -20],
        wristR: [40, 0, 20],
      },
    ],
    [0.65, { handL: [0.5, 1.6, 0.5], handR: [-0.5, 2.1, 0.4], head: [-16, 0, -20], jaw: 20 }],
    [0.95, { handL: [0.4, 2.1, 0.4], handR: [-0.4, 1.5, 0.56], head: [-16, 0, 20], spine: [-2, 0, 0], chest: [-6, 0, 0] }],
  ]),
  // The beam starts at 0.96 s.
  2008: gesture("skill1", 2133, LURK_POSE, [
    [
      0.5,
      {
        hips: [0, -0.3, -0.14],
        spine: [26, 0, 0],
        chest: [24, 0, 0],
        neck: [20, 0, 0],
        head: [16, 0, 0],
        handL: [0.14, 1.84, 0.3],
        handR: [-0.14, 1.84, 0.3],
        elbowL: [1, 0, 0],
        elbowR: [-1, 0, 0],
      },
    ],
    [0.88, { hips: [0, -0.32, -0.16], spine: [28, 0, 0], head: [18, 0, 0] }],
    [
      0.98,
      {
        hips: [0, -0.06, 0.12],
        hipsTurn: [4, 0, 0],
        spine: [6, 0, 0],
        chest: [-6, 0, 0],
        neck: [-6, 0, 0],
        head: [-14, 0, 0],
        handL: [0.76, 1.6, -0.1],
        handR: [-0.76, 1.6, -0.1],
        jaw: 46,
        elbowL: [0.5, -1, 0],
        elbowR: [-0.5, -1, 0],
      },
    ],
    [
      1.6,
      {
        hips: [0, -0.06, 0.1],
        spine: [6, 0, 0],
        chest: [-6, 0, 0],
        head: [-15, 0, 0],
        handL: [0.78, 1.6, -0.1],
        handR: [-0.78, 1.6, -0.1],
        jaw: 44,
      },
    ],
  ]),
} satisfies Record<number, ClipPlan>;
