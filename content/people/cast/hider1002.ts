/*
 * Builds a lean man in a hood, a jacket and a short cloak, and exports him with his measurements,
 * walk, stance and idle movement. Once shape has set up the face, swatchesOf paints the cloth into
 * body.skin, and the swatches then go to four functions that dress the body from the inside out.
 * The hood's collar and the cloak are both placed from the neck bone and overlap there, so a
 * change to one has to be checked against the other. Parts follow the bones they name, with x to
 * his left, y up and z forward.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, plain, strands, strip } from "../body/cloth.ts";
import { addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

function addFace(body: Body): void {
  addHead(body, {
    skin: "#e4b896",
    wide: 0.37,
    browWeight: 1.3,
    eyes: "#5fae9c",
    brows: "#3d2a22",
    eyeTilt: 9,
    browTilt: 13,
    eyeSize: 1,
    jaw: 0.34,
    lids: 0.78,
    gaze: [0.05, 0],
    // Paints onto the picture of the face. Heights are fractions of the picture, so the scarf
    // keeps its place at another size, while the overhang of 4 and the line width of 3 are fixed.
    more: (brush, width, height) => {
      // A narrow mask at the eyes' corners, and a scarf over mouth and nose.
      brush.fillStyle = "#27505a";
      // The shape runs 4 past both sides and the bottom, so no strip of skin is left at the edges.
      // fill closes the path by itself.
      brush.beginPath();
      brush.moveTo(-4, height * 0.62);
      // A curve like this reaches only halfway to its control point: with ends at 0.62 and the
      // control at 0.58, the scarf's edge is at 0.6 in the middle of the face.
      brush.quadraticCurveTo(width / 2, height * 0.58, width + 4, height * 0.62);
      brush.lineTo(width + 4, height + 4);
      brush.lineTo(-4, height + 4);
      brush.fill();
      brush.strokeStyle = "#1b3940";
      brush.lineWidth = 3;
      // Three folds that sag towards the sides. For 0.7 the ends lie at 0.73 and the middle at
      // 0.695. Each needs its own beginPath, or every stroke would draw the earlier folds again.
      for (const y of [0.7, 0.8, 0.9]) {
        brush.beginPath();
        brush.moveTo(0, height * (y + 0.03));
        brush.quadraticCurveTo(width / 2, height * (y - 0.04), width, height * (y + 0.03));
        brush.stroke();
      }
    },
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The two straps mirror each other about the middle at 0.5: 0.36 to 0.39 and 0.61 to 0.64. They
  // end at 0.8, the belt's lower edge, and the belt comes later in the list so that it lies across
  // them. The buckle sits at 0.76, halfway between 0.72 and 0.8.
  const jacket = skin.add(
    150,
    120,
    plain("#2f3340"),
    folds(8, 0.2),
    strip(0.36, 0.39, "#8a6a44", 0, 0.8),
    strip(0.61, 0.64, "#8a6a44", 0, 0.8),
    buttons(3, "#b9bcc6", 0.5, 0.3, 0.6),
    band(0.72, 0.8, "#6b4a30"),
    buttons(1, "#d9b35a", 0.5, 0.76, 0.76, 6),
  );
  const cloak = skin.add(150, 120, plain("#274a52"), folds(12, 0.42), band(0.95, 1, "#15282e"));
  const hood = skin.add(120, 90, plain("#2d5560"), folds(9, 0.3), band(0.86, 0.97, "#c08b4a"));
  const sleeve = skin.add(80, 90, plain("#3b4252"), creases(0.5, 0.14), band(0.62, 0.66, "#6b4a30"), band(0.78, 1, "#6b4a30"));
  const leg = skin.add(80, 90, plain("#443e4b"), creases(0.42, 0.1), band(0.3, 0.36, "#6b4a30"));
  const boot = skin.add(60, 40, plain("#4e3525"));
  const glove = skin.add(24, 24, plain("#4e3525"));
  const hair = skin.add(40, 40, plain("#5a3c2c"), strands(20, "#2e1d14", "#8a6248"));
  const steel = skin.add(24, 24, plain("#b9bcc6"));
  return { jacket, cloak, hood, sleeve, leg, boot, glove, hair, steel };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { jacket, sleeve, leg, boot, glove }: Swatches): void {
  // The neck takes the dark brown of the gloves instead of skin, so no bare strip shows between
  // scarf and collar.
  addNeck(body, glove, 0.0551);
  addTrunk(body, { paint: jacket, hips: [0.33, 0.24], waist: [0.26, 0.2], chest: [0.31, 0.22], shoulders: [0.34, 0.2] });
  addLimbs(body, {
    sleeve,
    arm: [0.05, 0.046, 0.04, 0.04, 0.032],
    hand: { paint: glove, size: 0.041, fingers: 1.1 },
    leg,
    thigh: [0.087, 0.076, 0.05, 0.05, 0.036],
    foot: { paint: boot, size: 0.05, shaft: 0.14, shaftWidth: 0.056 },
  });
}

function addHood(body: Body, { hood, hair }: Swatches): void {
  addCap(body, { paint: hood, front: 30, side: -30, back: -70, thick: 0.2, bones: ["Bip001 Head"] });
  // The locks below are placed by the head's height and middle, so they move along when build.head
  // changes.
  const { height, middle } = headSize(body);
  // The hood's peak falls over the brow, its point hangs behind.
  addLock(body, {
    paint: hood,
    bones: ["Bip001 Head", "Hair0", "Hair1"],
    flat: 0.8,
    columns: 8,
    through: [
      [0, middle.y + height * 0.42, -0.05],
      [0, middle.y + height * 0.3, -0.18],
      [0, middle.y - height * 0.1, -0.25],
    ],
    wide: [0.09, 0.07, 0.01],
  });
  // Three strands under the hood's edge, at uneven angles so that they don't look combed.
  for (const around of [-24, 4, 30]) {
    const [x, y, z] = skullPoint(body, around, 34, 0.1).toArray();
    // The factors spread the strands from the middle and the added amounts push all of them to his
    // left. A strand at x = 0.02 goes on to 0.03 and 0.042, one at -0.05 to -0.047 and -0.042. The
    // last width of 0 ends them in a point.
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head"],
      flat: 0.4,
      through: [
        [x, y + 0.03, z - 0.01],
        [x * 1.1 + 0.008, y - 0.02, z + 0.012],
        [x * 1.2 + 0.018, y - 0.07, z + 0.006],
      ],
      wide: [0.022, 0.02, 0],
    });
  }
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The collar, a ring round the neck. It follows the chest and the neck together, so it gives a
  // little when he turns his head.
  addRoll(body, hood, [0, base + 0.015, 0.005], [0.085, 0.08], 0.036, ["Bip001 Spine1", "Bip001 Neck"], { tilt: 0.014, bumps: 0.12 });
}

/** A short cloak, longer over one shoulder. */
function addCloak(body: Body, { cloak }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The top ring, 0.07 wide at base + 0.01, lies within the collar's ring of 0.085 at base +
  // 0.015, which hides the cloak's upper edge. The collarbones are among the bones so that the
  // cloth goes along when the arms lift the shoulders.
  addSkirt(body, {
    paint: cloak,
    bones: ["Bip001 Spine1", "Bip001 Spine", "Bip001 L Clavicle", "Bip001 R Clavicle", "Tail0"],
    folds: 10,
    waves: 0.07,
    train: 0.4,
    rings: [
      [base + 0.01, 0.07, 0.07],
      [base - 0.05, 0.19, 0.13],
      [base - 0.13, 0.235, 0.17],
      [base - 0.22, 0.25, 0.19],
    ],
  });
}

