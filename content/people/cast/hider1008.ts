/*
 * Models a hider in a veil and short cape, and exports the record with her proportions, gait,
 * stance, habit and shape function. Shape adds the face, paints the swatches, then adds clothes,
 * veil and bags to the same body. A heart painter made here is reused on the apron, sleeve and bag
 * swatches with different sizes and colours. The bags hang from the pelvis, while their straps are
 * bound along the spine as well, because they cross from hip to shoulder.
 */
import type { Body } from "../body/Body.ts";
import { addRoll } from "../body/hat.ts";
import { addHead } from "../body/addHead.ts";
import { band, buttons, creases, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { headSize } from "../body/head.ts";
import { loft } from "../body/loft.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/** Her emblem, a heart. */
const heart =
  (x: number, y: number, size: number, colour = "#c22f35"): Paint =>
  (brush, width, height) => {
    // The place is a fraction of the swatch and marks the heart's centre, but the size is in
    // pixels. On the 150 by 110 apron, heart(0.5, 0.42, 30) gives left 60, top 31.2 and half 15.
    const [left, top, half] = [width * x - size / 2, height * y - size / 2, size / 2];
    brush.fillStyle = colour;
    brush.beginPath();
    // The outline starts in the notch, 30 percent down from the top. For a size of 30 that is 9
    // pixels below the top edge.
    brush.moveTo(left + half, top + size * 0.3);
    brush.bezierCurveTo(left + half, top, left, top, left, top + size * 0.32);
    // Runs from the left side down to the point at the bottom. The next two curves mirror this
    // half and finish back at the notch, so the shape is closed when it is filled.
    brush.bezierCurveTo(left, top + size * 0.6, left + half, top + size * 0.75, left + half, top + size);
    brush.bezierCurveTo(left + half, top + size * 0.75, left + size, top + size * 0.6, left + size, top + size * 0.32);
    brush.bezierCurveTo(left + size, top, left + half, top, left + half, top + size * 0.3);
    brush.fill();
  };

function addFace(body: Body): void {
  addHead(body, {
    mouthWide: 0.85,
    skin: "#eec2a6",
    wide: 0.42,
    nose: 0.055,
    eyes: "#4d7a54",
    brows: "#a0693c",
    eyeSize: 0.96,
    eyeTilt: 1,
    browTilt: -10,
    blush: "rgba(225,100,80,0.35)",
    smile: -0.05,
    jaw: 0.24,
    lids: 1,
    open: 0.18,
    noseWide: 1.05,
    cheeks: 0.05,
    // Three freckles on each cheek, mirrored about the middle: 0.3 with 0.7, 0.35 with 0.65, and
    // 0.27 with 0.73. Move one and its partner needs the matching change. The dots stay 2.2 pixels
    // wide whatever the canvas size.
    more: (brush, width, height) => {
      brush.fillStyle = "rgba(150,80,50,0.5)";
      for (const [x, y] of [
        [0.3, 0.62],
        [0.35, 0.65],
        [0.27, 0.66],
        [0.7, 0.62],
        [0.65, 0.65],
        [0.73, 0.66],
      ] as const)
        brush.fillRect(width * x, height * y, 2.2, 2.2);
    },
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  const dress = skin.add(
    140,
    110,
    plain("#5a6f8f"),
    folds(7, 0.16),
    neckline("#f4f0e8", "#f4f0e8", 0.12, 0.1),
    buttons(4, "#f4f0e8", 0.5, 0.18, 0.6),
    band(0.72, 0.8, "#8a5a34"),
  );
  // Order matters in this list. The white panel covers the folds in the middle, and the heart has
  // to follow it or it would be painted over.
  const apron = skin.add(
    150,
    110,
    plain("#5a6f8f"),
    folds(11, 0.24),
    (brush, width, height) => {
      brush.fillStyle = "#f1ece2";
      // The panel covers 0.3 to 0.7 of the width, so it is centred under the heart at 0.5. It
      // starts 4 pixels above the swatch, which keeps its top edge out of sight, and on a height
      // of 110 it ends at 95, short of the hem band at 104.5.
      brush.fillRect(width * 0.3, -4, width * 0.4, height * 0.9);
    },
    heart(0.5, 0.42, 30),
    band(0.95, 1, "#3e4f6a"),
  );
  const veil = skin.add(110, 90, plain("#f4f0e8"), folds(8, 0.18), band(0.84, 0.92, "#c9d2dc"));
  const cape = skin.add(120, 70, plain("#7c2a33"), folds(9, 0.3), band(0.9, 1, "#e6d9c0"));
  // The heart sits at 0.58, the middle of the white band from 0.5 to 0.66. That band is 12.8
  // pixels high on this swatch and the heart is 12, so a larger one would spill onto the blue.
  const sleeve = skin.add(
    80,
    80,
    plain("#5a6f8f"),
    creases(0.5, 0.26),
    band(0.5, 0.66, "#f4f0e8"),
    heart(0.5, 0.58, 12),
    band(0.88, 1, "#f4f0e8"),
  );
  // The heart takes the pale colour here in place of the default red.
  const bag = skin.add(60, 50, plain("#8a5a34"), band(0.4, 0.46, "#5c3a20"), heart(0.5, 0.68, 14, "#f4f0e8"));
  const hair = skin.add(40, 40, plain("#b37a44"), strands(24, "#7d4f26", "#dcae78"));
  const leg = skin.add(40, 40, plain("#efe8dc"), rounded(0.4, 0.2));
  const boot = skin.add(40, 40, plain("#4a3020"), band(0.5, 0.6, "#2c1c12"));
  const tone = skin.add(24, 24, plain("#e6b99c"));
  return { dress, apron, veil, cape, sleeve, bag, hair, leg, boot, tone };
}

type Swatches = ReturnType<typeof swatchesOf>;

/**
 * Inside this function the name dress means the swatch taken from the argument, not the function
 * itself.
 */
function dress(body: Body, { dress, apron, cape, sleeve, leg, boot, tone }: Swatches): void {
  addNeck(body, tone, 0.0502);
  addTrunk(body, {
    paint: dress,
    hips: [0.27, 0.22],
    waist: [0.225, 0.185],
    chest: [0.285, 0.215],
    shoulders: [0.31, 0.185],
    bust: 0.02,
  });
  addSkirt(body, {
    paint: apron,
    folds: 8,
    waves: 0.05,
    rings: [
      [0.97, 0.1, 0.088],
      [0.85, 0.16, 0.15],
      [0.62, 0.215, 0.205],
      [0.36, 0.26, 0.28],
    ],
  });
  // The skirt's top two rings give about 0.113 by 0.101 at this height, so the roll at 0.118 by
  // 0.104 lies just outside the cloth. It borrows the boot swatch for its leather colour.
  addRoll(body, boot, [0, 0.945, 0], [0.118, 0.104], 0.011, ["Bip001 Pelvis"], { tall: 1.9, columns: 18 });
  addLimbs(body, {
    sleeve,
    arm: [0.054, 0.05, 0.044, 0.041, 0.036],
    hand: { paint: tone, size: 0.0376 },
    leg,
    thigh: [0.05, 0.062, 0.048, 0.05, 0.034],
    foot: { paint: boot, size: 0.05, shaft: 0.13, shaftWidth: 0.054 },
  });
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The cape is measured down from the neck bone. It follows the spine and both clavicles, so it
  // shifts with the shoulders but has no direct pull from the upper arms.
  addSkirt(body, {
    paint: cape,
    bones: ["Bip001 Spine1", "Bip001 L Clavicle", "Bip001 R Clavicle"],
    folds: 8,
    waves: 0.05,
    train: 0.08,
    rings: [
      [base + 0.012, 0.06, 0.06],
      [base - 0.045, 0.18, 0.13],
      [base - 0.17, 0.24, 0.18],
    ],
  });
}

/**
 * Hair, head cloth and hanging cloth are three layers. The veil's cap has a thickness of 0.18
 * against the hair's 0.08, which keeps it on the outside. The hanging part widens from 0.11 to
 * 0.17 and ends about one head height below the middle. It is bound to Hair0 and Hair1 besides the
 * head, so it can swing, and rings of no width close both ends.
 */
function addVeil(body: Body, { veil, hair }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 34, side: -6, back: -30, jags: -8, points: 3, thick: 0.08, parting: 24 });
  addCap(body, { paint: veil, front: 54, side: 14, back: -26, thick: 0.18, bones: ["Bip001 Head"] });
  // The veil falls to the shoulders.
  body.add(
    loft({
      columns: 8,
      rows: 8,
      paint: veil,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      flat: true,
      rings: [
        { at: [0, middle.y + height * 0.25, -0.1], wide: 0, deep: 0 },
        { at: [0, middle.y + height * 0.2, -0.115], wide: 0.11, deep: 0.016 },
        { at: [0, middle.y - height * 0.35, -0.15], wide: 0.14, deep: 0.014 },
        { at: [0, middle.y - height * 1.05, -0.2], wide: 0.17, deep: 0.01 },
        { at: [0, middle.y - height * 1.06, -0.2], wide: 0, deep: 0 },
      ],
    }),
  );
}

function addBags(body: Body, { bag, boot }: Swatches): void {
  // The second bag is 0.02 lower and 0.85 times the size, so the two sides don't look like copies.
  for (const [side, y, size] of [
    [1, 0.86, 1],
    [-1, 0.84, 0.85],
  ] as const) {
    // The two middle rings form the bag, a little wider at the bottom than at the top, and the
    // outer two have no width and close it. For the bag of size 1 at 0.86 the walls run from 0.93
    // down to 0.79.
    body.add(
      loft({
        columns: 12,
        rows: 3,
        paint: bag,
        bones: ["Bip001 Pelvis"],
        straight: true,
        square: 6,
        rings: [
          { at: [side * 0.2, y + 0.075 * size, 0], wide: 0, deep: 0 },
          { at: [side * 0.2, y + 0.07 * size, 0], wide: 0.042 * size, deep: 0.075 * size },
          { at: [side * 0.205, y - 0.07 * size, 0], wide: 0.052 * size, deep: 0.085 * size },
          { at: [side * 0.205, y - 0.075 * size, 0], wide: 0, deep: 0 },
        ],
      }),
    );
    // The sign of x flips on the way up, from side * 0.19 at the bag to -side * 0.1 at the far
    // shoulder, so the two straps cross on the chest. The three bones cover that whole length, so
    // a bending back bends the strap with it.
    addLock(body, {
      paint: boot,
      bones: ["Bip001 Spine1", "Bip001 Spine", "Bip001 Pelvis"],
      flat: 0.4,
      rows: 8,
      through: [
        [side * 0.19, y + 0.07, 0.02],
        [side * 0.05, 1.1, 0.115],
        [-side * 0.09, 1.24, 0.09],
        [-side * 0.1, 1.27, 0],
      ],
      wide: [0.012, 0.012, 0.012, 0.012],
      blunt: true,
    });
  }
  // One ball stretched sideways, 0.15 against 0.045 in the other directions, makes a roll lying
  // across the small of the back.
  addBall(body, bag, [0, 1.03, -0.13], [0.15, 0.045, 0.045], ["Bip001 Spine"], 8, 6);
}

/** Matty the field nurse: a white veil, a short cape, and many bags. */
export const HIDER_1008: Figure = {
  id: 1008,
  kind: "hider",
  size: 0.98,
  build: { head: 0.331, shoulder: 0.145 },
  gait: { period: 0.76, bounce: 0.095, arms: 0.3, flare: 0.26, hipTurn: 18, waddle: 4, lift: 0.24 },
  stance: {
    handL: [0.095, 1.16, 0.15],
    handR: [-0.19, 0.97, 0.03],
    elbowL: [1, -0.8, -0.2],
    elbowR: [-1, 0, -0.2],
    gripL: 75,
    gripR: 70,
    hips: [0.063, -0.03, 0],
    hipsTurn: [0, 9.6, 9],
    spine: [1, 0, -9],
    head: [-9, -10, 8.75],
    footR: [-0.07, 0, 0.1],
    footTurnR: [0, -26, 0],
    kneeR: [-0.45, 0, 1],
  },
  habit: [
    // Counts her bandages, and listens.
    [0.4, { handR: [-0.2, 0.86, 0.14], elbowR: [-1, 0.1, -0.3], gripR: 20, head: [14, -34, 0], chest: [8, -12, 0] }],
    [0.9, { handR: [-0.19, 0.84, 0.16], head: [16, -36, 0], chest: [9, -12, 0] }],
    [1.3, { handL: [0.15, 1.42, 0.08], elbowL: [1, -0.3, -0.2], gripL: 12, wristL: [0, 0, -20], head: [-12, 26, 12], chest: [-2, 8, 0] }],
    [2, { handL: [0.15, 1.43, 0.08], head: [-12, 30, 14], gripL: 12, wristL: [0, 0, -20], chest: [-2, 8, 0] }],
  ],
  // The waist roll and bag straps reuse the boot swatch, so recolouring the boots in swatchesOf
  // changes those too.
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addVeil(body, swatches);
    addBags(body, swatches);
  },
};
