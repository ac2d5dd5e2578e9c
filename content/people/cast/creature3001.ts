import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, checks, folds, plain, polished, strands } from "../body/cloth.ts";
import { addBall, addLock } from "../body/hair.ts";
import { addHeadShape, gaussian, headSize } from "../body/head.ts";
import { paintedMouthWeights } from "../body/jaw.ts";
import { addArm, addFoot, addHand, addLeg, rightHand } from "../body/limbs.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningEye, sunken } from "./burning.ts";

/** Sackcloth with a grin of coarse stitches. */
const sack: Paint = (brush, width, height) => {
  for (let y = 0; y < height; y += 5) {
    brush.fillStyle = "rgba(40,25,15,0.12)";
    brush.fillRect(0, y, width, 1.5);
  }
  sunken(brush, width, height);
  // A mouth from ear to ear.
  brush.fillStyle = "#180408";
  brush.beginPath();
  brush.moveTo(width * 0.08, height * 0.6);
  brush.quadraticCurveTo(width * 0.5, height * 0.86, width * 0.92, height * 0.6);
  brush.quadraticCurveTo(width * 0.5, height * 1.02, width * 0.08, height * 0.6);
  brush.fill();
  brush.strokeStyle = "#e8d6b0";
  brush.lineWidth = 3;
  brush.lineCap = "round";
  for (let i = 0; i <= 12; i += 1) {
    const t = i / 12;
    const x = width * (0.1 + 0.8 * t);
    const dip = 4 * t * (1 - t);
    brush.beginPath();
    brush.moveTo(x - 3, height * (0.58 + 0.13 * dip));
    brush.lineTo(x + 3, height * (0.62 + 0.215 * dip));
    brush.stroke();
  }
};

/** Buttons as eyes, each with four holes. */
const eyes: Paint = (brush, width, height) => {
  for (const side of [-1, 1]) {
    const [x, y, r] = [width * (0.5 + side * 0.19), height * 0.46, width * (side > 0 ? 0.12 : 0.1)];
    burningEye(brush, x, y, r, ["#fff6c8", "#ffb52e", "#b3260f"]);
    brush.fillStyle = "#2a0a06";
    for (const [dx, dy] of [
      [-0.3, -0.3],
      [0.3, -0.3],
      [-0.3, 0.3],
      [0.3, 0.3],
    ] as const) {
      brush.beginPath();
      brush.arc(x + dx * r, y + dy * r, r * 0.14, 0, Math.PI * 2);
      brush.fill();
    }
  }
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const face = skin.add(190, 220, plain("#a58a63"), strands(90, "#5f4a32", "#cdb48a"), sack);
  skin.glow(face, eyes);
  const coat = skin.add(
    150,
    150,
    plain("#3a2a3c"),
    checks(14, 9, "#54364a", 0.16),
    folds(10, 0.3),
    buttons(5, "#c79a4b", 0.5, 0.2, 0.8, 4),
  );
  const tails = skin.add(150, 150, plain("#3a2a3c"), checks(18, 9, "#54364a", 0.16), folds(13, 0.45), band(0.94, 1, "#1c1018"));
  const sleeve = skin.add(90, 110, plain("#33253a"), checks(8, 8, "#4a3044", 0.16), folds(6, 0.3), band(0.9, 1, "#c79a4b"));
  const bone = skin.add(60, 60, plain("#b7a488"), strands(20, "#6b553e", "#d8c9aa"));
  const steel = skin.add(60, 110, polished("#454a57", "#8e98aa", "#eef4ff"), (brush, width, height) => {
    brush.fillStyle = "rgba(120,20,20,0.55)";
    brush.fillRect(-4, height * 0.7, width + 8, height * 0.35);
  });
  const cushion = skin.add(90, 60, plain("#7c1f2c"), strands(40, "#4a0f1a", "#a83a44"), folds(6, 0.4));
  const red = skin.add(20, 20, plain("#d8413a"));
  const gold = skin.add(20, 20, plain("#d9a441"));
  const boot = skin.add(60, 40, plain("#20161c"));
  const back = skin.add(24, 24, plain("#6f5a40"));
  return { face, coat, tails, sleeve, bone, steel, cushion, red, gold, boot, back };
}

type Swatches = ReturnType<typeof swatchesOf>;

function addSack(body: Body, { face, back }: Swatches): void {
  addHeadShape(body, {
    front: face,
    back,
    jaw: 0.12,
    grow: 1.08,
    weights: paintedMouthWeights(body, -0.6),
    relief: (side, y) =>
      0.05 * gaussian(side, y, 0, -0.1, 0.2, 0.4) - 0.05 * gaussian(side, y, 0.4, 0.08, 0.2, 0.18) + 0.04 * gaussian(side, y, 0, -0.7, 0.6, 0.2),
  });
  const { height, middle } = headSize(body);
  // The sack is tied at the neck, and its corners stand up like ears.
  for (const side of [1, -1]) {
    addLock(body, {
      paint: back,
      bones: ["Bip001 Head"],
      through: [
        [side * 0.06, middle.y + height * 0.42, 0],
        [side * 0.17, middle.y + height * 0.6, -0.02],
        [side * 0.22, middle.y + height * 0.82, -0.06],
      ],
      wide: [0.09, 0.06, 0.012],
      flat: 0.5,
    });
  }
}