function addLockpicks(body: Body, { steel }: Swatches): void {
  // Three picks side by side on his right, each 0.02 further out and a little longer: their tips
  // are at 0.86, 0.848 and 0.836. These heights are plain numbers, not read from the rig, so they
  // need adjusting by hand if the hips move.
  for (const [i, x] of [-0.05, -0.07, -0.09].entries()) {
    // So thin a part needs no more than 4 columns and 2 rows.
    addLock(body, {
      paint: steel,
      bones: ["Bip001 Pelvis"],
      through: [
        [x, 0.93, 0.1],
        [x - 0.005, 0.86 - i * 0.012, 0.11],
      ],
      wide: [0.006, 0.004],
      columns: 4,
      rows: 2,
      blunt: true,
    });
  }
}

/** Eno the thief: lean and hooded, with a scarf over half his face. */
export const HIDER_1002: Figure = {
  id: 1002,
  kind: "hider",
  size: 1.03,
  build: { head: 0.319 },
  // Low and smooth, with the arms behind.
  gait: { period: 0.68, bounce: 0.045, arms: 0.16, flare: 0.16, sway: 0.055, hipTurn: 22, waddle: 6, give: 9 },
  stance: {
    hips: [0, -0.075, -0.01],
    hipsTurn: [8, 16, 0],
    spine: [9, 0, 0],
    chest: [7, -10, 0],
    neck: [2, 0, 0],
    head: [-16, -12, 0],
    handL: [0.21, 1.0, 0.25],
    handR: [-0.19, 0.96, 0.02],
    elbowL: [1, -0.2, -0.5],
    elbowR: [-1, 0.1, -0.6],
    gripL: 8,
    gripR: 60,
    footL: [0.05, 0, 0.13],
    footR: [-0.06, 0, -0.11],
    footTurnR: [0, -34, 0],
    kneeL: [0.3, 0, 1],
    kneeR: [-0.6, 0, 1],
  },
  habit: [
    // Looks over both shoulders, then reaches for his knives.
    [0.3, { head: [-14, 28, 0], chest: [7, 0, 0], neck: [2, 10, 0] }],
    [0.8, { head: [-14, 32, 4], chest: [7, 2, 0], neck: [2, 12, 0], handR: [-0.16, 0.98, 0.08] }],
    [1.15, { head: [-16, -36, 0], chest: [9, -22, 0], neck: [2, -14, 0], hips: [0, -0.11, -0.01] }],
    [1.8, { head: [-16, -40, -4], chest: [9, -24, 0], neck: [2, -16, 0], hips: [0, -0.11, -0.01], handR: [-0.13, 0.95, 0.14] }],
  ],
  running: {
    hipsTurn: [18, 0, 0],
    chest: [10, 0, 0],
    head: [-30, 0, 0],
    handL: [0.26, 0.98, -0.22],
    handR: [-0.26, 0.98, -0.22],
    elbowL: [0.6, 0.4, -1],
    elbowR: [-0.6, 0.4, -1],
    gripL: 12,
    gripR: 12,
  },
  shape: (body) => {
    addFace(body);
    // The swatches must exist before any part is added that wears them, and one set serves all
    // four functions.
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHood(body, swatches);
    addCloak(body, swatches);
    addLockpicks(body, swatches);
  },
};
