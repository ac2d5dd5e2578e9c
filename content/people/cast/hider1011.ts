/*
 * Builds a gambler's body, with a tailcoat, a tall hat, a card beside it and a jabot at the
 * throat, along with the record of his movement. The shape function adds the face, whose moustache
 * and tuft are drawn by a callback, then makes one set of swatches and hands it to three builders
 * in turn. Each builder picks the swatches it needs and adds its pieces to the same body.
 * Positions come from a bone, from the head's measures or from fixed coordinates, where positive x
 * is the figure's left.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, checks, creases, folds, neckline, plain, strands } from "../body/cloth.ts";
import { addCap, addLock } from "../body/hair.ts";
import { addHat } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";

/**
 * This is the only painter the card gets, so it first calls the painter that plain returns to lay
 * the ground, then draws over it. The diamond spans 0.26 to 0.74 of the width and 0.2 to 0.8 of
 * the height.
 */
const ace: Paint = (brush, width, height) => {
  plain("#f4eedd")(brush, width, height);
  brush.fillStyle = "#c4242e";
  brush.beginPath();
  brush.moveTo(width / 2, height * 0.2);
  brush.lineTo(width * 0.74, height / 2);
  brush.lineTo(width / 2, height * 0.8);
  // No line back to the top is needed, since fill closes an open path itself.
  brush.lineTo(width * 0.26, height / 2);
  brush.fill();
};

