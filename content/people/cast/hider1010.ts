/*
 * Builds a ballerina's body and exports a record of her build, gait, stance and timed poses. When
 * shape is called with a body, it adds the face, paints one set of swatches onto that body's skin,
 * and passes the same set first to the clothes and limbs, then to the hair and crown. Pieces are
 * placed by fixed coordinates, from a bone's position or from the head's measures, and many name
 * the bones that carry them. The swatches must exist before the steps that wear them, while the
 * face needs none.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";

/**
 * Laces the bodice with five crosses in its middle tenth, from 0.45 to 0.55 of the width.
 * Positions are shares of the swatch, but the line stays 2 units thick at whatever size.
 */
const paintBodice: Paint = (brush, width, height) => {
  brush.strokeStyle = "#9fb6d6";
  brush.lineWidth = 2;
  for (let i = 0; i < 5; i += 1) {
    // The step of 0.08 equals the height of a cross, so the crosses join into one lacing: they
    // start at 0.38, 0.46, 0.54, 0.62 and 0.70, and the last ends at 0.78. Step and height have to
    // change together.
    const y = height * (0.38 + i * 0.08);
    // A fresh path for each cross; otherwise stroke would draw the earlier ones again and thicken
    // their edges.
    brush.beginPath();
    brush.moveTo(width * 0.45, y);
    brush.lineTo(width * 0.55, y + height * 0.08);
    brush.moveTo(width * 0.55, y);
    brush.lineTo(width * 0.45, y + height * 0.08);
    brush.stroke();
  }
};

function addFace(body: Body): void {
  addHead(body, {
    skin: "#f6d6c4",
    wide: 0.355,
    browWeight: 0.7,
    eyes: "#4f7fb0",
    brows: "#8a6446",
    lips: "#c9535e",
    eyeSize: 1,
    eyeTilt: 7,
    lashes: true,
    blush: "rgba(235,110,120,0.4)",
    smile: 0.1,
    jaw: 0.4,
    lids: 0.86,
    gaze: [0, 0.05],
    browTilt: -9,
    nose: 0.06,
    noseWide: 0.75,
    mouthWide: 0.8,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The neckline takes the same #f6d6c4 as the skin in addFace, so the cut-out reads as bare skin.
  // A new skin colour has to go into both places.
  const bodice = skin.add(140, 100, plain("#dfe9f5"), folds(9, 0.1), neckline("#f6d6c4", "#9fb6d6", 0.3, 0.2), paintBodice);
  const tulle = skin.add(150, 70, plain("#eef4fc"), strands(90, "#b9cbe4", "#ffffff"), folds(16, 0.2), band(0.94, 1, "#a9c0e0"));
  const hair = skin.add(80, 80, plain("#c99a62"), strands(60, "#8f6636", "#f0d29c"));
  const arm = skin.add(60, 80, plain("#f2cfbc"), rounded(0.57, 0.2));
  const leg = skin.add(60, 80, plain("#f4dcd6"), rounded(0.4, 0.2), band(0.84, 1, "#e9c8c4"));
  const red = skin.add(40, 30, plain("#c4142c"));
  const pink = skin.add(40, 30, plain("#ecc3c3"));
  const tone = skin.add(24, 24, plain("#f0ccb9"));
  const silver = skin.add(24, 24, plain("#f6fbff"));
  return { bodice, tulle, hair, arm, leg, red, pink, tone, silver };
}

/**
 * Derived from the return value, so a swatch added above is known at once to the functions that
 * take the set, and a misspelt one fails to compile.
 */
type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { bodice, tulle, arm, leg, red, pink, tone }: Swatches): void {
  addNeck(body, tone, 0.0403);
  addTrunk(body, {
    paint: bodice,
    hips: [0.3, 0.215],
    waist: [0.175, 0.15],
    chest: [0.23, 0.175],
    shoulders: [0.27, 0.155],
    bust: 0.014,
  });
  // Two layers make the tutu. With 0.95, 0.32 and 0.035 the rings lie at heights 0.95, 0.9395 and
  // 0.915 while spreading to 0.32, which is almost flat. The second layer starts at 0.93, falls to
  // 0.84 and reaches only 0.28, so it fills the space beneath.
  for (const [height, wide, droop] of [
    [0.95, 0.32, 0.035],
    [0.93, 0.28, 0.09],
  ] as const) {
    addSkirt(body, {
      paint: tulle,
      columns: 30,
      folds: 15,
      waves: 0.05,
      bones: ["Bip001 Pelvis"],
      rings: [
        [height, 0.085, 0.075],
        [height - droop * 0.3, wide * 0.6, wide * 0.6],
        [height - droop, wide, wide],
      ],
    });
  }
  for (const [side] of SIDES) {
    addArm(body, side, arm, [0.033, 0.03, 0.026, 0.025, 0.02]);
    addHand(body, side, { paint: tone, size: 0.0319, fingers: 1.15 });
    addLeg(body, side, leg, [0.083, 0.066, 0.04, 0.044, 0.026]);
    // One swatch serves the foot and the ribbon rolls above it, so a shoe and its ribbons keep the
    // same colour.
    const shoe = side === "R" ? red : pink;
    addFoot(body, side, { paint: shoe, size: 0.04, shaft: 0.01, shaftWidth: 0.03 });
    const { at } = body.rig.bone(`Bip001 ${side} Foot`);
    // The height is counted from the foot bone. The rolls widen as they climb, from about 0.029 at
    // 0.035 to 0.035 at 0.115, and shift slightly back. They name the calf bone, so turning the
    // foot leaves them in place.
    for (const up of [0.035, 0.075, 0.115]) {
      // The middle roll tilts against its two neighbours, which makes the ribbons look crossed.
      addRoll(body, shoe, [at.x, at.y + up, -0.004 - up * 0.04], [0.027 + up * 0.07, 0.028 + up * 0.07], 0.005, [`Bip001 ${side} Calf`], {
        tilt: up === 0.075 ? 0.014 : -0.014,
        columns: 10,
      });
    }
  }
}

function addHairAndCrown(body: Body, { tulle, hair, silver }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 48, side: 2, back: -30, thick: 0.07 });
  addBall(body, hair, [0, middle.y + height * 0.5, -0.1], [0.056, 0.05, 0.056], ["Bip001 Head"], 12, 8);
  // A roll of hair round the foot of the bun, a little lower and further forward than the ball.
  addRoll(body, hair, [0, middle.y + height * 0.46, -0.085], [0.045, 0.04], 0.018, ["Bip001 Head"], { tilt: -0.02, bumps: 0.15 });
  for (const [i, x] of [-0.06, -0.03, 0, 0.03, 0.06].entries()) {
    // The distance of i from 2 sets the height, so the crown rises and falls: 0.03, 0.052, 0.074,
    // 0.052, 0.03.
    const tall = 0.03 + 0.022 * (2 - Math.abs(i - 2));
    // The term x * x * 8 bends the row round the head: a foot lies at depth 0.075 in the middle
    // and 0.0462 at x = 0.06. The tips spread outward by the factor 1.12 and narrow from 0.012 to
    // 0.001.
    addLock(body, {
      paint: silver,
      bones: ["Bip001 Head"],
      columns: 4,
      rows: 3,
      through: [
        [x, middle.y + height * 0.46, 0.075 - x * x * 8],
        [x * 1.12, middle.y + height * 0.46 + tall, 0.08 - x * x * 8],
      ],
      wide: [0.012, 0.001],
    });
  }
  // Two ribbons, mirrored in x, fall to 0.8 head heights below the middle. The hair bones are
  // listed beside the head so that they can swing.
  for (const side of [1, -1]) {
    addLock(body, {
      paint: tulle,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      flat: 0.2,
      rows: 8,
      through: [
        [side * 0.02, middle.y + height * 0.42, -0.13],
        [side * 0.06, middle.y + height * 0.05, -0.17],
        [side * 0.05, middle.y - height * 0.8, -0.17],
      ],
      wide: [0.012, 0.028, 0.03],
      blunt: true,
    });
  }
}

