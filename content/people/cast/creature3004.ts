/*
 * Builds a walking playing card: two bulging sheets inside a gold rim, a flat pip as the head,
 * thin limbs and a halberd. The swatches are painted first and passed to four builders that add to
 * the same body. The card's lower and upper ends are constants shared by the sheets, the rim and
 * the stem under the pip, so these stay joined when the card is resized. The pip and stem also
 * depend on the head size, the limbs and weapon on the rig.
 */
import type { Body } from "../body/Body.ts";
import { band, folds, plain, strip } from "../body/cloth.ts";
import { addBall, addLock } from "../body/hair.ts";
import { headSize } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, rightHand, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import type { Paint } from "../body/Skin.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningEyes } from "./burning.ts";
import { spade } from "./catcher2004.ts";

const front: Paint = (brush, width, height) => {
  // This painter lays its own ground, since it is the only one given for the front swatch. The
  // back gets its ground from a separate painter that runs ahead of the lattice.
  plain("#e9dfc8")(brush, width, height);
  brush.strokeStyle = "#7a1020";
  brush.lineWidth = 4;
  brush.strokeRect(width * 0.06, height * 0.05, width * 0.88, height * 0.9);
  spade(brush, width / 2, height * 0.5, width * 0.22, "#17101c");
  spade(brush, width * 0.17, height * 0.15, width * 0.07, "#17101c");
  // The lower corner pip is the upper one turned by half a circle: 0.17 and 0.15 become 0.83 and
  // 0.85. Without the restore, the crease below would be drawn in the turned and shifted
  // coordinates.
  brush.save();
  brush.translate(width * 0.83, height * 0.85);
  brush.rotate(Math.PI);
  spade(brush, 0, 0, width * 0.07, "#17101c");
  brush.restore();
  brush.strokeStyle = "rgba(90,50,30,0.5)";
  brush.lineWidth = 2;
  brush.beginPath();
  brush.moveTo(0, height * 0.3);
  brush.lineTo(width * 0.34, height * 0.36);
  brush.lineTo(width * 0.4, height * 0.3);
  brush.stroke();
};

const paintBack: Paint = (brush, width, height) => {
  brush.strokeStyle = "#e6bd62";
  brush.lineWidth = 2;
  // Each pass draws one line of either slant. On the 120 by 200 swatch the lines are 20 pixels
  // apart and lean by 120, so the loop starts a full width to the left; otherwise the lower left
  // corner would stay bare.
  for (let i = -12; i < 24; i += 2) {
    brush.beginPath();
    brush.moveTo((i / 12) * width, 0);
    brush.lineTo((i / 12) * width + height * 0.6, height);
    brush.moveTo((i / 12) * width + height * 0.6, 0);
    brush.lineTo((i / 12) * width, height);
    brush.stroke();
  }
};

/** Lower and upper end of the card, in metres above the floor. */
const [low, high] = [0.86, 1.92];

function swatchesOf(body: Body) {
  const { skin } = body;
  const card = skin.add(170, 230, front);
  const back = skin.add(120, 200, plain("#7a1020"), paintBack);
  const black = skin.add(150, 150, plain("#1a1422"));
  skin.glow(black, burningEyes({ apart: 0.13, at: 0.58, radius: 0.055, colours: ["#ffffff", "#ff3a4a", "#7a0018"] }));
  const hose = skin.add(60, 90, plain("#1a1422"), strip(0.5, 1, "#8c1226"), folds(4, 0.2));
  const sleeve = skin.add(60, 90, plain("#8c1226"), strip(0.5, 1, "#1a1422"), band(0.88, 1, "#e6bd62"));
  const glove = skin.add(24, 24, plain("#e9dfc8"));
  const shoe = skin.add(40, 30, plain("#1a1422"));
  const gold = skin.add(24, 24, plain("#e6bd62"));
  const steel = skin.add(24, 24, plain("#aab4c4"));
  return { card, back, black, hose, sleeve, glove, shoe, gold, steel };
}

type Swatches = ReturnType<typeof swatchesOf>;

function addCard(body: Body, { card, back, gold }: Swatches): void {
  const trunk = ["Bip001 Pelvis", "Bip001 Spine", "Bip001 Spine1"];
  for (const [paint, from, to] of [
    [card, 0.035, 0.04],
    [back, -0.035, -0.04],
  ] as const) {
    body.add({
      columns: 6,
      rows: 8,
      paint,
      bones: trunk,
      flat: true,
      // The sheet spans -0.33 to 0.33, and v runs from the upper end down to the lower. Reversing
      // u for the back turns that sheet outwards. The bulge peaks at three times the step between
      // the two depths: the front goes from 0.035 at its sides to 0.05 in the middle. The clone
      // matters, because set would otherwise overwrite the position of the pelvis bone.
      at: (u, v) =>
        body.rig
          .bone("Bip001 Pelvis")
          .at.clone()
          .set((from > 0 ? u - 0.5 : 0.5 - u) * 0.66, high + (low - high) * v, from + (to - from) * 4 * u * (1 - u) * 3),
    });
  }
  // The rim is 0.336 wide against 0.33 for the sheets, so a thin gold edge shows around them,
  // while their bulge keeps the rest of the gold behind. The rings of zero size close the top and
  // bottom.
  body.add(
    loft({
      columns: 16,
      rows: 8,
      paint: gold,
      bones: trunk,
      straight: true,
      square: 12,
      flat: true,
      rings: [
        { at: [0, high + 0.002, 0], wide: 0, deep: 0 },
        { at: [0, high + 0.002, 0], wide: 0.336, deep: 0.036 },
        { at: [0, (low + high) / 2, 0], wide: 0.336, deep: 0.036 },
        { at: [0, low - 0.002, 0], wide: 0.336, deep: 0.036 },
        { at: [0, low - 0.002, 0], wide: 0, deep: 0 },
      ],
    }),
  );
}

