/*
 * Builds a girl with two buns, a wide-sleeved robe, a skirt and a sash, and exports her together
 * with the numbers for her build, gait, poses and idle movement. The work happens in shape: it
 * sets up the face, has swatchesOf paint the cloth patterns into body.skin, and hands the
 * resulting swatches to the functions that add the solid parts. They return nothing and share only
 * the Body they add to. In positions x runs to her left, y up and z forward, and parts name the
 * bones they follow, so those names must match the rig.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk, SKIRT_BONES } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * Brows and hair share this constant, so they cannot drift apart in colour.
 */
const hairColour = "#33202a";

function addFace(body: Body): void {
  addHead(body, {
    mouthWide: 0.74,
    skin: "#f3cfb4",
    wide: 0.44,
    browTilt: -13,
    eyes: "#7a4a26",
    brows: hairColour,
    eyeSize: 1.02,
    blush: "rgba(235,110,100,0.45)",
    lashes: true,
    smile: -0.35,
    jaw: 0.32,
    browLift: 0.015,
    lids: 1.34,
    open: 0.4,
    cheeks: 0.05,
    nose: 0.055,
    noseWide: 0.95,
  });
}

/**
 * Each call adds the whole set to body.skin again, so shape calls it once and passes the result
 * around. Plain colours make do with 24 by 24, while the patterned robe takes 150 by 120.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  // The neckline's first colour repeats the skin given to addHead, so that the opening reads as
  // bare skin; change the two together. The gold line from 0.6 to 0.63 lies within the teal sash
  // from 0.52 to 0.74 and therefore follows it in the list.
  const robe = skin.add(
    150,
    120,
    // Clearly different from the colour of skin, also from behind.
    plain("#dfeee6"),
    folds(9, 0.12),
    band(0.08, 0.2, "#2f6f73"),
    band(0.2, 0.225, "#d9a441"),
    neckline("#f3cfb4", "#d2503f", 0.3, 0.1),
    band(0.52, 0.74, "#2f6f73"),
    band(0.6, 0.63, "#d9a441"),
  );
  const skirt = skin.add(120, 120, plain("#dc6a48"), folds(11, 0.26), band(0, 0.15, "#2f6f73"), band(0.15, 0.18, "#d9a441"), band(0.84, 0.89, "#f4e3b8"), band(0.94, 1, "#2f6f73"));
  // The dark band starts at 0.85, the same value that dress passes as sleeveTo, so the two must
  // move together.
  const sleeve = skin.add(90, 90, plain("#dfeee6"), folds(6, 0.16), creases(0.5, 0.2), band(0.7, 0.85, "#dc6a48"), band(0.665, 0.692, "#d9a441"), band(0.85, 1, "#3c1820"));
  const hair = skin.add(110, 90, plain(hairColour), strands(60, "#170c12", "#77505a"));
  const tone = skin.add(24, 24, plain("#f0c8ac"));
  // Skin above, stocking below. The stocking starts at 0.54 and the red trim runs from 0.52 to
  // 0.56, so the trim covers the seam between them.
  const leg = skin.add(
    70,
    90,
    plain("#f0c8ac"),
    rounded(0.44, 0.34),
    band(0.54, 1, "#f4ece0"),
    creases(0.8, 0.3),
    band(0.52, 0.56, "#d2503f"),
    band(0.585, 0.6, "#d2503f"),
  );
  const shoe = skin.add(60, 40, plain("#2f6f73"), buttons(1, "#d9a441", 0.5, 0.5, 0.5, 6));
  const ribbon = skin.add(30, 30, plain("#d2503f"));
  const brass = skin.add(24, 24, plain("#d9a441"));
  return { robe, skirt, sleeve, hair, tone, leg, shoe, ribbon, brass };
}

/**
 * Taken from what swatchesOf returns: a new swatch is added there alone, and a misspelt name in
 * the functions below fails to compile.
 */
