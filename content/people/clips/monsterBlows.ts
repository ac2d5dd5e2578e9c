import type { ClipPlan } from "../motion/ClipPlan.ts";
import type { PoseChange } from "../motion/Pose.ts";
import { gesture } from "./gesture.ts";
import { LURK_POSE } from "./monsterPoses.ts";

/** Length of the clip in milliseconds. */
const CLIP_LENGTH = 1300;
/**
 * Moments of a blow in seconds: the weapon is raised, is held, starts to cut at the right, ends at the left, is
 * lowered, and stays there. The game applies the hit at 0.6 s, in the middle of the cut.
 */
const MOMENTS = { raised: 0.32, held: 0.47, right: 0.555, left: 0.635, lowered: 0.78, end: 0.95 };
/** Poses a second. The cut takes less than a tenth of one. */
const POSE_RATE = 50;

/** Leaning back, with one foot in the air, clearly different from a step. */
const RAISED_POSE: PoseChange = {
  hips: [0, -0.04, -0.18],
  hipsTurn: [-6, 0, 0],
  spine: [-6, -8, 0],
  chest: [-8, -20, 0],
  head: [-8, 24, 0],
  jaw: 26,
  footL: [0.08, 0.04, 0.2],
  footR: [-0.1, 0, -0.14],
  footTurnR: [0, -16, 0],
};

/** Weight on the front foot and a step to the right, so that the hunter doesn't cover the victim. */
const LUNGE_POSE: PoseChange = {
  hips: [-0.2, -0.24, 0.24],
  hipsTurn: [18, 0, 0],
  spine: [10, 0, 0],
  chest: [6, 0, 0],
  head: [-28, 0, 0],
  jaw: 36,
  footL: [-0.08, 0, 0.46],
  footR: [-0.32, 0, -0.2],
  footTurnR: [40, -16, 0],
};

/** Turn of the back during the cut. */
const CUT_TURN: PoseChange = { chest: [8, 18, 0], head: [-28, -16, 0] };

interface Blow {
  /** Changes to the raised pose. */
  raised: PoseChange;
  /** Changes to the lunge at the start of the cut. */
  right: PoseChange;
  /** Changes to the lunge at the end of the cut. */
  left: PoseChange;
  /** Changes to the lunge with the weapon lowered. */
  lowered: PoseChange;
}

/**
 * A blow: raises the weapon, draws it back a little further, and cuts from `right` to `left` across the sector that the
 * skill hits.
 */
function blow({ raised, right, left, lowered }: Blow): ClipPlan {
  const up = { ...RAISED_POSE, ...raised };
  const gathered: PoseChange = { ...up, hips: [0, (up.hips?.[1] ?? 0) + 0.02, (up.hips?.[2] ?? 0) - 0.04], jaw: 34, footL: [0.08, 0.13, 0.24] };
  const [begun, ended] = [{ ...LUNGE_POSE, ...right }, { ...LUNGE_POSE, ...right, ...CUT_TURN, ...left }];
  return gesture(
    "attack1",
    CLIP_LENGTH,
    LURK_POSE,
    [
      [MOMENTS.raised, up],
      [MOMENTS.held, { ...gathered, ...(raised.footL && { footL: raised.footL }) }],
      [MOMENTS.right, begun],
      [MOMENTS.left, ended],
      [MOMENTS.lowered, { ...ended, ...lowered }],
      [MOMENTS.end, { ...ended, ...lowered }],
    ],
    { rate: POSE_RATE },
  );
}

