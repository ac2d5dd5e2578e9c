/*
 * Builds a diver in a short suit with a net, floats, goggles and a great scallop on her back, and
 * exports her with her measurements, gait and poses. Most parts come from the shared helpers, but
 * the scallop is computed point by point from two sheets that must keep the same outline. In shape
 * the face is followed by swatchesOf, which paints into body.skin, and its swatches then feed the
 * three functions that add clothes, hair and shell. All of them write to the one Body and return
 * nothing.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, checks, folds, neckline, plain, rounded, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

function addFace(body: Body): void {
  addHead(body, {
    skin: "#bd835e",
    wide: 0.4,
    browTilt: 5,
    eyes: "#3f8fae",
    brows: "#1c2430",
    eyeSize: 0.98,
    lashes: true,
    blush: "rgba(200,90,80,0.3)",
    smile: 0.25,
    jaw: 0.36,
    lids: 0.95,
    smirk: 0.6,
    noseWide: 1.25,
    nose: 0.065,
    cheeks: 0.05,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The neckline's first colour is the skin from addFace and has to change with it. The light
  // strip is centred on 0.5, the middle of the front.
  const suit = skin.add(
    140,
    110,
    plain("#1f6b74"),
    folds(7, 0.12),
    strip(0.47, 0.53, "#e0c48a", 0, 0.5),
    neckline("#bd835e", "#e0c48a", 0.14, 0.1),
    band(0.62, 0.7, "#8b6a42"),
  );
  const net = skin.add(120, 70, plain("#c9b184"), checks(26, 9, "#5d4a2c", 0.3), folds(9, 0.25));
  const hair = skin.add(90, 80, plain("#18242e"), strands(60, "#0a1016", "#4f7488"));
  const shell = skin.add(
    130,
    100,
    plain("#f2d3c2"),
    folds(11, 0.5),
    band(0.3, 0.36, "#d79c93"),
    band(0.6, 0.66, "#d79c93"),
    band(0.9, 1, "#fff3ea"),
  );
  // The arm is skin all over with the suit's short sleeve on top. The sleeve ends at 0.28 and the
  // trim from 0.26 to 0.3 covers that edge. The leg below does the same at 0.44.
  const arm = skin.add(70, 80, plain("#bd835e"), rounded(0.57, 0.22), band(0, 0.28, "#1f6b74"), band(0.26, 0.3, "#e0c48a"));
  const leg = skin.add(70, 80, plain("#bd835e"), rounded(0.5, 0.34), band(0, 0.44, "#1f6b74"), band(0.42, 0.46, "#e0c48a"));
  const tone = skin.add(24, 24, plain("#b57b57"));
  const cork = skin.add(24, 24, plain("#e07d3c"));
  const glass = skin.add(24, 24, plain("#8fe0e8"));
  const brass = skin.add(24, 24, plain("#b98b3f"));
  const pearl = skin.add(24, 24, plain("#fdf6f0"));
  return { suit, net, hair, shell, arm, leg, tone, cork, glass, brass, pearl };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { suit, net, arm, leg, tone, cork, brass, pearl }: Swatches): void {
  addNeck(body, tone, 0.0487);
  addTrunk(body, { paint: suit, hips: [0.25, 0.2], waist: [0.2, 0.165], chest: [0.265, 0.2], shoulders: [0.3, 0.175], bust: 0.016 });
  addLimbs(body, {
    sleeve: arm,
    arm: [0.044, 0.038, 0.032, 0.031, 0.024],
    hand: { paint: tone, size: 0.0353 },
    leg,
    thigh: [0.086, 0.074, 0.048, 0.05, 0.032],
    foot: { paint: brass, size: 0.045, shaft: 0.012, shaftWidth: 0.036 },
  });
  addSkirt(body, {
    paint: net,
    folds: 7,
    waves: 0.08,
    train: 0.1,
    rings: [
      [0.95, 0.11, 0.1],
      [0.85, 0.15, 0.14],
      [0.7, 0.185, 0.175],
    ],
  });
  // Nine floats in a ring, 40 degrees apart, with the first turned 0.3 to her left of the front.
  // Numbers 0, 3 and 6 are pearls, the others cork.
  for (let i = 0; i < 9; i += 1) {
    const angle = (i / 9) * Math.PI * 2 + 0.3;
    // Odd floats hang 0.012 lower, so the row looks strung by hand. The ring of 0.135 by 0.12 is a
    // little wider than the net's top ring of 0.11 by 0.1, so the floats rest on the net instead
    // of sinking into it.
    addBall(
      body,
      i % 3 ? cork : pearl,
      [Math.sin(angle) * 0.135, 0.93 - (i % 2) * 0.012, Math.cos(angle) * 0.12],
      0.026,
      ["Bip001 Pelvis"],
      7,
      5,
    );
  }
}

function addHairAndGoggles(body: Body, { hair, glass, brass }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 26, side: -34, back: -52, jags: -10, points: 9, thick: 0.15 });
  const { height, middle, wide } = headSize(body);
  for (const side of [1, -1]) {
    const [x, y, z] = skullPoint(body, 20 * side, 44, 0.2).toArray();
    // The goggles are pushed up over the hair. The brass ball is 0.008 larger than the glass in
    // width and height, which shows as a rim, and the glass sits 0.01 further forward so that it
    // comes out through the brass.
    addBall(body, brass, [x, y, z - 0.006], [0.037, 0.034, 0.016], ["Bip001 Head"], 9, 5);
    addBall(body, glass, [x, y, z + 0.004], [0.029, 0.026, 0.014], ["Bip001 Head"], 8, 5);
    const [a, b, c] = skullPoint(body, 66 * side, -10, 0.1).toArray();
    // The factors on a keep its sign, so both sides mirror each other: the lock swings out to 1.06
    // and curls in to 0.85 at the tip, coming forward as it falls.
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head"],
      through: [
        skullPoint(body, 66 * side, 42, 0.02).toArray(),
        [a, b + 0.04, c],
        [a * 1.06, b - 0.03, c + 0.015],
        [a * 0.85, b - 0.1, c + 0.03],
      ],
      wide: [0.02, 0.03, 0.028, 0],
    });
  }
  // The strap of the goggles. Its ring is measured from the head and grows with it; only the
  // thickness of 0.011 is fixed.
  addRoll(body, brass, [0, middle.y + height * 0.3, middle.z], [wide * 1.06, height * 0.43], 0.011, ["Bip001 Head"], { tilt: -0.02 });
}

/** The scallop: a fan that opens upwards, hollow towards the back. */
function addScallop(body: Body, { shell, pearl }: Swatches): void {
  const back = body.rig.bone("Bip001 Spine1").at.y;
  // The ribbed outer side. u runs across the fan and v from the hinge to the rim. With a single
  // bone the shell stays rigid and moves with the chest.
  body.add({
    columns: 22,
    rows: 6,
    paint: shell,
    bones: ["Bip001 Spine1"],
    at: (u, v) => {
      // From -1.8 to 1.8 radians, about 206 degrees in all, with 0 pointing straight up. The
      // outermost ribs therefore dip slightly below the hinge.
      const angle = (u - 0.5) * 3.6;
      // Ten ribs, since the cosine runs through ten full turns while u goes from 0 to 1.
      const ridge = 1 + 0.05 * Math.cos(u * Math.PI * 20);
      // Starts at 0.02, so the ribs don't all meet in one point, and reaches between 0.2765 and
      // 0.3035 at the rim.
      const radius = 0.02 + 0.27 * v * ridge;
      // The clone only supplies a vector to fill. Without it, set would move the bone's own
      // position.
      const point = body.rig.bone("Bip001 Spine1").at.clone();
      // Leaving the ribs aside, the depth goes from -0.11 at the hinge to -0.21 a little past
      // halfway and back to about -0.155 at the rim, which gives the shell its bowl.
      return point.set(
        Math.sin(angle) * radius,
        back - 0.06 + Math.cos(angle) * radius * 1.05,
        -0.11 - 0.1 * Math.sin(v * Math.PI * 0.85) - 0.012 * Math.cos(u * Math.PI * 20) * v,
      );
    },
  });
  // The side towards her back: a nearly flat sheet that closes the bowl.
  body.add({
    columns: 22,
    rows: 2,
    paint: shell,
    bones: ["Bip001 Spine1"],
    flat: true,
    at: (u, v) => {
      // Runs the other way round from the first sheet, which turns its face to the opposite side.
      // The ribs still line up, because their cosine is the same for u and 1 - u.
      const angle = (0.5 - u) * 3.6;
      // At v = 0 this is the rim's radius from the first sheet, and it shrinks to 0 at v = 1. The
      // values 3.6, 0.27, 0.05 and 20 appear in both sheets and have to be changed in both.
      const radius = (0.02 + 0.27 * (1 + 0.05 * Math.cos(u * Math.PI * 20))) * (1 - v);
      return body.rig
        .bone("Bip001 Spine1")
        .at.clone()
        .set(Math.sin(angle) * radius, back - 0.06 + Math.cos(angle) * radius * 1.05, -0.13 + 0.02 * Math.sin(v * Math.PI));
    },
  });
  // A pearl at the front, on the middle line of the body; it moves with the chest just as the
  // shell does.
  addBall(body, pearl, [0, back + 0.2, 0.085], 0.018, ["Bip001 Spine1"], 7, 5);
}

