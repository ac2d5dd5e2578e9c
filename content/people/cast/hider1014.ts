/*
 * Builds figure 1014 from plain data for size, gait, stance and habit, plus a shape function that
 * adds the geometry to a Body. Shape makes the head first, then adds the paint swatches to
 * body.skin once and hands the same set to each later step, so neck and hands share one swatch, as
 * do shoes and flower centres. Most coordinates are written by hand as x, height and z, with z
 * growing towards the front. Hair and flowers start from points on the skull instead.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addHat } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk, SKIRT_BONES } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * The skin colour set here is written again in swatchesOf for the neckline, arms and legs. Change
 * them together, or the head will no longer match the limbs.
 */
function addFace(body: Body): void {
  addHead(body, {
    skin: "#d99e76",
    wide: 0.375,
    browWeight: 1.3,
    eyes: "#3f9a5c",
    brows: "#8a2b16",
    lips: "#c8283a",
    eyeTilt: 10,
    browTilt: 10,
    eyeSize: 0.98,
    lashes: true,
    blush: "rgba(230,80,60,0.3)",
    smile: 0.8,
    jaw: 0.42,
    cheeks: 0.07,
    lids: 0.84,
    browLift: 0.015,
    smirk: 0.7,
    mouthWide: 1.15,
    nose: 0.068,
    noseWide: 0.85,
  });
}

/**
 * Each swatch is a width, a height and a list of paint layers. The plain ground comes first,
 * because it would cover whatever was painted before it.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  const bodice = skin.add(
    140,
    110,
    plain("#c22a34"),
    folds(9, 0.2),
    neckline("#d99e76", "#f0b942", 0.44, 0.2),
    band(0.7, 0.78, "#f0b942"),
  );
  // The two bands overlap on purpose: the second covers the end of the first, leaving orange from
  // 0.7 to 0.92 and yellow from 0.92 to 1.
  const petal = skin.add(90, 110, plain("#d93a3a"), folds(5, 0.35), band(0.7, 1, "#f07a3a"), band(0.92, 1, "#f7c04c"));
  const under = skin.add(110, 80, plain("#8f1830"), folds(12, 0.35));
  const hat = skin.add(120, 80, plain("#a31d2e"), folds(8, 0.2), band(0.3, 0.42, "#f0b942"));
  const hair = skin.add(90, 90, plain("#d9561e"), strands(80, "#98300f", "#ffb45c"));
  const arm = skin.add(60, 80, plain("#d99e76"), rounded(0.57, 0.22), band(0.76, 0.8, "#f0b942"), band(0.84, 0.87, "#f0b942"));
  const leg = skin.add(60, 80, plain("#d99e76"), rounded(0.44, 0.36));
  const tone = skin.add(24, 24, plain("#d0966f"));
  const gold = skin.add(24, 24, plain("#f0b942"));
  const flower = skin.add(24, 24, plain("#ffd9e0"));
  const leaf = skin.add(24, 24, plain("#4f8a4a"));
  return { bodice, petal, under, hat, hair, arm, leg, tone, gold, flower, leaf };
}

/**
 * Derived from the return value, so a swatch added to swatchesOf reaches the other steps without a
 * second list to maintain.
 */
type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { bodice, petal, under, arm, leg, tone, gold }: Swatches): void {
  addNeck(body, tone, 0.046);
  addTrunk(body, { paint: bodice, hips: [0.25, 0.2], waist: [0.185, 0.155], chest: [0.265, 0.2], shoulders: [0.285, 0.17], bust: 0.026 });
  addSkirt(body, {
    paint: under,
    folds: 9,
    waves: 0.07,
    train: 0.3,
    rings: [
      [0.95, 0.1, 0.09],
      [0.8, 0.15, 0.14],
      [0.55, 0.19, 0.185],
    ],
  });
  // Seven petals stand evenly round the waist. The half step puts a gap, not a petal, at the exact
  // front, and the fourth petal (i = 3, half a turn) straight behind.
  for (let i = 0; i < 7; i += 1) {
    const angle = ((i + 0.5) / 7) * Math.PI * 2;
    const [side, ahead] = [Math.sin(angle), Math.cos(angle)];
    // Petals are short in front and long behind. At i = 0 ahead is about 0.9, so long is 0.24 and
    // the tip hangs at 0.97 - 0.264, about 0.71; at i = 3 long is 0.62 and the tip drops to about
    // 0.29.
    const long = 0.42 - ahead * 0.2;
    // The petal faces straight outwards from the body's axis. Its points keep wider than the
    // underskirt's rings, 0.175 at height 0.85 against 0.15 at 0.8, so the skirt should not show
    // through; widen both together.
    addLock(body, {
      paint: petal,
      bones: SKIRT_BONES,
      flat: 0.16,
      columns: 6,
      rows: 6,
      front: [side, 0, ahead],
      through: [
        [side * 0.09, 0.975, ahead * 0.08],
        [side * 0.175, 0.85, ahead * 0.165],
        [side * 0.235, 0.97 - long * 0.75, ahead * 0.225],
        [side * 0.29, 0.97 - long * 1.1, ahead * 0.28],
      ],
      wide: [0.05, 0.1, 0.105, 0.012],
    });
  }
  addLimbs(body, {
    sleeve: arm,
    arm: [0.041, 0.036, 0.031, 0.03, 0.024],
    hand: { paint: tone, size: 0.0342, fingers: 1.15 },
    leg,
    thigh: [0.084, 0.072, 0.046, 0.048, 0.03],
    foot: { paint: gold, size: 0.042, shaft: 0.008, shaftWidth: 0.032 },
  });
}