function addPip(body: Body, { black, gold }: Swatches): void {
  const { height, middle } = headSize(body);
  // The pip: a flat heart upside down, on a stem.
  for (const ahead of [1, -1]) {
    body.add({
      columns: 24,
      rows: 4,
      paint: black,
      bones: ["Bip001 Head"],
      flat: true,
      // u walks round a heart curve and v goes from the centre to the outline. Subtracting y turns
      // the heart point up. The depth falls from 0.09 at the centre to 0 at the outline, so front
      // and back meet there. Math.max keeps a rounding error at v = 1 from putting a negative
      // number under the root and producing NaN.
      at: (u, v) => {
        const t = (ahead > 0 ? u : 1 - u) * Math.PI * 2;
        const [x, y] = [16 * Math.sin(t) ** 3, 13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t)];
        const scale = (height / 30) * v;
        return middle.clone().set(x * scale, middle.y + 0.05 - y * scale, middle.z + ahead * 0.09 * Math.sqrt(Math.max(0, 1 - v * v)));
      },
      // The front is painted by position instead of by u and v, which would wrap the eyes around
      // the centre. At x = 0 it reads 0.5, and at the widest point, 16/30 of the head height,
      // about 0.94. The back reads one dark spot near a corner, so no eyes show there.
      uvAt: (_u, _v, point) =>
        ahead > 0 ? [0.5 + point.x / (height * 1.2), 0.5 - (point.y - middle.y) / (height * 1.3)] : [0.05, 0.05],
    });
  }
  addLock(body, {
    paint: gold,
    bones: ["Bip001 Neck", "Bip001 Head"],
    flat: 0.8,
    through: [
      [0, high - 0.02, 0],
      [0, middle.y - height * 0.2, 0],
    ],
    wide: [0.09, 0.035],
    blunt: true,
  });
}

function addArmsAndLegs(body: Body, { hose, sleeve, glove, shoe, gold }: Swatches): void {
  for (const [side, sign] of SIDES) {
    addArm(body, side, sleeve, [0.075, 0.06, 0.05, 0.055, 0.045]);
    addBall(
      body,
      gold,
      [sign * 0.36, body.rig.arm(side).upper.at.y, 0],
      [0.1, 0.1, 0.1],
      [`Bip001 ${side} Clavicle`, `Bip001 ${side} UpperArm`],
      10,
      6,
    );
    // Only the right hand is closed, because the halberd is bound to it.
    addHand(body, side, { paint: glove, size: 0.062, fingers: 1.1, isClosed: side === "R" });
    addLeg(body, side, hose, [0.09, 0.08, 0.06, 0.065, 0.045]);
    addFoot(body, side, { paint: shoe, size: 0.07, shaft: 0.02, shaftWidth: 0.05, long: 1.3, curl: 0.1 });
  }
}

function addHalberd(body: Body, { shoe, steel }: Swatches): void {
  const inHand = rightHand(body);
  addLock(body, {
    paint: shoe,
    bones: ["Bip001 R Hand"],
    flat: 1,
    columns: 5,
    rows: 2,
    front: [0, 1, 0],
    through: [inHand(0.12, -0.7), inHand(0.12, 0.8)],
    wide: [0.02, 0.02],
    blunt: true,
  });
  // The blade begins at 0.78, inside the shaft that ends at 0.8, so no gap opens between them. It
  // is widest at 0.9 and runs to a point at 1.16.
  addLock(body, {
    paint: steel,
    bones: ["Bip001 R Hand"],
    flat: 0.25,
    columns: 6,
    rows: 5,
    front: [1, 0, 0],
    through: [inHand(0.12, 0.78), inHand(0.12, 0.9), inHand(0.12, 1.16)],
    wide: [0.03, 0.12, 0],
  });
}

/** The page of spades: a card with arms and legs, and a black pip for a head. */
export const CREATURE_3004: Figure = {
  id: 3004,
  kind: "monster",
  size: 0.72,
  build: { torso: 0.74, head: 0.46, neck: 0.06, shoulder: 0.3 },
  gait: { period: 1, bounce: 0.05, sway: 0.09, chestTurn: 6, hipTurn: 14 },
  stance: {
    hips: [0, -0.03, 0],
    hipsTurn: [0, 0, 0],
    spine: [0, 0, 0],
    chest: [0, 0, 0],
    neck: [0, 0, 0],
    head: [0, 0, 0],
    shrug: 0,
    handL: [0.42, 1.02, 0.08],
    handR: [-0.46, 1.3, 0.24],
    footL: [0, 0, 0],
    footR: [0, 0, 0],
  },
  clips: [MONSTER_BLOWS[3004]],
  aura: { edge: "#8a1228" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    addCard(body, swatches);
    addPip(body, swatches);
    addArmsAndLegs(body, swatches);
    addHalberd(body, swatches);
  },
};