/** Xi the pearl diver: a scallop as big as a shield on her back, floats round her waist. */
export const HIDER_1004: Figure = {
  id: 1004,
  kind: "hider",
  size: 0.98,
  build: { head: 0.336, shoulder: 0.14 },
  gait: { period: 0.74, bounce: 0.1, lift: 0.38, arms: 0.26, flare: 0.3, give: 14 },
  stance: {
    hips: [-0.065, -0.032, 0],
    hipsTurn: [0, -9.6, -10.15],
    spine: [2, 0, 10.15],
    chest: [0, 6, 2],
    head: [-8, 10, -11.25],
    handL: [0.25, 0.86, 0.05],
    handR: [-0.185, 0.98, 0.02],
    elbowR: [-1, 0, -0.25],
    gripR: 70,
    footL: [0.08, 0, 0.1],
    footTurnL: [0, 28, 0],
    kneeL: [0.45, 0, 1],
  },
  habit: [
    // Wipes the water from her brow and looks into the distance.
    [0.5, { handL: [0.1, 1.52, 0.2], elbowL: [1, 0.2, 0], wristL: [0, 0, -30], gripL: 6, head: [-6, 12, -4], chest: [-3, 10, 0] }],
    [0.95, { handL: [0.08, 1.53, 0.21], head: [-6, 26, -2], chest: [-3, 14, 0] }],
    [1.7, { handL: [0.1, 1.53, 0.2], elbowL: [1, 0.2, 0], wristL: [0, 0, -30], gripL: 6, head: [-6, -24, -2], chest: [-3, -6, 0] }],
  ],
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndGoggles(body, swatches);
    addScallop(body, swatches);
  },
};