type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { robe, skirt, sleeve, tone, leg, shoe }: Swatches): void {
  addNeck(body, tone, 0.0473);
  // The hips are much narrower than the waist, 0.13 against 0.215, because the skirt encloses them
  // from a height of 1.02 downwards. Without that skirt the body would seem to end in a stump.
  addTrunk(body, { paint: robe, hips: [0.13, 0.06], waist: [0.215, 0.165], chest: [0.265, 0.2], shoulders: [0.3, 0.18] });
  addSkirt(body, {
    paint: skirt,
    folds: 9,
    waves: 0.06,
    // Follows the back, so that no gap opens at the waist.
    bones: ["Bip001 Spine", ...SKIRT_BONES],
    rings: [
      [1.02, 0.096, 0.083],
      [0.95, 0.104, 0.09],
      [0.86, 0.15, 0.135],
      [0.7, 0.21, 0.2],
      [0.5, 0.26, 0.25],
    ],
  });
  // The sleeve widens from 0.048 to 0.09 towards the hand while the bare arm within it narrows
  // from 0.036 to 0.026, which leaves the cuff standing open round the wrist.
  addLimbs(body, {
    sleeve,
    arm: [0.048, 0.054, 0.06, 0.074, 0.09],
    // The forearm continues inside the wide cuff.
    bare: { paint: tone, arm: [0.036, 0.034, 0.031, 0.031, 0.026], sleeveTo: 0.85 },
    hand: { paint: tone, size: 0.04 },
    leg,
    thigh: [0.05, 0.062, 0.045, 0.046, 0.03],
    foot: { paint: shoe, size: 0.046, shaft: 0.02, shaftWidth: 0.036 },
  });
}

function addBuns(body: Body, { hair, ribbon, brass }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 38, side: -22, back: -60, jags: -9, points: 5, thick: 0.13, columns: 32 });
  const { height } = headSize(body);
  // Everything is made once for her left (1) and once for her right (-1). Angles and sideways
  // offsets are multiplied by side, heights and depths are not.
  for (const side of [1, -1]) {
    const bun = skullPoint(body, 78 * side, 52, 0.36).toArray();
    addBall(body, hair, bun, height * 0.2, ["Bip001 Head"], 10, 8);
    // The brass ring sits at 0.14 off the skull and the bun at 0.36, so the ring lies at the bun's
    // foot. Both are sized from the head's height, and the bun's 0.2 against the ring's 0.15 lets
    // hair swell out over the brass.
    const [cx, cy, cz] = skullPoint(body, 78 * side, 50, 0.14).toArray();
    addRoll(body, brass, [cx, cy, cz], [height * 0.15, height * 0.15], height * 0.032, ["Bip001 Head"], { columns: 18, bumps: 0.5 });
    // Two ribbons a side from the same starting point: a long one that stays close and a shorter
    // one that stands off further. On her left the first passes x + 0.04 at y - 0.128 and ends at
    // x + 0.02, y - 0.32, so it bows outwards and comes back in.
    for (const [spread, long] of [
      [0.02, 0.32],
      [0.06, 0.25],
    ] as const) {
      const [x, y, z] = skullPoint(body, 84 * side, 40, 0.16).toArray();
      addLock(body, {
        paint: ribbon,
        bones: ["Bip001 Head", "Hair0"],
        flat: 0.2,
        rows: 8,
        through: [
          [x, y, z],
          [x + side * (0.02 + spread), y - long * 0.4, z - 0.03],
          [x + side * spread, y - long, z - 0.02],
        ],
        wide: [0.012, 0.022, 0.018],
        blunt: true,
      });
    }
    const [x, y, z] = skullPoint(body, 62 * side, 6, 0.06).toArray();
    // A lock before the ear. It starts on the skull itself, at 46 degrees, where the cap hides its
    // root, and the last width of 0 draws it to a point. Each entry in wide belongs to the entry
    // at the same place in through.
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head"],
      through: [
        skullPoint(body, 62 * side, 46, 0).toArray(),
        [x, y + 0.02, z],
        [x + side * 0.006, y - 0.05, z + 0.004],
        [x - side * 0.008, y - 0.15, z],
      ],
      wide: [0.014, 0.022, 0.02, 0],
    });
  }
}

