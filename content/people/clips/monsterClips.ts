/*
 * Builds the clips that hunters share, and lets a single hunter vary its chase, its standing clip
 * and its scare. The chase merges a stance into the hunting pose and divides the ground speed by
 * the size, so that a scaled skeleton still covers 3 m/s: size 1.25 gets 2.4, and 2.4 × 1.25 is 3.
 * Standing clips add a stance to the lurking pose, and the scare mixes in how the weapon is held.
 * The shared list calls the same functions with neutral arguments and adds the remaining clips as
 * key poses. Keys are in seconds, but clip lengths in milliseconds.
 */
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { gait, gaitClip, type Gait } from "../motion/gait.ts";
import { idle } from "../motion/idle.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import type { PoseChange } from "../motion/Pose.ts";
import { gesture } from "./gesture.ts";
import { HUNT_POSE, LURK_POSE } from "./monsterPoses.ts";

/** Two bounds, at 3 m/s for rate 1. A hunter at 4.2 to 5.1 m/s plays them at 1.4 to 1.7. */
const BOUND_GAIT: Gait = {
  base: HUNT_POSE,
  speed: 3,
  period: 1.3333,
  contact: 0.32,
  lift: 0.34,
  reach: 0.44,
  bounce: 0.06,
  sway: 0.05,
  hipTurn: 12,
  chestTurn: 16,
  arms: 0.34,
  push: 46,
  give: 7,
};

/** Pose of the legs that all walking hunters share. */
const { hips, footL, footR, footTurnL, footTurnR, kneeL, kneeR } = HUNT_POSE;
/**
 * Spread last into the base of a chase, so these joints win over the stance. A stance made for
 * standing may place the feet apart or raise the hips; here that has no effect, and only its upper
 * body, the turn of the hips included, reaches the run. A manner can't get round this either,
 * because base and speed are set after it. A joint added to this list can no longer be changed by
 * a stance in any chase clip.
 */
const LEG_POSE = { hips, footL, footR, footTurnL, footTurnR, kneeL, kneeR };

/** The chase clip of a hunter. `size`: scale of the shared skeleton. */
export const monsterWalk = (size: number, manner: Partial<Gait> = {}, stance: PoseChange = {}): ClipPlan =>
  gaitClip("walk", { ...BOUND_GAIT, ...manner, base: { ...HUNT_POSE, ...stance, ...LEG_POSE }, speed: BOUND_GAIT.speed / size }, { alsoAs: ["run"] });

/**
 * The bounds of a hunter that drags something: less bounce and a smaller swing of the arms, but
 * the speed, period and steps of BOUND_GAIT. These have to stay equal, since the towing clip is
 * declared with BOUND_GAIT and takes its poses from here. With another period, the steps would no
 * longer fit the loop. It is built once, when the module loads, and then asked for a pose at each
 * time.
 */
const towing = gait({ ...BOUND_GAIT, bounce: 0.04, arms: 0.2 });

/**
 * Base of the clips in which a hunter waits. Callers choose the name, period and stance, while the
 * settings of breath, look and sway are the same for all, so a shorter period gives a more
 * restless hunter: the period of 2.6 for "relax" runs through the same movement in 65 percent of
 * the time that "stand" takes with 4. The stance replaces whole joints, not single numbers: a
 * stance with a head has to give all three of its angles. The alias and the lead-in belong to the
 * standing clip alone and are added by monsterStand.
 */
const lurking = (name: string, period: number, stance: PoseChange = {}): ClipPlan =>
  idle(name, { base: { ...LURK_POSE, ...stance }, period, breaths: 2, heave: 6, look: 12, sway: 0.03 });

/** The standing clip of a hunter with its own stance. */
export const monsterStand = (stance: PoseChange): ClipPlan => ({ ...lurking("stand", 4, stance), alsoAs: ["act_standby"], leadIn: { walk: "halt" } });