/** Hannah the ballerina: a tutu like a disc, a long neck, and one red shoe. */
export const HIDER_1010: Figure = {
  id: 1010,
  kind: "hider",
  size: 1,
  build: { head: 0.302, neck: 0.065, shoulder: 0.13, torso: 0.42 },
  // Leaps as on a stage.
  gait: { period: 0.92, bounce: 0.15, lift: 0.42, push: 64, arms: 0.24, flare: 0.34, give: 8 },
  stance: {
    handL: [0.17, 0.9, 0.27],
    handR: [-0.17, 0.9, 0.27],
    elbowL: [1, 0.2, 0],
    elbowR: [-1, 0.2, 0],
    gripL: 6,
    gripR: 6,
    hips: [-0.012, -0.012, 0],
    chest: [-4, 8, 0],
    neck: [2, 0, 0],
    head: [-9, 14, 8],
    footL: [0.02, 0, 0.07],
    footR: [-0.02, 0, -0.05],
    footTurnL: [0, 46, 0],
    footTurnR: [0, -46, 0],
    kneeL: [0.7, 0, 1],
    kneeR: [-0.7, 0, 1],
  },
  habit: [
    // Up on her toes, with raised arms.
    [0.35, { hips: [0, -0.07, 0], head: [0, 0, 0] }],
    [0.8, { hips: [0, 0.068, 0.03], handL: [0.13, 1.76, 0.1], handR: [-0.13, 1.76, 0.1], elbowL: [1, 0.2, 0], elbowR: [-1, 0.2, 0], chest: [-8, 0, 0], head: [-16, 0, 0], footTurnL: [52, 46, 0], footTurnR: [52, -46, 0] }],
    [1.6, { hips: [0, 0.068, 0.03], handL: [0.13, 1.77, 0.1], handR: [-0.13, 1.77, 0.1], chest: [-8, -8, 0], head: [-16, -14, -8], footTurnL: [52, 46, 0], footTurnR: [52, -46, 0] }],
    [2.1, { hips: [0, -0.02, 0], handL: [0.48, 1.24, 0.12], handR: [-0.48, 1.24, 0.12], footTurnL: [0, 46, 0], footTurnR: [0, -46, 0] }],
  ],
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndCrown(body, swatches);
  },
};
