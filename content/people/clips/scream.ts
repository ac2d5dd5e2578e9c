import { gesture } from "./gesture.ts";
import { LURK_POSE } from "./monsterPoses.ts";

/** An attack without a hand: breathes in until 0.5 s, and screams at the victim at 0.6 s. */
export const SCREAM = gesture("attack1", 1300, LURK_POSE, [
  [
    0.4,
    {
      hips: [0, -0.02, -0.16],
      hipsTurn: [-10, 0, 0],
      spine: [-12, 0, 0],
      chest: [-18, 0, 0],
      head: [-22, 0, 0],
      handL: [0.78, 1.5, -0.1],
      handR: [-0.78, 1.5, -0.1],
      shrug: 18,
      jaw: 4,
    },
  ],
  [0.52, { hips: [0, 0, -0.2], hipsTurn: [-12, 0, 0], spine: [-14, 0, 0], chest: [-20, 0, 0], head: [-20, 0, 0], jaw: 10, footL: [0.08, 0.1, 0.16] }],
  [
    0.61,
    {
      hips: [0, -0.24, 0.24],
      hipsTurn: [34, 0, 0],
      spine: [22, 0, 0],
      chest: [18, 0, 0],
      head: [-66, 0, 0],
      handL: [0.5, 1.3, -0.5],
      handR: [-0.5, 1.3, -0.5],
      shrug: 4,
      jaw: 50,
      footL: [0.08, 0, 0.42],
      footTurnR: [36, -16, 0],
    },
  ],
  [0.72, { head: [-62, 0, 9], jaw: 44 }],
  [0.82, { head: [-64, 0, -9], jaw: 50 }],
  [0.94, { hips: [0, -0.22, 0.2], hipsTurn: [30, 0, 0], spine: [20, 0, 0], chest: [16, 0, 0], head: [-60, 0, 4], jaw: 40, footL: [0.08, 0, 0.4] }],
]);