/** Bends down, peers in from both sides, then screams into the hide point. `held`: pose of the hand with the weapon. */
export const monsterScare = (held: PoseChange = {}): ClipPlan =>
  gesture("scare", 2600, LURK_POSE, [
    [0.5, { ...held, hips: [0.06, -0.36, 0.1], spine: [28, 0, 0], head: [-50, 26, 16], handL: [0.5, 1.78, 0.56], handR: [-0.44, 1.66, 0.62] }],
    [1.0, { hips: [-0.06, -0.38, 0.1], head: [-48, -26, -18], spine: [28, 0, 0], jaw: 4 }],
    [1.35, { hips: [0, -0.3, -0.04], spine: [18, 0, 0], head: [-30, 0, 0], handL: [0.5, 1.7, 0.36], handR: [-0.5, 1.7, 0.36], jaw: 2 }],
    [
      1.5,
      {
        hips: [0, -0.36, 0.3],
        spine: [30, 0, 0],
        head: [-58, 0, 0],
        handL: [0.4, 1.84, 0.66],
        handR: [-0.4, 1.84, 0.66],
        jaw: 46,
        shrug: 18,
        footL: [0.08, 0, 0.34],
      },
    ],
    [
      2.0,
      {
        ...held,
        hips: [0, -0.35, 0.28],
        head: [-58, 0, 8],
        jaw: 42,
        handL: [0.42, 1.84, 0.65],
        handR: [-0.42, 1.84, 0.65],
        footL: [0.08, 0, 0.34],
        spine: [29, 0, 0],
      },
    ],
  ]);

/**
 * No name or alias occurs twice here, and "halt" is also the name that the lead-in of the standing
 * clip refers to, so both must be renamed together. Key times rise within a clip and stay within
 * its length: "halt" ends with a key at 0.54 s for 540 ms, and that key is the plain lurking pose,
 * from which standing can go on. "attack1" shares its name and its 1300 ms with the blows in
 * monsterBlows.ts, and both are in the middle of their downward or sideways stroke at 0.6 s: here
 * between the keys at 0.52 and 0.65 s.
 */