/** Blows of the hunters with a weapon of their own, or none, by id. */
export const MONSTER_BLOWS = {
  // Raises the sword behind the head, and cuts across the chest.
  2001: blow({
    raised: { handR: [-0.36, 2.3, 0.1], elbowR: [-1, 0.3, 0.4], aimR: [-0.2, 0.9, -0.3], handL: [0.4, 1.56, 0.66] },
    right: { hips: [-0.24, -0.26, 0.32], footL: [-0.08, 0, 0.6], footR: [-0.34, 0, -0.3], handR: [-0.1, 1.98, 0.78], elbowR: [-1, -0.5, 0], aimR: [-0.22, 0.1, 1], handL: [0.6, 1.5, 0.1] },
    left: { handR: [0.1, 1.9, 0.78], aimR: [0.38, -0.12, 1], handL: [0.6, 1.3, -0.1] },
    lowered: { handR: [-0.1, 1.5, 0.66], aimR: [0.06, -0.6, 0.8] },
  }),
  // Raises both claws like a mantis, and rakes down crosswise.
  2002: blow({
    raised: { handL: [0.42, 2.3, 0.14], handR: [-0.42, 2.3, 0.14], elbowL: [1, 0, 0.2], elbowR: [-1, 0, 0.2], wristL: [-50, 0, 0], wristR: [-50, 0, 0], gripL: 26, gripR: 26, chest: [-12, 0, 0], spine: [-8, 0, 0], head: [-6, 0, 16] },
    right: { handL: [0.4, 2.0, 0.8], handR: [-0.4, 2.04, 0.8], elbowL: [1, -0.2, 0], elbowR: [-1, -0.2, 0], wristL: [26, 0, 0], wristR: [26, 0, 0], gripL: 12, gripR: 12, chest: [10, 0, 0], spine: [14, 0, 0], head: [-36, 0, 0] },
    left: { handL: [-0.2, 1.76, 0.78], handR: [0.2, 1.8, 0.78], chest: [10, 0, 0], head: [-36, 0, 0] },
    lowered: { handL: [-0.1, 1.46, 0.66], handR: [0.1, 1.5, 0.66], wristL: [40, 0, 0], wristR: [40, 0, 0] },
  }),
  // A roundhouse with the club, from far behind.
  2003: blow({
    raised: { handR: [-0.6, 2.16, -0.1], elbowR: [-1, 0.2, 0], aimR: [-0.3, 0.8, -0.5], handL: [0.46, 1.7, 0.6], chest: [-10, -34, 0], head: [-8, 34, 0] },
    right: { handR: [-0.2, 1.94, 0.8], elbowR: [-1, -0.5, 0], aimR: [-0.24, 0.1, 1], handL: [0.7, 1.6, 0] },
    left: { handR: [0.16, 1.84, 0.8], aimR: [0.44, -0.1, 1], handL: [0.7, 1.4, -0.2] },
    lowered: { handR: [0, 1.5, 0.66], aimR: [0.2, -0.6, 0.8] },
  }),
  // Flicks the cards from the other shoulder outwards.
  2004: blow({
    raised: { handR: [0.2, 1.8, 0.3], elbowR: [-1, 0.1, 0.6], wristR: [0, 0, -20], handL: [0.66, 1.5, -0.2], spine: [-4, 14, 0], chest: [-6, 34, 0], head: [-8, -44, 0], footL: [0.06, 0.02, 0.24] },
    right: { hips: [0, -0.2, 0.2], hipsTurn: [12, 0, 0], spine: [10, -8, 0], chest: [8, -14, 0], head: [-26, 20, 0], handR: [-0.3, 1.72, 0.86], elbowR: [-1, -0.4, 0], wristR: [10, 0, 10], handL: [0.62, 1.36, -0.44] },
    left: { handR: [-0.76, 1.62, 0.44], wristR: [0, 0, 30], chest: [8, -34, 0], head: [-26, 38, 0] },
    lowered: {},
  }),
  // Her strings pull both arms up, and let them drop.
  2005: blow({
    raised: { handL: [0.36, 2.3, 0.1], handR: [-0.36, 2.3, 0.1], elbowL: [1, 0.4, 0], elbowR: [-1, 0.4, 0], wristL: [66, 0, 0], wristR: [66, 0, 0], gripL: 4, gripR: 4, shrug: 26, chest: [-6, 0, 0], spine: [-6, 0, 0], head: [8, 0, 22], hips: [0, 0.02, -0.12] },
    right: { handL: [0.3, 2.04, 0.8], handR: [-0.3, 2.04, 0.8], wristL: [-20, 0, 0], wristR: [-20, 0, 0], gripL: -6, gripR: -6, shrug: 0, chest: [8, 0, 0], spine: [10, 0, 0], head: [-26, 0, -14] },
    left: { handL: [0.16, 1.7, 0.78], handR: [-0.16, 1.7, 0.78], chest: [8, 0, 0], head: [-26, 0, -14] },
    lowered: { handL: [0.26, 1.3, 0.62], handR: [-0.26, 1.3, 0.62], wristL: [20, 0, 0], wristR: [20, 0, 0] },
  }),
  // Swings the heavy anchor up from behind, and is dragged after it.
  2008: blow({
    raised: { handR: [-0.62, 2.2, 0.04], elbowR: [-1, 0.1, 0.3], aimR: [-0.36, 0.8, -0.44], handL: [0.5, 1.7, 0.56], hips: [0, -0.02, -0.22], chest: [-12, -26, 0] },
    right: { handR: [-0.06, 1.98, 0.76], elbowR: [-1, -0.5, 0], aimR: [-0.16, 0.1, 1], handL: [0.3, 1.44, 0.5], hips: [-0.16, -0.22, 0.24] },
    left: { handR: [0.06, 1.86, 0.76], aimR: [0.24, -0.2, 1], spine: [16, 0, 0], handL: [0.4, 1.3, 0.3] },
    lowered: { handR: [0, 1.4, 0.66], aimR: [0.1, -0.8, 0.6], spine: [20, 0, 0], handL: [0.5, 1.2, 0.1] },
  }),
  // Draws the shears back to the ear, and stabs.
  3001: blow({
    raised: { handR: [-0.46, 1.98, -0.3], elbowR: [-1, 0.3, -0.4], wristR: [60, 0, 0], handL: [0.3, 1.66, 0.7], chest: [-6, -36, 0], head: [-10, 38, 0] },
    right: { handR: [-0.16, 1.96, 0.84], elbowR: [-1, -0.4, 0], wristR: [8, 0, 0], handL: [0.72, 1.5, -0.2] },
    left: { handR: [0.04, 1.86, 0.84], chest: [6, 8, 0], head: [-28, -8, 0] },
    lowered: { handR: [0, 1.7, 0.7], wristR: [4, 0, 0] },
  }),
  // Raises one stilt sideways, and stamps at once, so that it doesn't seem to fall.
  3003: blow({
    raised: { hips: [0, 0, -0.06], hipsTurn: [4, 0, 0], spine: [4, 0, 0], chest: [6, 0, 0], head: [-10, 0, 14], handL: [0.72, 1.62, 0.1], handR: [-0.72, 1.62, 0.1], footL: [0, 0, 0], footR: [0.02, 0.7, 0.3], footTurnR: [30, 0, 0], kneeR: [-0.1, 0.4, 1] },
    right: { hips: [0, -0.03, 0.08], hipsTurn: [-6, 0, 0], spine: [8, 0, 0], chest: [10, 0, 0], head: [-14, 0, -8], handL: [0.74, 1.5, -0.2], handR: [-0.74, 1.5, -0.2], footL: [0, 0, 0], footTurnL: [0, 6, 0], footR: [0.04, 0.72, 0.96], footTurnR: [-20, 0, 0], kneeR: [-0.1, 0.6, 1] },
    left: { chest: [10, 0, 0], head: [-14, 0, -8], footR: [0, 0.24, 0.7], footTurnR: [-10, 0, 0] },
    lowered: { footR: [-0.04, 0, 0.34], footTurnR: [0, -8, 0], hips: [0, -0.08, 0.1] },
  }),
  // Thrusts the halberd with the whole body.
  3004: blow({
    raised: { handR: [-0.5, 1.5, -0.3], elbowR: [-1, 0.3, -0.6], aimR: [0.1, 0.06, 1], handL: [0.3, 1.6, 0.6], chest: [0, -40, 0], head: [0, 40, 0] },
    right: { hipsTurn: [16, 0, 0], handR: [-0.16, 1.9, 0.78], elbowR: [-0.8, -0.6, 0], aimR: [-0.16, 0.02, 1], handL: [0.66, 1.5, -0.3], head: [-20, 0, 0] },
    left: { handR: [0, 1.86, 0.8], aimR: [0.26, -0.02, 1], chest: [6, 8, 0], head: [-20, -8, 0] },
    lowered: { handR: [-0.1, 1.7, 0.66], aimR: [0.06, -0.2, 1] },
  }),
  // Whirls a loose arm and the body round.
  3005: blow({
    raised: { handR: [-0.74, 1.8, -0.4], elbowR: [-1, 0.4, -0.3], wristR: [40, 0, 0], handL: [0.3, 1.5, 0.6], spine: [-4, -24, 0], chest: [-4, -44, 0], head: [0, 50, -20] },
    right: { handR: [-0.4, 1.96, 0.8], elbowR: [-1, 0, 0], wristR: [-30, 0, 0], handL: [0.74, 1.5, -0.3] },
    left: { handR: [0.24, 1.8, 0.8], wristR: [-36, 0, 0], head: [-30, -16, 14] },
    lowered: { handR: [0.2, 1.5, 0.6], wristR: [-40, 0, 0], spine: [12, 6, 0] },
  }),
  // Bends back with an open jaw, and bites.
  3008: blow({
    raised: { hips: [0, -0.1, -0.24], hipsTurn: [-14, 0, 0], spine: [-10, 0, 0], chest: [-14, 0, 0], head: [-14, 0, 0], jaw: 50, handL: [0.66, 1.9, 0.3], handR: [-0.66, 1.9, 0.3], gripL: 30, gripR: 30 },
    right: { hips: [0, 0.03, 0.3], hipsTurn: [20, 0, 0], spine: [12, 0, 0], chest: [10, 0, 0], head: [-38, 0, 0], jaw: 44, handL: [0.34, 1.86, 0.84], handR: [-0.34, 1.86, 0.84], footL: [0, 0, 0.42], footR: [-0.1, 0, -0.16] },
    left: { chest: [10, 0, 0], head: [-36, 0, 6], jaw: 8, handL: [0.12, 1.64, 0.8], handR: [-0.12, 1.64, 0.8] },
    lowered: { jaw: 2, handL: [0.18, 1.5, 0.7], handR: [-0.18, 1.5, 0.7], head: [-30, 0, 12] },
  }),
} satisfies Record<number, ClipPlan>;