function dress(body: Body, { coat, tails, bone }: Swatches): void {
  addNeck(body, bone, 0.06);
  addTrunk(body, { paint: coat, hips: [0.2, 0.16], waist: [0.17, 0.14], chest: [0.27, 0.21], shoulders: [0.34, 0.2] });
  addSkirt(body, {
    paint: tails,
    folds: 11,
    waves: 0.09,
    train: 0.14,
    rings: [
      [1.24, 0.13, 0.11],
      [1.05, 0.18, 0.16],
      [0.75, 0.24, 0.23],
      [0.42, 0.3, 0.3],
    ],
  });
}

function addPinCushion(body: Body, { steel, cushion, red, gold }: Swatches): void {
  const hump: Point = [0, 1.72, -0.2];
  addBall(body, cushion, hump, [0.27, 0.23, 0.2], ["Bip001 Spine1"], 14, 9);
  const pins: readonly Point[] = [
    [0.1, 0.42, -0.28],
    [-0.16, 0.36, -0.34],
    [0.26, 0.26, -0.3],
    [-0.3, 0.2, -0.26],
    [0, 0.26, -0.46],
    [-0.04, 0.46, -0.12],
    [0.2, 0.06, -0.44],
  ];
  for (const [i, [x, y, z]] of pins.entries()) {
    const end: Point = [hump[0] + x, hump[1] + y, hump[2] + z];
    const middleOf: Point = [hump[0] + x * 0.6, hump[1] + y * 0.6, hump[2] + z * 0.6];
    addLock(body, {
      paint: steel,
      bones: ["Bip001 Spine1"],
      through: [hump, middleOf, end],
      wide: [0.011, 0.011, 0.011],
      flat: 1,
      columns: 4,
      rows: 2,
      blunt: true,
    });
    addBall(body, i % 2 ? red : gold, end, 0.034, ["Bip001 Spine1"], 7, 5);
  }
}

function addArms(body: Body, { sleeve, bone, steel }: Swatches): void {
  addArm(body, "L", sleeve, [0.1, 0.075, 0.062, 0.066, 0.075]);
  addArm(body, "R", sleeve, [0.11, 0.085, 0.07, 0.08, 0.095]);
  addHand(body, "L", { paint: bone, size: 0.062, fingers: 1.9, claws: steel });
}

/** Shears in place of the right hand: two long blades like a beak. */
function addShears(body: Body, { steel, gold }: Swatches): void {
  const inHand = rightHand(body);
  const blade = (forward: number, bend: number): Point[] =>
    [
      [0, 0.25],
      [0.1, 1],
      [0.34, 1.25],
      [0.62, 0.8],
      [0.86, bend],
    ].map(([down = 0, apart = 0]) => inHand(down, forward * apart));
  for (const [forward, bend] of [
    [0.1, 0.1],
    [-0.1, 0.1],
  ] as const) {
    addLock(body, {
      paint: steel,
      bones: ["Bip001 R Hand"],
      through: blade(forward, bend),
      wide: [0.03, 0.02, 0.018, 0.014, 0.003],
      flat: 3.4,
      columns: 6,
      rows: 8,
    });
  }
  addBall(body, gold, inHand(0.09, 0), [0.05, 0.05, 0.08], ["Bip001 R Hand"], 10, 6);
}

function addLegs(body: Body, { coat, boot }: Swatches): void {
  for (const side of ["L", "R"] as const) {
    addLeg(body, side, coat, [0.12, 0.095, 0.07, 0.072, 0.05]);
    addFoot(body, side, { paint: boot, size: 0.075, shaft: 0.1, shaftWidth: 0.07, long: 1.25, curl: 0.05 });
  }
}

/** The flayer's apprentice: a sack for a face, shears for a hand, and a hump as a pincushion. */
export const CREATURE_3001: Figure = {
  id: 3001,
  kind: "monster",
  size: 0.66,
  build: { head: 0.5, shoulder: 0.25 },
  gait: { period: 0.9, lift: 0.42, bounce: 0.09 },
  clips: [MONSTER_BLOWS[3001]],
  aura: { edge: "#8a3a10" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    addSack(body, swatches);
    dress(body, swatches);
    addPinCushion(body, swatches);
    addArms(body, swatches);
    addShears(body, swatches);
    addLegs(body, swatches);
  },
};