export const MONSTER_CLIPS: readonly ClipPlan[] = [
  monsterWalk(1),
  // One arm stays behind and pulls.
  gaitClip("walk_qianyin", BOUND_GAIT, {
    // Works out the pose anew from the time alone and keeps no state, so the clip can be sampled
    // at any moment and in any order. The tug and the gait both run on this one time, which keeps
    // the pull of the arm in step with the legs.
    poseAt: (time) => {
      // Gives every joint its value from the gait first. Legs, hips, spine and the left arm keep
      // these values, so the hunter goes on bounding; the joints named in the result below are the
      // ones that leave the gait.
      const pose = towing(time);
      // Two full waves in a period, one for each of the two bounds, with 0.05 to either side. With
      // the period of 1.3333 s, the sine is 1 at about 0.167 s, which puts the hand at -0.42 +
      // 0.05 = -0.37, and -1 at 0.5 s, which puts it at -0.47. The number of waves has to stay
      // whole: then the tug is 0 at both the start and the end of the period, and the hand doesn't
      // jump when the clip repeats.
      const tug = Math.sin((time / BOUND_GAIT.period) * Math.PI * 4) * 0.05;
      // Keeps the lean of the chest but only 40 percent of its turn, and shifts that by -26
      // degrees, so that the shoulder of the pulling arm stays back: a turn of 10 becomes -22, and
      // one of -10 becomes -30. The head gets a fixed turn the other way, so that the face stays
      // towards the prey. The right hand no longer swings with the gait; it stays behind the hips
      // and moves by the tug alone.
      return {
        ...pose,
        chest: [pose.chest[0], pose.chest[1] * 0.4 - 26, 0],
        head: [-34, 20, 0],
        handR: [-0.42, 1.16, -0.42 + tug],
        elbowR: [-1, 0.2, -0.2],
      };
    },
  }),
  monsterStand({}),
  lurking("relax", 2.6),
  {
    // The last bound of a chase: brakes with the heel while the claws swing on.
    name: "halt",
    length: 540,
    poseAt: interpolatePoses(LURK_POSE, [
      [
        0,
        {
          ...LURK_POSE,
          hips: [0, -0.11, -0.07],
          hipsTurn: [-2, 8, 0],
          spine: [6, 0, 0],
          chest: [10, -14, 0],
          head: [-26, 4, 0],
          footL: [0.08, 0.01, 0.28],
          footR: [-0.1, 0, -0.14],
          footTurnL: [-14, 16, 0],
          footTurnR: [36, -16, 0],
        },
      ],
      [0.2, { hips: [0, -0.11, 0.02], hipsTurn: [12, 4, 0], spine: [12, 0, 0], chest: [10, 8, 0], head: [-30, 0, 0], handL: [0.6, 1.5, 0.76], handR: [-0.54, 1.34, 0.8], footL: [0.06, 0, 0.2], footTurnL: [0, 16, 0] }],
      [0.54, LURK_POSE],
    ]),
    events: [{ at: 0.02, name: "step" }],
  },
  // Raises the claws until 0.45 s, and tears them down. At 0.6 s, when they hit, they are before the chest.
  gesture("attack1", 1300, LURK_POSE, [
    [
      0.36,
      {
        hips: [0, -0.06, -0.16],
        hipsTurn: [-3, 0, 0],
        spine: [-2, -12, 0],
        chest: [-7, -26, 0],
        head: [-14, 30, 0],
        handR: [-0.42, 2.24, -0.04],
        handL: [0.5, 1.68, 0.6],
        elbowR: [-1, 0.2, -0.2],
        jaw: 26,
        wristR: [-50, 0, 10],
      },
    ],
    [0.52, { hips: [0, -0.04, -0.18], hipsTurn: [-4, 0, 0], spine: [-3, -13, 0], chest: [-8, -28, 0], head: [-15, 32, 0], handR: [-0.42, 2.28, -0.1], jaw: 34, footL: [0.08, 0.12, 0.2] }],
    [
      0.65,
      {
        hips: [0, -0.3, 0.2],
        hipsTurn: [30, 0, 0],
        spine: [20, 8, 0],
        chest: [18, 26, 0],
        head: [-50, -20, 0],
        handR: [-0.06, 1.42, 0.74],
        handL: [0.56, 1.14, -0.2],
        jaw: 38,
        wristR: [20, 0, 10],
        footL: [0.08, 0, 0.4],
        footTurnR: [36, -16, 0],
      },
    ],
    [
      0.82,
      {
        hips: [0, -0.34, 0.2],
        chest: [20, 40, 0],
        handR: [0.3, 0.98, 0.56],
        head: [-50, -30, 0],
        footL: [0.08, 0, 0.4],
        jaw: 30,
        footTurnR: [36, -16, 0],
      },
    ],
    [1, { handR: [0.2, 1, 0.5], hips: [0, -0.3, 0.14] }],
  ]),
  gesture("catch", 1333, LURK_POSE, [
    [0.4, { hips: [0, -0.2, -0.12], handL: [0.74, 1.5, 0.1], handR: [-0.74, 1.5, 0.1], chest: [-6, 0, 0], jaw: 26 }],
    [
      0.62,
      {
        hips: [0, -0.36, 0.22],
        hipsTurn: [32, 0, 0],
        handL: [0.14, 1.34, 0.74],
        handR: [-0.14, 1.34, 0.74],
        chest: [16, 0, 0],
        head: [-52, 0, 0],
        footL: [0.08, 0, 0.42],
        footTurnR: [36, -16, 0],
      },
    ],
    [
      0.95,
      { hips: [0, -0.22, 0.1], hipsTurn: [8, 0, 0], handL: [0.12, 1.6, 0.5], handR: [-0.12, 1.6, 0.5], jaw: 34, footL: [0.08, 0, 0.4] },
    ],
  ]),
  // Casts a hook of shadow, which leaves the hand at 0.67 s.
  gesture("attack_qianyin", 1333, LURK_POSE, [
    [
      0.42,
      {
        hips: [0, -0.18, -0.14],
        chest: [-2, -38, 0],
        spine: [8, -10, 0],
        handR: [-0.6, 1.6, -0.5],
        handL: [0.34, 1.5, 0.5],
        head: [-28, 40, 0],
      },
    ],
    [
      0.66,
      {
        hips: [0, -0.28, 0.18],
        chest: [16, 30, 0],
        spine: [18, 8, 0],
        handR: [-0.14, 1.56, 0.78],
        handL: [0.56, 1.16, -0.14],
        head: [-44, -30, 0],
        jaw: 22,
        footL: [0.08, 0, 0.34],
        footTurnR: [30, -16, 0],
      },
    ],
    [0.95, { handR: [-0.3, 1.3, 0.36], chest: [6, -12, 0], hips: [0, -0.24, 0], head: [-36, 8, 0], footL: [0.08, 0, 0.34] }],
  ]),
  // Draws a circle: both hands reach the ground at 1.3 s.
  gesture("absorb1", 1867, LURK_POSE, [
    [
      0.55,
      {
        hips: [0, -0.04, -0.06],
        hipsTurn: [-6, 0, 0],
        spine: [-8, 0, 0],
        chest: [-12, 0, 0],
        head: [-24, 0, 0],
        handL: [0.5, 2.26, 0.16],
        handR: [-0.5, 2.26, 0.16],
        elbowL: [1, 0, -0.2],
        elbowR: [-1, 0, -0.2],
        jaw: 30,
      },
    ],
    [1.0, { hips: [0, -0.02, -0.08], handL: [0.3, 2.34, 0.1], handR: [-0.3, 2.34, 0.1], jaw: 36, head: [-30, 0, 0] }],
    [
      1.28,
      {
        hips: [0, -0.56, 0.02],
        hipsTurn: [46, 0, 0],
        spine: [26, 0, 0],
        chest: [20, 0, 0],
        head: [-62, 0, 0],
        handL: [0.3, 0.94, 0.5],
        handR: [-0.3, 0.94, 0.5],
        jaw: 14,
        kneeL: [1, 0, 1],
        kneeR: [-1, 0, 1],
      },
    ],
    [
      1.55,
      {
        hips: [0, -0.58, 0.02],
        hipsTurn: [46, 0, 0],
        spine: [26, 0, 0],
        chest: [22, 0, 0],
        head: [-64, 0, 0],
        handL: [0.34, 0.94, 0.5],
        handR: [-0.34, 0.94, 0.5],
      },
    ],
  ]),
  gesture("summon", 1333, LURK_POSE, [
    [
      0.35,
      { hips: [0, -0.3, 0], spine: [26, 0, 0], chest: [22, 0, 0], head: [-10, 0, 0], handL: [0.14, 1.3, 0.4], handR: [-0.14, 1.3, 0.4] },
    ],
    [
      0.68,
      {
        hips: [0, -0.02, 0.02],
        hipsTurn: [-10, 0, 0],
        spine: [-10, 0, 0],
        chest: [-16, 0, 0],
        head: [-30, 0, 0],
        handL: [0.84, 1.92, 0.22],
        handR: [-0.84, 1.92, 0.22],
        elbowL: [0.5, -1, 0],
        elbowR: [-0.5, -1, 0],
        jaw: 40,
      },
    ],
    [
      1.0,
      { hips: [0, -0.03, 0.02], handL: [0.86, 1.98, 0.16], handR: [-0.86, 1.98, 0.16], jaw: 40, head: [-33, 0, 0], chest: [-17, 0, 0] },
    ],
  ]),
  // A laugh that shakes the back. The face stays visible from below.
  gesture(
    "taunt",
    2900,
    LURK_POSE,
    [
      [
        0.45,
        {
          hips: [0, -0.06, -0.05],
          hipsTurn: [-6, 0, 0],
          spine: [-6, 0, 0],
          chest: [-12, 0, 0],
          head: [4, 0, 10],
          jaw: 36,
          handL: [0.86, 1.5, 0.24],
          handR: [-0.86, 1.5, 0.24],
          elbowL: [0.4, -0.4, -1],
          elbowR: [-0.4, -0.4, -1],
        },
      ],
      [0.7, { spine: [2, 0, 0], shrug: 16, jaw: 18, head: [0, 0, 8] }],
      [0.95, { spine: [-6, 0, 0], shrug: 4, jaw: 38, head: [8, 0, 8] }],
      [1.2, { spine: [2, 0, 0], shrug: 16, jaw: 18, head: [0, 0, -6] }],
      [1.45, { spine: [-6, 0, 0], shrug: 4, jaw: 38, head: [8, 0, -10] }],
      [1.7, { spine: [2, 0, 0], shrug: 16, jaw: 18, hips: [0, -0.08, -0.05] }],
      [
        2.1,
        {
          hips: [0, -0.26, 0.06],
          hipsTurn: [26, 0, 0],
          spine: [18, 0, 0],
          chest: [16, 0, 0],
          head: [-54, 0, -14],
          jaw: 30,
          handL: [0.5, 1.2, 0.5],
          handR: [-0.5, 1.2, 0.5],
        },
      ],
      [2.5, { head: [-50, 0, 14], jaw: 8 }],
    ],
    { alsoAs: ["appear"] },
  ),
  monsterScare(),
  gesture("hit", 2000, LURK_POSE, [
    [
      0.16,
      {
        hips: [0, -0.12, -0.2],
        hipsTurn: [-16, 14, 0],
        spine: [-12, 0, 0],
        chest: [-14, 16, 0],
        head: [14, 0, 16],
        handL: [0.8, 1.56, 0.2],
        handR: [-0.8, 1.5, 0.2],
        jaw: 36,
      },
    ],
    [
      0.5,
      {
        hips: [0.06, -0.3, -0.16],
        hipsTurn: [10, -8, 0],
        spine: [20, 0, 0],
        chest: [22, 0, 0],
        head: [10, 0, -16],
        handL: [0.16, 1.76, 0.3],
        handR: [-0.16, 1.76, 0.3],
        footR: [-0.08, 0, -0.36],
        jaw: 20,
      },
    ],
    [
      1.1,
      {
        hips: [-0.06, -0.28, -0.1],
        head: [2, 0, 16],
        chest: [20, -8, 0],
        handL: [0.14, 1.78, 0.3],
        handR: [-0.2, 1.7, 0.32],
        footR: [-0.08, 0, -0.34],
        jaw: 26,
      },
    ],
  ]),
  // Sinks to the knees and beats the ground.
  gesture("fail", 2967, LURK_POSE, [
    [0.5, { hips: [0, -0.12, 0], spine: [-6, 0, 0], head: [-34, 0, 0], handL: [0.5, 2.1, 0.2], handR: [-0.5, 2.1, 0.2], jaw: 38 }],
    [
      0.9,
      {
        hips: [0, -0.66, 0],
        hipsTurn: [30, 0, 0],
        spine: [26, 0, 0],
        chest: [24, 0, 0],
        head: [-10, 0, 0],
        handL: [0.3, 0.94, 0.5],
        handR: [-0.3, 0.94, 0.5],
        footTurnL: [60, 10, 0],
        footTurnR: [60, -10, 0],
        footL: [0.08, 0, -0.3],
        footR: [-0.08, 0, -0.34],
        jaw: 14,
        kneeL: [0.5, -0.4, 1],
        kneeR: [-0.5, -0.4, 1],
      },
    ],
    [1.3, { handR: [-0.36, 1.7, 0.4], spine: [16, 0, 0] }],
    [1.5, { handR: [-0.3, 0.94, 0.5], spine: [28, 0, 0] }],
    [1.8, { handL: [0.36, 1.7, 0.4], spine: [16, 0, 0] }],
    [2.0, { handL: [0.3, 0.94, 0.5], spine: [28, 0, 0], hips: [0, -0.66, 0], head: [6, 0, 0] }],
    [
      2.4,
      {
        hips: [0, -0.64, 0],
        head: [-20, 0, 0],
        footTurnL: [60, 10, 0],
        footTurnR: [60, -10, 0],
        footL: [0.08, 0, -0.3],
        footR: [-0.08, 0, -0.34],
      },
    ],
  ]),
];
