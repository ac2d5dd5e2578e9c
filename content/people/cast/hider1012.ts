/*
 * Builds a nun's body, with a long robe, a rippled cornette and its veil, a broad collar and a
 * rosary, and exports it with the record of how she stands and moves. The shape function adds the
 * face, makes one set of swatches and passes it to four builders, which add their pieces to the
 * same body. Neck, cap, cornette and collar share the linen swatch, so a change to it shows in all
 * four. The cornette is a surface given by a formula, while the other pieces come from shared
 * helpers.
 */
import { addHead } from "../body/addHead.ts";
import { Vector3 } from "three";
import type { Body } from "../body/Body.ts";
import { band, creases, folds, plain, strip } from "../body/cloth.ts";
import { addBall, addCap } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { loft } from "../body/loft.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

function addFace(body: Body): void {
  addHead(body, {
    skin: "#f1d3bd",
    wide: 0.395,
    browWeight: 0.9,
    eyes: "#8a7fb8",
    brows: "#8c7458",
    eyeTilt: -4,
    browTilt: -13,
    eyeSize: 0.94,
    lashes: true,
    smile: 0,
    jaw: 0.3,
    lips: "#b9646a",
    lids: 0.8,
    gaze: [0, -0.06],
    nose: 0.06,
    noseWide: 0.85,
    mouthWide: 0.85,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The gold strip from 0.42 to 0.58 comes before the cream one from 0.44 to 0.56, so a gold edge
  // 0.02 wide is left on both sides. Swapped, the gold would cover the cream. The robe does the
  // same with edges of 0.015.
  const habit = skin.add(
    140,
    110,
    plain("#e8e1d2"),
    folds(8, 0.16),
    strip(0.42, 0.58, "#c9a44c", 0.1, 1),
    strip(0.44, 0.56, "#f7f2e6", 0.1, 1),
    band(0.74, 0.79, "#6a5036"),
  );
  const robe = skin.add(
    150,
    120,
    plain("#e8e1d2"),
    folds(11, 0.3),
    strip(0.43, 0.57, "#c9a44c"),
    strip(0.445, 0.555, "#f7f2e6"),
    band(0.93, 0.96, "#c9a44c"),
  );
  const linen = skin.add(110, 80, plain("#fbf8f0"), folds(6, 0.12));
  const sleeve = skin.add(70, 80, plain("#e8e1d2"), folds(4, 0.14), creases(0.5, 0.2), band(0.9, 1, "#c9a44c"));
  const veil = skin.add(90, 80, plain("#4c5576"), folds(8, 0.3), band(0.94, 1, "#c9a44c"));
  const tone = skin.add(24, 24, plain("#ecccb5"));
  const dark = skin.add(24, 24, plain("#3d3040"));
  const gold = skin.add(24, 24, plain("#d9b04c"));
  const bead = skin.add(24, 24, plain("#5c2f22"));
  return { habit, robe, linen, sleeve, veil, tone, dark, gold, bead };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { habit, robe, linen, sleeve, tone, dark }: Swatches): void {
  addNeck(body, linen, 0.0551);
  addTrunk(body, { paint: habit, hips: [0.25, 0.21], waist: [0.22, 0.18], chest: [0.27, 0.205], shoulders: [0.3, 0.18], bust: 0.012 });
  // The robe widens from 0.1 to 0.265 and its hem hangs down to height 0.06, so it hides nearly
  // the whole leg. That is why the legs can be thin and share one plain dark swatch with the feet.
  addSkirt(body, {
    paint: robe,
    columns: 26,
    folds: 9,
    waves: 0.05,
    rings: [
      [0.96, 0.1, 0.09],
      [0.8, 0.155, 0.15],
      [0.45, 0.21, 0.205],
      [0.06, 0.265, 0.265],
    ],
  });
  // The last arm value is the largest, 0.078 against 0.052 at the start, so the sleeve opens
  // towards the hand.
  addLimbs(body, {
    sleeve,
    arm: [0.052, 0.052, 0.052, 0.062, 0.078],
    hand: { paint: tone, size: 0.0353 },
    leg: dark,
    thigh: [0.045, 0.055, 0.045, 0.04, 0.03],
    foot: { paint: dark, size: 0.044, shaft: 0 },
  });
}

function addCornette(body: Body, { linen, veil }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: linen, front: 46, side: -46, back: -60, thick: 0.07 });
  // Starched linen that stands round the face.
  for (const [back, paint] of [
    [0, linen],
    [0.01, veil],
  ] as const) {
    // The second pass lays a sheet in veil paint 0.01 behind the linen one and alone sets inwards,
    // so the cornette has linen in front and the veil's blue at its back.
    body.add({
      columns: 28,
      rows: 2,
      paint,
      bones: ["Bip001 Head"],
      inwards: back > 0,
      // Here u runs once round the face and v from the inner edge to the rim. At u = 0 the point
      // is straight up, and at u = 0.25 it is out to the figure's left.
      at: (u, v) => {
        const around = u * Math.PI * 2;
        // The radius grows from 0.3 to 0.82 head heights, give or take a ripple of 0.03. Scaling
        // the ripple by v keeps the inner edge a smooth circle. With 28 columns, steps of 1/28
        // turn fall by turns on a crest and a hollow of the 14 waves; 14 columns would meet crests
        // only and the ripples would vanish. A whole number of waves also lets the two ends join.
        const radius = (0.3 + 0.52 * v + 0.03 * v * Math.cos(around * 14)) * height;
        // Squaring v bends the sheet back more and more towards the rim: the linen lies at 0.012
        // on the inner edge, -0.0055 halfway and -0.058 at the rim.
        return new Vector3(Math.sin(around) * radius, middle.y + height * 0.12 + Math.cos(around) * radius, 0.012 - back - v * v * 0.07);
      },
    });
  }
  // The hanging veil widens from 0.1 to 0.19 on its way down. Its closing ring lies only 0.02 head
  // heights below the widest one, so the hem ends nearly flat instead of in a point.
  body.add(
    loft({
      columns: 10,
      rows: 8,
      paint: veil,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      rings: [
        { at: [0, middle.y + height * 0.5, -0.05], wide: 0, deep: 0 },
        { at: [0, middle.y + height * 0.36, -0.105], wide: 0.1, deep: 0.026 },
        { at: [0, middle.y - height * 0.4, -0.155], wide: 0.13, deep: 0.022 },
        { at: [0, middle.y - height * 1.7, -0.24], wide: 0.19, deep: 0.014 },
        { at: [0, middle.y - height * 1.72, -0.24], wide: 0, deep: 0 },
      ],
    }),
  );
}