/** The sash, tied behind. */
function addSash(body: Body, { ribbon }: Swatches): void {
  // Measured from the spine bone, so the sash stays at the waist if the build changes.
  const waist = body.rig.bone("Bip001 Spine").at.y + 0.04;
  for (const side of [1, -1]) {
    // The loops of the bow. Both begin at x = 0, so they meet in the middle and look like one
    // knot.
    addLock(body, {
      paint: ribbon,
      bones: ["Bip001 Spine"],
      flat: 0.3,
      through: [
        [0, waist, -0.09],
        [side * 0.09, waist + 0.05, -0.13],
        [side * 0.17, waist + 0.01, -0.12],
      ],
      wide: [0.02, 0.05, 0.035],
      blunt: true,
    });
    // The hanging ends follow the tail bones instead of the spine, so they can move apart from the
    // bow. They drop 0.42 and trail back from -0.1 to -0.24, behind the skirt's upper part.
    addLock(body, {
      paint: ribbon,
      bones: ["Tail0", "Tail1"],
      flat: 0.2,
      through: [
        [side * 0.02, waist, -0.1],
        [side * 0.06, waist - 0.2, -0.2],
        [side * 0.08, waist - 0.42, -0.24],
      ],
      wide: [0.02, 0.035, 0.04],
      blunt: true,
    });
  }
}

/** Yaoyao the inventor: two buns on cogs, and cuffs wide enough for her tools. */
export const HIDER_1001: Figure = {
  id: 1001,
  kind: "hider",
  size: 0.92,
  build: { head: 0.365, shoulder: 0.135, torso: 0.4 },
  // Skips.
  gait: { bounce: 0.12, lift: 0.36, arms: 0.34, flare: 0.22, waddle: 5 },
  // Listens, a hand on her heart, ready to run.
  stance: {
    handL: [0.03, 1.08, 0.175],
    handR: [-0.25, 0.83, 0.04],
    elbowL: [1, -0.7, -0.1],
    elbowR: [-0.6, 0, -1],
    gripL: 34,
    gripR: 18,
    shrug: 12,
    hips: [0.03, -0.05, 0],
    hipsTurn: [4, -10, 5],
    spine: [7, 4, -6],
    head: [-12, 12, 9],
    footL: [0.03, 0, 0.07],
    footR: [-0.05, 0, -0.06],
    footTurnL: [0, 10, 0],
    footTurnR: [22, -14, 0],
    kneeL: [0.2, 0, 1],
    kneeR: [0.1, 0, 1],
  },
  habit: [
    // Has an idea, and counts it out on her fingers.
    [0.45, { handR: [-0.07, 1.22, 0.19], elbowR: [-1, -0.8, 0], gripR: 70, head: [-16, -14, -8], chest: [0, -6, 0] }],
    [0.95, { handR: [-0.06, 1.24, 0.19], head: [-20, -16, -10] }],
    [1.25, { handR: [-0.2, 1.34, 0.2], elbowR: [-1, -0.6, 0], wristR: [0, 0, 14], gripR: 8, head: [-8, 0, 10], hips: [0.03, 0, 0], chest: [-5, 0, 0] }],
    [1.9, { handR: [-0.2, 1.35, 0.2], gripR: 8, head: [-8, 4, 12], chest: [-4, 0, 0] }],
  ],
  running: {
    handL: [0.26, 0.96, 0],
    handR: [-0.26, 0.96, 0],
    gripL: 10,
    gripR: 10,
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addBuns(body, swatches);
    addSash(body, swatches);
  },
};
