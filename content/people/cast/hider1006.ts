/*
 * Models a hider in a wide gown and exports the record with her proportions, gait, stance, habit
 * and running pose. Its shape function adds the face, paints the swatches, then passes them to the
 * steps for clothes, hair and necklace, which add their meshes to the same body. Hair pieces are
 * placed in fractions of the head's height, so they scale with the head, while the gown uses fixed
 * heights. The gold swatch is shared by the hair band, earrings and necklace.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, folds, neckline, plain, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

function addFace(body: Body): void {
  addHead(body, {
    skin: "#f2d0bb",
    wide: 0.35,
    browTilt: 9,
    browWeight: 0.7,
    eyes: "#6a4fa0",
    brows: "#6e2f22",
    lips: "#b3203a",
    eyeSize: 0.96,
    eyeTilt: 10,
    lashes: true,
    blush: "rgba(220,80,100,0.35)",
    smile: 0,
    jaw: 0.34,
    cheeks: 0.06,
    lids: 0.74,
    browLift: 0.025,
    smirk: 0.6,
    nose: 0.075,
    noseWide: 0.8,
    // Draws a small dark spot over the finished settings above. Its place scales with the canvas,
    // so a width of 200 puts it at x = 132, but the radius stays 2.4 pixels whatever the size.
    more: (brush, width, height) => {
      brush.fillStyle = "#2a1018";
      brush.beginPath();
      brush.arc(width * 0.66, height * 0.75, 2.4, 0, Math.PI * 2);
      brush.fill();
    },
  });
}

/**
 * Some colours repeat on purpose across swatches. The neckline is filled with the face's skin
 * colour #f2d0bb so that the low cut looks bare, and the trim uses the same #e6bd62 as the gold
 * swatch.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  const bodice = skin.add(
    140,
    110,
    plain("#7b1740"),
    folds(9, 0.2),
    neckline("#f2d0bb", "#e6bd62", 0.36, 0.24),
    buttons(4, "#e6bd62", 0.5, 0.45, 0.72, 3),
    band(0.8, 0.85, "#e6bd62"),
  );
  const gown = skin.add(
    170,
    130,
    plain("#8b1c49"),
    folds(12, 0.42),
    band(0.5, 0.535, "#e6bd62"),
    band(0.74, 0.77, "#e6bd62"),
    band(0.96, 1, "#3d0a20"),
  );
  const hair = skin.add(110, 90, plain("#8f3d28"), strands(80, "#56200f", "#d98b5c"));
  // The ground is skin and the dark band covers it from 0.4 down, which leaves a bare upper arm
  // above a long glove. The gold trim runs from 0.38 to 0.42 across that edge, so it has to come
  // after the dark band or its lower half would be hidden.
  const glove = skin.add(80, 80, plain("#f2d0bb"), band(0.4, 1, "#2d1230"), band(0.38, 0.42, "#e6bd62"));
  const puff = skin.add(80, 60, plain("#a32a58"), folds(8, 0.4));
  const tone = skin.add(24, 24, plain("#ecc7b0"));
  const dark = skin.add(24, 24, plain("#2d1230"));
  const gold = skin.add(24, 24, plain("#e6bd62"));
  const plume = skin.add(60, 60, plain("#efe2ef"), strands(50, "#b795c0", "#ffffff"));
  return { bodice, gown, hair, glove, puff, tone, dark, gold, plume };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { bodice, gown, glove, puff, tone, dark }: Swatches): void {
  addNeck(body, tone, 0.0473);
  addTrunk(body, { paint: bodice, hips: [0.24, 0.2], waist: [0.175, 0.15], chest: [0.27, 0.2], shoulders: [0.28, 0.17], bust: 0.028 });
  // The rings widen from 0.078 at the waist to 0.43 just above the ground, which gives the bell
  // shape and hides most of the legs.
  addSkirt(body, {
    paint: gown,
    columns: 30,
    folds: 10,
    waves: 0.06,
    train: 0.05,
    rings: [
      [0.99, 0.078, 0.068],
      [0.9, 0.19, 0.17],
      [0.72, 0.3, 0.28],
      [0.42, 0.37, 0.36],
      [0.07, 0.43, 0.43],
    ],
  });
  // The hands take the dark swatch, the same colour as the lower part of the glove, so glove and
  // hand join without a visible change.
  addLimbs(body, {
    sleeve: glove,
    arm: [0.04, 0.036, 0.032, 0.031, 0.025],
    hand: { paint: dark, size: 0.0342, fingers: 1.1 },
    leg: dark,
    thigh: [0.045, 0.055, 0.045, 0.04, 0.03],
    foot: { paint: dark, size: 0.042, shaft: 0 },
  });
  for (const side of ["L", "R"] as const) {
    const { at } = body.rig.bone(`Bip001 ${side} UpperArm`);
    // The bone's x is positive on one side and negative on the other, so scaling by 1.1 moves both
    // puffs outwards: 0.135 becomes 0.1485 and -0.135 becomes -0.1485. A fixed offset would push
    // one of them inwards. Binding to upper arm and clavicle lets the puff bridge the shoulder
    // joint.
    addBall(
      body,
      puff,
      [at.x * 1.1, at.y - 0.015, 0],
      [0.075, 0.07, 0.075],
      [`Bip001 ${side} UpperArm`, `Bip001 ${side} Clavicle`],
      12,
      8,
    );
  }
}

function addHair(body: Body, { hair, gold, plume }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 46, side: 8, back: -28, thick: 0.13 });
  // Three flattened balls, each narrower and further back than the one below. With a half height
  // of 0.15 they span 0.41 to 0.71, 0.63 to 0.93 and 0.82 to 1.12 of the head's height above its
  // middle, so neighbours overlap. Spread them further and the pile comes apart.
  for (const [up, wide, back] of [
    [0.56, 0.3, -0.02],
    [0.78, 0.25, -0.035],
    [0.97, 0.18, -0.045],
  ] as const) {
    addBall(body, hair, [0, middle.y + height * up, back], [height * wide, height * 0.15, height * wide], ["Bip001 Head"], 14, 6);
  }
  // The gold ring lies in the dip between the first two balls, whose centres are at 0.56 and 0.78.
  addRoll(body, gold, [0, middle.y + height * 0.66, -0.03], [height * 0.29, height * 0.29], 0.009, ["Bip001 Head"]);
  // The plume climbs to 1.55 head heights above the middle, then its tip falls to 1.45 while
  // running backwards, so it curls over. Including Hair0 lets it move apart from the head.
  addLock(body, {
    paint: plume,
    bones: ["Bip001 Head", "Hair0"],
    flat: 0.2,
    columns: 8,
    rows: 10,
    through: [
      [-0.05, middle.y + height * 0.7, 0.02],
      [-0.1, middle.y + height * 1.2, -0.02],
      [-0.12, middle.y + height * 1.55, -0.12],
      [-0.09, middle.y + height * 1.45, -0.26],
    ],
    wide: [0.012, 0.05, 0.055, 0.01],
  });
  // One ringlet and one earring for each side. The ringlet's x goes 0.1, 0.12, 0.09, 0.11 on the
  // way down, and that to and fro makes the wave.
  for (const side of [1, -1]) {
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head", "Hair0"],
      rows: 9,
      through: [
        [side * 0.1, middle.y, -0.01],
        [side * 0.12, middle.y - 0.1, 0.01],
        [side * 0.09, middle.y - 0.19, 0.02],
        [side * 0.11, middle.y - 0.27, 0.03],
      ],
      wide: [0.016, 0.022, 0.02, 0.004],
    });
    // Bound to the head alone, so the earring doesn't follow Hair0 as the ringlet beside it does.
    addBall(body, gold, [side * 0.108, middle.y - height * 0.22, 0.012], [0.009, 0.016, 0.009], ["Bip001 Head"], 6, 4);
  }
}

/**
 * Height is taken from the neck bone and the roll is bound to it, so the necklace turns with the
 * neck and not with the chest.
 */