function addCollar(body: Body, { linen }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  // A skirt hung from the neck serves as the collar. It names the chest, neck and collarbones, so
  // the linen follows the shoulders when the arms rise.
  addSkirt(body, {
    paint: linen,
    bones: ["Bip001 Spine1", "Bip001 Neck", "Bip001 L Clavicle", "Bip001 R Clavicle"],
    folds: 8,
    waves: 0.03,
    rings: [
      [base + 0.03, 0.055, 0.055],
      [base - 0.03, 0.15, 0.115],
      [base - 0.1, 0.175, 0.14],
    ],
  });
}

function addRosary(body: Body, { gold, bead }: Swatches): void {
  for (let i = 0; i < 11; i += 1) {
    // Dividing by 10, one less than the number of beads, makes the share run from 0 to 1
    // inclusive. The string starts at x = -0.06 and height 0.94, bulges to -0.11 at 0.81 on the
    // sixth bead, and is back at -0.06 at 0.68, just above the cross.
    const share = i / 10;
    addBall(
      body,
      bead,
      [-0.06 - Math.sin(share * Math.PI) * 0.05, 0.94 - share * 0.26, 0.12 + share * 0.045],
      0.011,
      ["Bip001 Pelvis", "Bip001 R Thigh"],
      5,
      4,
    );
  }
  // Two flattened balls form the cross: this one is the bar, the next the upright. They name the
  // same bones as the beads, so cross and string move together.
  addBall(body, gold, [-0.06, 0.65, 0.17], [0.03, 0.008, 0.006], ["Bip001 Pelvis", "Bip001 R Thigh"], 6, 4);
  addBall(body, gold, [-0.06, 0.645, 0.17], [0.008, 0.045, 0.006], ["Bip001 Pelvis", "Bip001 R Thigh"], 6, 4);
  addRoll(body, bead, [0, 0.99, 0], [0.095, 0.08], 0.009, ["Bip001 Spine"]);
}

/** Wenlinsa the nun: a cornette like a gull's wings over a habit that reaches the floor. */
export const HIDER_1012: Figure = {
  id: 1012,
  kind: "hider",
  size: 0.99,
  build: { head: 0.325, shoulder: 0.14 },
  // Quick, small steps with a calm upper body.
  gait: { period: 0.56, lift: 0.13, push: 22, arms: 0.08, flare: 0.1, bounce: 0.05, hipTurn: 16, sway: 0.05, waddle: 7, give: 8 },
  stance: {
    handL: [0.022, 1.13, 0.2],
    handR: [-0.022, 1.13, 0.2],
    elbowL: [1, -0.7, -0.2],
    elbowR: [-1, -0.7, -0.2],
    wristL: [-70, 0, 0],
    wristR: [-70, 0, 0],
    neck: [12, 0, 0],
    head: [4, 0, 0],
  },
  habit: [
    // Crosses herself.
    [0.4, { handR: [-0.02, 1.55, 0.2], elbowR: [-1, -0.4, 0], wristR: [0, 0, 20], gripR: 30, head: [10, 0, 0] }],
    [0.75, { handR: [-0.01, 1.1, 0.19], wristR: [0, 0, 20] }],
    [1.1, { handR: [0.1, 1.22, 0.17], wristR: [0, 0, 20] }],
    [1.45, { handR: [-0.15, 1.22, 0.16], wristR: [0, 0, 20], gripR: 30 }],
    [1.9, { head: [-24, 0, 0], neck: [0, 0, 0] }],
  ],
  running: {
    handL: [0.2, 0.9, 0.15],
    handR: [-0.2, 0.9, 0.15],
    elbowL: [1, 0.2, -0.4],
    elbowR: [-1, 0.2, -0.4],
    gripL: 80,
    gripR: 80,
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addCornette(body, swatches);
    addCollar(body, swatches);
    addRosary(body, swatches);
  },
};
