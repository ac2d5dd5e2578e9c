/*
 * Models one hider and exports it as a record of proportions, gait, poses and a shape function.
 * When shape runs, it adds the head, paints the cloth swatches into body.skin, and hands that one
 * set of swatches to the functions that add clothes, cape, hat and umbrella. Those functions
 * return nothing and work by adding geometry to the shared body. Waist and skirt use fixed
 * heights, while the cape and umbrella are measured from the neck bone and the moustache from the
 * head size.
 */
import { MathUtils } from "three";
import { addHead } from "../body/addHead.ts";
import type { Body, Sheet } from "../body/Body.ts";
import { band, buttons, creases, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addCap, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * The skin colour here is separate from the slightly darker tone swatch that dress puts on the
 * neck and hands, so a new complexion means changing both.
 */
function addFace(body: Body): void {
  addHead(body, {
    skin: "#e0b493",
    wide: 0.365,
    eyes: "#6b7f8f",
    brows: "#4a3527",
    browWeight: 1.9,
    browTilt: 8,
    eyeSize: 0.94,
    eyeTilt: -3,
    jaw: 0.22,
    nose: 0.105,
    smile: -0.2,
    lips: "#a86a5a",
    jowls: 0.06,
    noseWide: 1.1,
    lids: 0.74,
    browLift: 0.02,
    age: 0.45,
    gaze: [0.07, 0],
    stubble: "rgba(60,42,38,0.42)",
  });
}

/**
 * Every list starts with plain, the ground colour, because a flat fill laid down later would cover
 * the folds, bands and buttons. Coat, tails and sleeve share the ground #8c7350 so that the
 * separate meshes look like one garment.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  // The two rows of three buttons sit at 0.43 and 0.57, which is 0.07 either side of the middle.
  // The last call places one button at 0.785, halfway between the band's edges of 0.74 and 0.83,
  // so moving the band means moving that button too.
  const coat = skin.add(
    150,
    120,
    plain("#8c7350"),
    folds(8, 0.16),
    neckline("#e9e2d4", "#6b5638", 0.34, 0.11),
    strip(0.48, 0.52, "#7a2a2a", 0, 0.28),
    buttons(3, "#3c2f20", 0.43, 0.42, 0.68),
    buttons(3, "#3c2f20", 0.57, 0.42, 0.68),
    band(0.74, 0.83, "#5a4630"),
    buttons(1, "#cfae6a", 0.5, 0.785, 0.785, 6),
  );
  const tails = skin.add(150, 120, plain("#8c7350"), folds(10, 0.3), strip(0.49, 0.505, "#4c3c26"), band(0.95, 1, "#6b5638"));
  const hat = skin.add(120, 80, plain("#5a4a38"), strands(30, "#463828", "#6e5b46"), band(0.36, 0.5, "#2b2220"));
  const sleeve = skin.add(80, 90, plain("#8c7350"), creases(0.57, 0.3), creases(0.78, 0.2), band(0.86, 0.92, "#5a4630"));
  const leg = skin.add(60, 60, plain("#3f3b47"), creases(0.75, 0.1));
  const shoe = skin.add(60, 40, plain("#2a1d18"), band(0.7, 0.8, "#5a4630"));
  const hair = skin.add(40, 40, plain("#4a3527"), strands(24, "#2c1e15", "#7a5c46"));
  const tone = skin.add(24, 24, plain("#d8aa88"));
  const black = skin.add(24, 24, plain("#23262e"));
  const cape = skin.add(110, 70, plain("#94795a"), folds(9, 0.22), band(0.9, 1, "#5a4630"));
  return { coat, tails, hat, sleeve, leg, shoe, hair, tone, black, cape };
}

/**
 * Taken from the return value, so a swatch added to that object reaches the functions below
 * without a second declaration.
 */
type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { coat, tails, hat, sleeve, leg, shoe, tone }: Swatches): void {
  addNeck(body, tone, 0.0577);
  addTrunk(body, { paint: coat, hips: [0.27, 0.22], waist: [0.265, 0.21], chest: [0.31, 0.23], shoulders: [0.36, 0.21] });
  addSkirt(body, {
    paint: tails,
    folds: 8,
    waves: 0.05,
    rings: [
      [0.95, 0.125, 0.105],
      [0.8, 0.172, 0.162],
      [0.55, 0.21, 0.222],
      [0.32, 0.232, 0.275],
    ],
  });
  // The radii are fitted to the skirt above. A straight line between its rings at 0.95 and 0.8
  // gives about 0.131 by 0.113 at height 0.93, and the roll uses 0.131 by 0.112. If those rings
  // change, refit the roll or it will sink into the cloth or stand off it.
  addRoll(body, hat, [0, 0.93, 0], [0.131, 0.112], 0.011, ["Bip001 Pelvis"], { tall: 1.9, columns: 18 });
  addLimbs(body, {
    sleeve,
    arm: [0.066, 0.06, 0.054, 0.052, 0.05],
    hand: { paint: tone, size: 0.0422 },
    leg,
    thigh: [0.05, 0.055, 0.052, 0.052, 0.045],
    foot: { paint: shoe, size: 0.052, shaft: 0.04, shaftWidth: 0.044 },
  });
}

