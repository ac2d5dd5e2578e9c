/*
 * Builds a broad man with a topknot, a lion's mane round his neck and shaggy legs, and exports him
 * with his measurements, heavy gait and poses. In shape the face comes first, then swatchesOf
 * paints the patterns into body.skin, and dress, addMane and addHair take from that set what they
 * need. The arms are bare, yet they go through the same sleeve option as cloth would, with skin
 * and wrappings painted on. Several parts belong together only by colour or position, such as the
 * painted headband and its loose ends at the back of the head.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, folds, neckline, plain, rounded, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * Used for the brows and for the hair, so that both change together.
 */
const hairColour = "#1e1a1c";

function addFace(body: Body): void {
  addHead(body, {
    skin: "#c08252",
    wide: 0.44,
    eyes: "#3d2616",
    brows: hairColour,
    browWeight: 2,
    browTilt: 7,
    eyeSize: 0.9,
    jaw: 0.14,
    nose: 0.085,
    smile: -0.2,
    lips: "#9c5644",
    jowls: 0.2,
    noseWide: 1.75,
    lids: 0.9,
    mouthWide: 1.4,
    stubble: "rgba(40,24,24,0.3)",
    // The headband is painted on the face and has no thickness of its own. It covers 0.23 to 0.305
    // of the height and runs 4 past each side, so that it doesn't stop short at the edge of the
    // picture.
    more: (brush, width, height) => {
      brush.fillStyle = "#c63b2c";
      brush.fillRect(-4, height * 0.23, width + 8, height * 0.075);
      brush.fillStyle = "#e9b544";
      // Painted second, over the red: a gold line along the band's upper edge, from 0.23 to 0.243.
      brush.fillRect(-4, height * 0.23, width + 8, height * 0.013);
    },
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The dark red band from 0.7 to 0.76 lies on the gold one from 0.66 to 0.8, which leaves a gold
  // rim of 0.04 above and below. The neckline repeats the skin colour of the face, so the two have
  // to be changed together.
  const vest = skin.add(
    150,
    120,
    plain("#b3302a"),
    folds(7, 0.2),
    neckline("#c08252", "#e9b544", 0.62, 0.09),
    buttons(4, "#e9b544", 0.42, 0.3, 0.62),
    band(0.66, 0.8, "#e9b544"),
    band(0.7, 0.76, "#8a2320"),
  );
  const skirt = skin.add(120, 80, plain("#e9b544"), strands(90, "#b3702a", "#fff0b8"), folds(12, 0.3));
  // Skin down to 0.58, wrapped forearms from there on. The three darker lines mark the turns of
  // the cloth, one at every 0.1.
  const bare = skin.add(
    80,
    100,
    plain("#c08252"),
    rounded(0.5, 0.22),
    band(0.58, 1, "#efe4d2"),
    band(0.64, 0.66, "#b8a88e"),
    band(0.74, 0.76, "#b8a88e"),
    band(0.84, 0.86, "#b8a88e"),
  );
  const hair = skin.add(70, 70, plain(hairColour), strands(40, "#0b090a", "#5a4c4c"));
  const mane = skin.add(110, 90, plain("#f0c860"), strands(110, "#c9762a", "#fff3cc"));
  const leg = skin.add(
    90,
    100,
    plain("#c63b2c"),
    strands(50, "#8a2320", "#e9b544"),
    band(0.3, 0.38, "#efe4d2"),
    band(0.62, 0.7, "#efe4d2"),
  );
  const shoe = skin.add(60, 40, plain("#1e1a1c"), band(0.6, 0.7, "#e9b544"));
  const tone = skin.add(24, 24, plain("#b97b4d"));
  const red = skin.add(24, 24, plain("#c63b2c"));
  return { vest, skirt, bare, hair, mane, leg, shoe, tone, red };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { vest, bare, leg, shoe, tone }: Swatches): void {
  addNeck(body, tone, 0.0752);
  addTrunk(body, { paint: vest, hips: [0.26, 0.22], waist: [0.28, 0.22], chest: [0.38, 0.26], shoulders: [0.41, 0.24] });
  // No cloth on the arms: the swatch passed as the sleeve is painted as skin, and the widths are
  // those of the arm itself.
  addLimbs(body, {
    sleeve: bare,
    arm: [0.082, 0.07, 0.054, 0.058, 0.042],
    hand: { paint: tone, size: 0.0524 },
    leg,
    thigh: [0.1, 0.105, 0.085, 0.08, 0.05],
    foot: { paint: shoe, size: 0.06, shaft: 0.05, shaftWidth: 0.05 },
  });
}

function addMane(body: Body, { skirt, mane }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The mane lies just below the neck bone. Both collarbones are in the list, so it follows the
  // shoulders when he raises his fists instead of letting them poke through.
  addRoll(body, mane, [0, base - 0.012, -0.01], [0.15, 0.12], 0.062, ["Bip001 Spine1", "Bip001 L Clavicle", "Bip001 R Clavicle"], {
    tilt: 0.035,
    bumps: 0.3,
    columns: 30,
  });
  addSkirt(body, {
    paint: skirt,
    folds: 13,
    waves: 0.12,
    rings: [
      [0.97, 0.125, 0.11],
      [0.88, 0.17, 0.155],
      [0.74, 0.2, 0.185],
    ],
  });
  for (const side of [1, -1]) {
    // Shaggy rings round each leg at two heights, four in all. Here height is a position above the
    // ground, not the height of the head as in addHair.
    for (const height of [0.54, 0.3]) {
      // The left thigh's x times side gives the place for both legs, which holds as long as the
      // rig is symmetrical. The names have to follow the same sign: L for 1, R for -1, otherwise a
      // ring would move with the wrong leg. With thigh and calf both named, a ring can follow the
      // bend of the knee.
      addRoll(
        body,
        mane,
        [body.rig.bone("Bip001 L Thigh").at.x * side, height, -0.005],
        [0.085, 0.085],
        0.032,
        [`Bip001 ${side > 0 ? "L" : "R"} Thigh`, `Bip001 ${side > 0 ? "L" : "R"} Calf`],
        { bumps: 0.35, columns: 18 },
      );
    }
  }
}

function addHair(body: Body, { hair, red }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 52, side: 6, back: -34, thick: 0.07 });
  const { height, middle } = headSize(body);
  // The topknot. Its centre is 0.62 of the head's height above the middle.
  addBall(body, hair, [0, middle.y + height * 0.62, -0.03], [0.045, 0.05, 0.045], ["Bip001 Head"]);
  // The pigtail starts at 0.6 and a little further back, within the topknot, so its root is
  // hidden. From there it falls behind the head to 0.24 below the middle and runs out in a point.
  addLock(body, {
    paint: hair,
    bones: ["Bip001 Head", "Hair0", "Hair1"],
    rows: 8,
    through: [
      [0, middle.y + height * 0.6, -0.05],
      [0, middle.y + height * 0.5, -0.17],
      [0, middle.y - 0.05, -0.24],
      [0.02, middle.y - 0.24, -0.22],
    ],
    wide: [0.03, 0.036, 0.032, 0],
  });
  for (const side of [1, -1]) {
    // At 165 degrees to either side, close to the middle of the back, the red ends leave the
    // headband as if it were knotted there.
    const [x, y, z] = skullPoint(body, 165 * side, 24, 0.06).toArray();
    addLock(body, {
      paint: red,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      flat: 0.2,
      rows: 8,
      through: [
        [x, y, z],
        [x + side * 0.05, y - 0.08, z - 0.1],
        [x + side * 0.07, y - 0.26, z - 0.12],
      ],
      wide: [0.012, 0.022, 0.018],
      blunt: true,
    });
    // Both ends of the sash hang on his right; side only spreads them. For 1 the lock ends at x =
    // -0.175 and y = 0.64, for -1 at x = -0.105 and y = 0.56, so they neither coincide nor finish
    // level. The right thigh is among the bones so that they swing forward with that leg.
    addLock(body, {
      paint: red,
      bones: ["Bip001 Pelvis", "Bip001 R Thigh"],
      flat: 0.25,
      through: [
        [-0.1, 0.98, 0.1],
        [-0.13 - side * 0.02, 0.82, 0.15],
        [-0.14 - side * 0.035, 0.6 + side * 0.04, 0.16],
      ],
      wide: [0.02, 0.03, 0.036],
      blunt: true,
    });
  }
}