function addHair(body: Body, { hair }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 38, side: -30, back: -50, jags: -8, points: 5, thick: 0.13, parting: -20 });
  // Four mirrored pairs of locks, each given as angle round the head, angle up, length and outward
  // swing. The locks at the back are longest and swing least.
  for (const [around, up, long, out] of [
    [100, -10, 0.44, 0.06],
    [-100, -10, 0.44, 0.06],
    [130, 0, 0.56, 0.05],
    [-130, 0, 0.56, 0.05],
    [165, 0, 0.62, 0.02],
    [-165, 0, 0.62, 0.02],
    [68, -16, 0.3, 0.05],
    [-68, -16, 0.3, 0.05],
  ] as const) {
    // This point, slightly off the skull, is where the lock leaves the head; the lower points are
    // offsets from it.
    const [x, y, z] = skullPoint(body, around, up, 0.06).toArray();
    // Gives 1 or -1, as no angle in the list is 0, so that out pushes both locks of a pair away
    // from the middle. The lock swings out, comes back to a tenth, then flares to 1.6 times out:
    // 0.096 at the tip for an out of 0.06.
    const side = Math.sign(around);
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      flat: 0.6,
      rows: 9,
      through: [
        // The roots are hidden under the hat.
        skullPoint(body, around, up + 52, 0.04).toArray(),
        [x, y, z],
        [x + side * out, y - long * 0.3, z - 0.015],
        [x + side * out * 0.1, y - long * 0.62, z - 0.03],
        [x + side * out * 1.6, y - long, z - 0.03],
      ],
      wide: [0.03, 0.05, 0.056, 0.044, 0],
    });
  }
}

function putOnHat(body: Body, { hat }: Swatches): void {
  // The profile runs from the tip down as pairs of height and radius: radius 0 at 1.24 closes the
  // point, 1.04 at 0.24 is the edge of the brim, and the last two pairs lead back inwards as its
  // underside.
  addHat(body, {
    paint: hat,
    waves: 0.09,
    folds: 3,
    lean: [-0.3, -0.34],
    columns: 24,
    profile: [
      [1.24, 0],
      [1.18, 0.04],
      [0.9, 0.16],
      [0.62, 0.31],
      [0.36, 0.43],
      [0.3, 0.52],
      [0.28, 1.0],
      [0.24, 1.04],
      [0.24, 0.9],
      [0.28, 0.4],
    ],
  });
}

function addFlowers(body: Body, { gold, flower, leaf }: Swatches): void {
  const { height, middle } = headSize(body);
  for (const [around, big] of [
    [28, 1.2],
    [48, 0.9],
  ] as const) {
    // Only x and z come from the skull. The height is set separately, so that both flowers sit
    // level just above the brim.
    const [x, , z] = skullPoint(body, around, 0, 0.3).toArray();
    const y = middle.y + height * 0.42;
    // Five flattened balls in a ring facing forwards, 72 degrees apart. The factor big scales the
    // ring and the petals together, so the larger flower keeps its proportions: its ring has a
    // radius of 0.024.
    for (let i = 0; i < 5; i += 1) {
      const angle = (i / 5) * Math.PI * 2;
      addBall(
        body,
        flower,
        [x + Math.cos(angle) * 0.02 * big, y + Math.sin(angle) * 0.02 * big, z],
        [0.017 * big, 0.017 * big, 0.01],
        ["Bip001 Head"],
        4,
        3,
      );
    }
    // Set a little in front of the petals, so that the centre is not buried among them.
    addBall(body, gold, [x, y, z + 0.009], 0.012 * big, ["Bip001 Head"], 5, 4);
  }
  addLock(body, {
    paint: leaf,
    bones: ["Bip001 Head"],
    flat: 0.3,
    through: [
      [0.1, middle.y + height * 0.4, 0.1],
      [0.15, middle.y + height * 0.46, 0.08],
      [0.18, middle.y + height * 0.56, 0.05],
    ],
    wide: [0.01, 0.024, 0],
  });
}

/** Rosalind the summer witch: a brim as wide as a parasol, hair like flames, a dress of petals. */
export const HIDER_1014: Figure = {
  id: 1014,
  kind: "hider",
  size: 1.03,
  build: { head: 0.314, shoulder: 0.138, neck: 0.05 },
  gait: { period: 0.84, bounce: 0.1, hipTurn: 22, sway: 0.05, arms: 0.32, flare: 0.22, give: 15 },
  stance: {
    handL: [0.19, 0.98, 0.03],
    elbowL: [1, 0, -0.2],
    gripL: 70,
    handR: [-0.3, 0.95, 0.12],
    wristR: [-30, 0, 20],
    gripR: 6,
    hips: [-0.072, -0.034, 0],
    hipsTurn: [0, 9.6, -12],
    spine: [1, 0, 13.5],
    chest: [-3, -6, 2],
    head: [-10, -10, -11.25],
    footL: [0.08, 0, 0.1],
    footTurnL: [0, 26, 0],
    kneeL: [0.4, 0, 1],
  },
  habit: [
    // Throws her hair back.
    [0.45, { handR: [-0.16, 1.3, 0.17], elbowR: [-1, 0.1, 0], gripR: 20, head: [-4, -20, -16] }],
    [0.75, { handR: [-0.27, 1.36, 0.06], elbowR: [-1, 0.3, -0.1], head: [-20, 20, 14], chest: [-8, 8, 0], gripR: 0 }],
    [1.1, { handR: [-0.44, 1.26, 0], head: [-16, 26, 12], chest: [-8, 8, 0] }],
    [1.6, { handR: [-0.34, 1.02, 0.08], head: [-8, 10, 0] }],
  ],
  shape: (body) => {
    addFace(body);
    // The swatches must exist before the four steps below, which take their paints from them;
    // addFace needs only colours.
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHair(body, swatches);
    putOnHat(body, swatches);
    addFlowers(body, swatches);
  },
};