/**
 * Two skirts make the cape. The collar starts 0.03 below the neck bone, inside the span of the
 * cape, which begins 0.01 above it, so the two overlap and no gap shows. The collar follows fixed
 * bones, while the cape gets its weights from a function.
 */
function addCape(body: Body, { cape }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The hem lifts a little with the arms. The neck doesn't, since raised arms would tear it open.
  const weights: Sheet["weights"] = ({ x, y }) => {
    // Both factors must be above zero before the arm has a pull. At 0.15 below the neck and 0.15
    // from the middle, the first is 1 and the second 0.5, giving 0.2. The pull peaks at 0.4, so
    // the spine keeps at least 0.6.
    const arm = 0.4 * MathUtils.smoothstep(base - y, 0.03, 0.15) * MathUtils.smoothstep(Math.abs(x), 0.06, 0.24);
    // The two weights add up to 1. Positive x belongs to the left arm. A point at x = 0 falls to
    // the right arm, but its weight there is 0, so the seam down the middle stays put.
    return [
      ["Bip001 Spine1", 1 - arm],
      [`Bip001 ${x > 0 ? "L" : "R"} UpperArm`, arm],
    ];
  };
  addSkirt(body, {
    paint: cape,
    weights,
    folds: 7,
    waves: 0.05,
    rings: [
      [base + 0.01, 0.075, 0.075],
      [base - 0.045, 0.2, 0.14],
      [base - 0.15, 0.27, 0.18],
    ],
  });
  // The turned-up collar.
  addSkirt(body, {
    paint: cape,
    bones: ["Bip001 Spine1", "Bip001 Neck"],
    folds: 2,
    waves: 0.1,
    rings: [
      [base - 0.03, 0.08, 0.075],
      [base + 0.01, 0.095, 0.09],
      [base + 0.036, 0.125, 0.118],
    ],
  });
}

function addHatAndMoustache(body: Body, { hat, hair }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 46, side: -10, back: -40, thick: 0.06 });
  addHat(body, {
    paint: hat,
    waves: 0.06,
    folds: 2,
    lean: [0.02, 0],
    profile: [
      [0.655, 0],
      [0.675, 0.2],
      [0.695, 0.3],
      [0.555, 0.4],
      [0.355, 0.42],
      [0.325, 0.46],
      [0.255, 0.78],
      [0.235, 0.8],
      [0.265, 0.74],
      [0.315, 0.4],
    ],
  });
  const { height, middle, deep } = headSize(body);
  for (const side of [1, -1]) {
    // The moustache hangs a fifth of the head's height below the middle, and 4 percent beyond its
    // depth so that it lies in front of the skin.
    const [y, z] = [middle.y - height * 0.2, middle.z + deep * 1.04];
    // Multiplying x by side mirrors the lock. The halves start 0.002 from the middle, so they
    // nearly meet, then run outwards and back round the face to a tip of zero width that turns up
    // by 0.008.
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head"],
      flat: 0.7,
      through: [
        [0.002 * side, y, z + 0.008],
        [0.03 * side, y - 0.006, z],
        [0.056 * side, y + 0.008, z - 0.02],
      ],
      wide: [0.009, 0.01, 0],
    });
  }
}