function addFace(body: Body): void {
  addHead(body, {
    skin: "#8f5d42",
    wide: 0.36,
    eyes: "#c89b2c",
    brows: "#20181c",
    browWeight: 1.6,
    browTilt: 8,
    eyeTilt: 9,
    eyeSize: 0.96,
    smile: 0.3,
    jaw: 0.34,
    nose: 0.085,
    lips: "#6e2f2a",
    cheeks: 0.06,
    lids: 0.76,
    browLift: 0.03,
    smirk: 0.8,
    mouthWide: 1.25,
    noseWide: 1.2,
    more: (brush, width, height) => {
      // A thin moustache, and a tuft below the lip.
      brush.strokeStyle = "#120c10";
      brush.lineCap = "round";
      // The thickness is in brush units, while the points below are shares of the width and
      // height, so a face painted at another size changes how heavy the moustache looks.
      brush.lineWidth = 5;
      // The halves start at 0.48 and 0.52 of the width and end at 0.29 and 0.71, which leaves a
      // bare gap in the middle.
      for (const side of [-1, 1]) {
        brush.beginPath();
        brush.moveTo(width * (0.5 + side * 0.02), height * 0.738);
        // The control point at 0.735 is almost level with the start at 0.738, and the end drops to
        // 0.79, so each half runs out flat and then droops.
        brush.quadraticCurveTo(width * (0.5 + side * 0.12), height * 0.735, width * (0.5 + side * 0.21), height * 0.79);
        brush.stroke();
      }
      brush.fillStyle = "#120c10";
      brush.beginPath();
      brush.moveTo(width * 0.45, height * 0.885);
      brush.lineTo(width * 0.55, height * 0.885);
      brush.lineTo(width * 0.5, height * 0.985);
      brush.fill();
    },
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  const suit = skin.add(
    140,
    110,
    plain("#3b2258"),
    folds(7, 0.14),
    neckline("#e9c75c", "#24123a", 0.66, 0.14),
    buttons(4, "#24123a", 0.5, 0.36, 0.62),
    band(0.86, 0.92, "#24123a"),
  );
  const tails = skin.add(70, 110, plain("#3b2258"), folds(4, 0.3), band(0.95, 1, "#e9c75c"));
  const hat = skin.add(110, 90, plain("#2a1842"), folds(10, 0.12), band(0.4, 0.52, "#c4242e"));
  // The gold band ends at 0.92, exactly where the pale one begins, so no purple shows between
  // braid and cuff.
  const sleeve = skin.add(70, 80, plain("#43276a"), creases(0.55, 0.16), band(0.86, 0.92, "#e9c75c"), band(0.92, 1, "#f4eedd"));
  const card = skin.add(36, 48, ace);
  const leg = skin.add(60, 80, plain("#2b2630"), checks(8, 1, "#544a5e", 0.24), creases(0.76, 0.1));
  const shoe = skin.add(50, 40, plain("#191418"), band(0.4, 0.62, "#f4eedd"));
  const hair = skin.add(40, 40, plain("#20181c"), strands(24, "#0e0a0c", "#5a4850"));
  const tone = skin.add(24, 24, plain("#86553b"));
  const shadow = skin.add(24, 24, plain("#0c0812"));
  const white = skin.add(24, 24, plain("#f4eedd"));
  return { suit, tails, hat, sleeve, card, leg, shoe, hair, tone, shadow, white };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { suit, tails, sleeve, leg, shoe, tone, shadow }: Swatches): void {
  addNeck(body, tone, 0.0599);
  addTrunk(body, { paint: suit, hips: [0.31, 0.23], waist: [0.24, 0.19], chest: [0.31, 0.215], shoulders: [0.36, 0.2] });
  for (const [side, sign] of SIDES) {
    addArm(body, side, sleeve, [0.06, 0.05, 0.044, 0.042, 0.042]);
    // The left hand alone wears the near-black swatch; the right shares its tone with the neck.
    addHand(body, side, { paint: side === "L" ? shadow : tone, size: 0.041, fingers: 1.2 });
    addLeg(body, side, leg, [0.087, 0.074, 0.054, 0.05, 0.042]);
    addFoot(body, side, { paint: shoe, size: 0.047, shaft: 0.02, shaftWidth: 0.042, long: 1.15 });
    // One coat tail for each side, mirrored by the sign in x. The first and last rings have no
    // size, so the loft closes at both ends. Between them it falls from height 0.97 to 0.46, moves
    // back from -0.08 to -0.19 and drifts outward from 0.055 to 0.095, so the pair parts towards
    // the tips. Both tails name the same three bones and therefore swing together.
    body.add(
      loft({
        columns: 8,
        rows: 10,
        paint: tails,
        bones: ["Bip001 Pelvis", "Tail0", "Tail1"],
        rings: [
          { at: [sign * 0.05, 1.0, -0.06], wide: 0, deep: 0 },
          { at: [sign * 0.055, 0.97, -0.08], wide: 0.055, deep: 0.026 },
          { at: [sign * 0.07, 0.74, -0.15], wide: 0.066, deep: 0.016 },
          { at: [sign * 0.095, 0.46, -0.19], wide: 0.055, deep: 0.012 },
          { at: [sign * 0.11, 0.36, -0.2], wide: 0, deep: 0 },
        ],
      }),
    );
  }
}

function addHatAndCard(body: Body, { hat, card, hair }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 44, side: -20, back: -38, thick: 0.07 });
  // The profile runs as height and radius from the closed top, where the radius is 0, down the
  // outside to the brim and back beneath it. The crown narrows from 0.43 to 0.37 and widens again
  // to 0.44. The brim reaches 0.655, and the last two points return to 0.38 to give it an
  // underside, so the order of the pairs is what shapes the hat.
  addHat(body, {
    paint: hat,
    waves: 0.05,
    folds: 2,
    lean: [-0.07, -0.05],
    profile: [
      [1.26, 0],
      [1.27, 0.4],
      [1.24, 0.43],
      [0.8, 0.37],
      [0.4, 0.4],
      [0.34, 0.44],
      [0.33, 0.64],
      [0.35, 0.655],
      [0.3, 0.62],
      [0.3, 0.38],
    ],
  });
  // The card is a lock with two points, equal widths and blunt ends, which gives a flat rectangle
  // instead of a strand. It stands on the figure's left, rising from 0.42 to 0.78 head heights
  // above the middle while it leans outward from 0.1 to 0.13.
  addLock(body, {
    paint: card,
    bones: ["Bip001 Head"],
    flat: 0.1,
    columns: 4,
    rows: 2,
    front: [1, 0, 0.3],
    through: [
      [0.1, middle.y + height * 0.42, 0.06],
      [0.13, middle.y + height * 0.78, 0.07],
    ],
    wide: [0.032, 0.032],
    blunt: true,
  });
}