function addNecklace(body: Body, { gold }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  addRoll(body, gold, [0, base + 0.02, 0.002], [0.043, 0.043], 0.009, ["Bip001 Neck"], { bumps: 0.4, columns: 18 });
}

/** Vanessa the diva: a gown like a bell, hair piled high, and a plume. */
export const HIDER_1006: Figure = {
  id: 1006,
  kind: "hider",
  size: 1.02,
  build: { head: 0.314, neck: 0.054, shoulder: 0.135 },
  // Quick short steps under a wide gown.
  gait: { period: 0.6, lift: 0.15, push: 24, arms: 0.05, bounce: 0.045, hipTurn: 20, waddle: 5, sway: 0.035 },
  stance: {
    handL: [0.3, 1.0, 0.12],
    handR: [-0.06, 1.17, 0.18],
    elbowL: [1, -0.2, -0.3],
    elbowR: [-1, -0.5, 0],
    wristL: [0, 0, 24],
    gripL: 8,
    spine: [0, 0, -6.8],
    chest: [-6, 8, 0],
    head: [-14, 10, 7.5],
    hips: [0.051, -0.026, 0],
    hipsTurn: [0, 0, 6.8],
  },
  habit: [
    // The back of a hand to the brow, in a theatrical faint.
    [0.55, { handR: [0, 1.47, 0.23], elbowR: [-1, 0.1, 0.2], wristR: [0, 0, 30], gripR: 14, head: [-24, -10, -10], chest: [-14, -4, 0], spine: [-4, 0, 0] }],
    [1.5, { handR: [0, 1.48, 0.22], elbowR: [-1, 0.1, 0.2], wristR: [0, 0, 30], gripR: 14, head: [-28, -14, -12], chest: [-16, -6, 0], handL: [0.34, 0.98, 0.02] }],
    [2.1, { head: [-10, 20, 4], handR: [-0.1, 1.3, 0.2] }],
  ],
  running: {
    handL: [0.24, 0.92, 0.14],
    handR: [-0.24, 0.92, 0.14],
    elbowL: [1, 0.2, -0.4],
    elbowR: [-1, 0.2, -0.4],
    gripL: 80,
    gripR: 80,
  },
  // The hair, necklace and clothes are independent of one another here, but they all need the
  // swatches first.
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHair(body, swatches);
    addNecklace(body, swatches);
  },
};