/** The umbrella across his back. */
function addUmbrella(body: Body, { shoe, black }: Swatches): void {
  // Heights come from the neck bone, but both pieces are bound to the upper spine, so the umbrella
  // follows the torso and not the turning head.
  const base = body.rig.bone("Bip001 Neck").at.y;
  addLock(body, {
    paint: black,
    bones: ["Bip001 Spine1"],
    flat: 1,
    columns: 7,
    through: [
      [0.22, base + 0.16, -0.2],
      [0.16, base + 0.06, -0.2],
      [0, base - 0.2, -0.2],
      [-0.16, base - 0.46, -0.2],
      [-0.2, base - 0.53, -0.2],
    ],
    wide: [0.01, 0.03, 0.04, 0.018, 0.006],
  });
  // The handle starts at x 0.2 and base + 0.12, almost on the line of the black part, which passes
  // about 0.196 at that height. It rises to base + 0.22 and drops to base + 0.17, which forms the
  // crook.
  addLock(body, {
    paint: shoe,
    bones: ["Bip001 Spine1"],
    flat: 1,
    columns: 5,
    rows: 8,
    through: [
      [0.2, base + 0.12, -0.2],
      [0.25, base + 0.21, -0.2],
      [0.3, base + 0.22, -0.2],
      [0.31, base + 0.17, -0.2],
    ],
    wide: [0.01, 0.01, 0.01, 0.01],
    blunt: true,
  });
}

/** Vern the detective: a hat low over the eyes, a coat to the calves, and an umbrella. */
export const HIDER_1005: Figure = {
  id: 1005,
  kind: "hider",
  size: 1.06,
  build: { head: 0.314, shoulder: 0.165 },
  gait: { period: 0.86, bounce: 0.09, arms: 0.2, sway: 0.03, chestTurn: 12, lift: 0.18 },
  stance: {
    handL: [-0.07, 1.08, 0.21],
    handR: [-0.02, 1.265, 0.205],
    elbowL: [1, -0.5, -0.2],
    elbowR: [-0.7, -1, 0.2],
    wristR: [0, 0, 24],
    gripL: 40,
    gripR: 48,
    hips: [0.035, -0.022, 0],
    hipsTurn: [0, 12, 9],
    spine: [5, 0, -9],
    neck: [6, 0, 0],
    head: [2, -8, 7.5],
    footR: [-0.06, 0, 0.1],
    footTurnR: [0, -30, 0],
    kneeR: [-0.4, 0, 1],
  },
  habit: [
    // Strokes his chin, then looks back.
    [0.3, { handR: [-0.02, 1.24, 0.215], head: [6, -8, 6] }],
    [0.6, { handR: [-0.02, 1.27, 0.205], head: [2, -4, 4] }],
    [0.9, { handR: [-0.02, 1.24, 0.215], head: [6, -2, 2] }],
    [1.3, { handR: [-0.08, 1.2, 0.24], head: [-6, 30, 4], neck: [4, 12, 0], chest: [0, 12, 0] }],
    [2, { handR: [-0.08, 1.2, 0.24], head: [-4, 34, 6], neck: [4, 14, 0], chest: [0, 14, 0] }],
  ],
  running: {
    // Holds his coat shut.
    handL: [0.09, 1.1, 0.2],
    elbowL: [1, -0.3, -0.4],
    handR: [-0.27, 1.02, 0.08],
    elbowR: [-0.8, 0.1, -1],
  },
  // Call swatchesOf once and pass the result on, since another call would add the whole set to the
  // skin again.
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addCape(body, swatches);
    addHatAndMoustache(body, swatches);
    addUmbrella(body, swatches);
  },
};