/** Awu the lion dancer: a mountain of a man in a lion's mane and shaggy trousers. */
export const HIDER_1003: Figure = {
  id: 1003,
  kind: "hider",
  size: 1.12,
  build: { head: 0.308, shoulder: 0.19, torso: 0.45, neck: 0.029 },
  // Heavy steps, fists far out.
  gait: { period: 0.9, bounce: 0.075, arms: 0.4, flare: 0.2, sway: 0.05, waddle: 7, lift: 0.26, chestTurn: 28 },
  stance: {
    handL: [0.2, 0.97, 0.05],
    handR: [-0.2, 0.97, 0.05],
    elbowL: [1, 0, -0.1],
    elbowR: [-1, 0, -0.1],
    gripL: 80,
    gripR: 80,
    chest: [-7, 0, 0],
    head: [-10, 0, 0],
    footL: [0.1, 0, 0.02],
    footR: [-0.1, 0, -0.02],
    footTurnL: [0, 24, 0],
    footTurnR: [0, -24, 0],
    kneeL: [0.4, 0, 1],
    kneeR: [-0.4, 0, 1],
  },
  habit: [
    // Drives a fist into his palm.
    [0.4, { handL: [0.06, 1.12, 0.24], elbowL: [1, -0.3, -0.2], gripL: 10, handR: [-0.34, 1.16, 0.08], elbowR: [-1, 0, -0.5], chest: [-7, -14, 0], head: [-8, 10, 0] }],
    [0.75, { handR: [-0.36, 1.18, 0.04], chest: [-8, -18, 0] }],
    [0.88, { handR: [-0.03, 1.12, 0.24], elbowR: [-1, -0.2, -0.3], chest: [2, 6, 0], head: [-12, 0, 0], hips: [0, -0.03, 0.02] }],
    [1.5, { handR: [-0.03, 1.11, 0.24], handL: [0.06, 1.11, 0.24], gripL: 50, chest: [-2, 0, 0], head: [-12, 0, 8] }],
    [1.9, { handR: [-0.03, 1.11, 0.24], handL: [0.06, 1.11, 0.24], gripL: 50, head: [-12, 0, -8] }],
  ],
  running: {
    handL: [0.3, 1.06, 0.14],
    handR: [-0.3, 1.06, 0.14],
    elbowL: [1, 0, -0.7],
    elbowR: [-1, 0, -0.7],
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addMane(body, swatches);
    addHair(body, swatches);
  },
};