function addJabot(body: Body, { white }: Swatches): void {
  // Heights are counted from the neck bone, so the jabot stays at the throat wherever the rig puts
  // it.
  const base = body.rig.bone("Bip001 Neck").at.y;
  for (const [x, y, wide] of [
    [0, 0.0, 0.04],
    [0.012, -0.045, 0.045],
    [-0.01, -0.09, 0.035],
  ] as const) {
    // Each frill is 0.07 long but starts only about 0.045 below the one before, so they overlap:
    // the first covers base + 0.02 to base - 0.05, the second base - 0.025 to base - 0.095. The
    // small x offsets keep them from hanging in one straight line. The spine bone carries them, so
    // a turn of the head leaves them still.
    addLock(body, {
      paint: white,
      bones: ["Bip001 Spine1"],
      flat: 0.5,
      through: [
        [x, base + y + 0.02, 0.05],
        [x * 1.5, base + y - 0.02, 0.1],
        [x, base + y - 0.05, 0.1],
      ],
      wide: [0.018, wide, 0.012],
      blunt: true,
    });
  }
}

/** Morpheus the gambler: a tall hat, and a left hand without colour. */
export const HIDER_1011: Figure = {
  id: 1011,
  kind: "hider",
  size: 1.07,
  build: { head: 0.302, shoulder: 0.155 },
  gait: { period: 0.88, bounce: 0.11, lift: 0.4, arms: 0.16, flare: 0.2, sway: 0.03, chestTurn: 18 },
  stance: {
    handL: [0.2, 0.95, 0.07],
    handR: [-0.2, 1.14, 0.26],
    elbowL: [1, 0, -0.3],
    elbowR: [-1, -0.7, 0],
    wristR: [-50, 0, 8],
    chest: [-5, -8, 0],
    head: [-5, 12, 10],
    spine: [0, 0, -9],
    hips: [0.063, -0.03, 0],
    hipsTurn: [0, 0, 9],
    footR: [-0.04, 0, 0.12],
    footTurnR: [0, -28, 0],
    kneeR: [-0.4, 0, 1],
  },
  habit: [
    // Lifts his hat.
    [0.5, { handR: [-0.17, 1.6, 0.15], elbowR: [-1, -0.1, 0], wristR: [0, 0, 8], gripR: 30, head: [-4, 0, 0] }],
    [0.9, { handR: [-0.17, 1.5, 0.24], wristR: [0, 0, 8], gripR: 30, head: [14, 4, 6], chest: [12, 0, 0], spine: [10, 0, -4], hips: [0.03, -0.03, -0.03] }],
    [1.3, { handR: [-0.17, 1.5, 0.24], head: [14, 4, 8], chest: [13, 0, 0], spine: [10, 0, -4], gripR: 30 }],
    [1.8, { handR: [-0.2, 1.58, 0.14], head: [-10, 10, 6], gripR: 30, chest: [-6, -6, 0], hips: [0.04, -0.016, 0] }],
  ],
  running: {
    // Long strides, hands spread as on a stage.
    handL: [0.36, 1.04, 0.02],
    handR: [-0.36, 1.04, 0.02],
    elbowL: [0.8, 0.2, -1],
    elbowR: [-0.8, 0.2, -1],
    gripL: 10,
    gripR: 10,
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHatAndCard(body, swatches);
    addJabot(body, swatches);
  },
};
