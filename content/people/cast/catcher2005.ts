import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "../body/Body.ts";
import { band, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import { tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { addDollsHead } from "./addDollsHead.ts";

function swatchesOf(body: Body) {
  const { skin } = body;
  const dress = skin.add(
    130,
    110,
    plain("#2b303c"),
    folds(7, 0.2),
    tears(5, "#0c1626", "#aca898", 22),
    neckline("#b4ae9e", "#b4ae9e", 0.2, 0.18),
    band(0.7, 0.78, "#17345c"),
    strip(0.4, 0.6, "#aca898", 0.25, 0.7),
  );
  const skirt = skin.add(
    150,
    110,
    plain("#2b303c"),
    folds(12, 0.4),
    tears(7, "#0c1626", "#aca898", 24),
    band(0.8, 0.84, "#b4ae9e"),
    band(0.94, 1, "#b4ae9e"),
    (brush, width, height) => {
      for (let i = 0; i < 6; i += 1) {
        brush.fillStyle = i % 2 ? "#8c2a3a" : "#2a4a6a";
        brush.fillRect(((i + 0.2) / 6) * width, height * (0.4 + 0.1 * (i % 3)), 13, 13);
      }
    },
  );
  const hair = skin.add(80, 90, plain("#d9d6cc"), strands(60, "#a29c8c", "#fffdf4"));
  const wood = skin.add(
    80,
    90,
    plain("#c7a27c"),
    strands(50, "#8f6a46", "#e0c49e"),
    band(0.46, 0.5, "#4a2f1c"),
    band(0.96, 1, "#4a2f1c"),
  );
  const puff = skin.add(60, 60, plain("#2b303c"), folds(8, 0.4), band(0.9, 1, "#b4ae9e"));
  const old = skin.add(60, 60, plain("#7a5638"), strands(40, "#4a2f1c", "#9c7450"));
  const shoe = skin.add(40, 40, plain("#8c1a2c"));
  const string = skin.add(24, 24, plain("#d8e4f0"));
  const ribbon = skin.add(24, 24, plain("#8c1a2c"));
  return { dress, skirt, hair, wood, puff, old, shoe, string, ribbon };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { dress, skirt, wood, puff, old, shoe }: Swatches): void {
  addNeck(body, wood, 0.05);
  const neck = body.rig.bone("Bip001 Neck");
  addBall(body, old, neck.at.clone().lerp(neck.tip, 0.45).toArray(), 0.068, [neck.name], 10, 6);
  addTrunk(body, { paint: dress, hips: [0.21, 0.17], waist: [0.17, 0.14], chest: [0.25, 0.19], shoulders: [0.28, 0.17] });
  addSkirt(body, {
    paint: skirt,
    columns: 28,
    folds: 10,
    waves: 0.09,
    rings: [
      [1.28, 0.11, 0.1],
      [1.12, 0.26, 0.25],
      [0.88, 0.38, 0.37],
      [0.62, 0.43, 0.43],
    ],
  });
  for (const [side] of SIDES) {
    const arm = body.rig.arm(side);
    const leg = body.rig.leg(side);
    addArm(body, side, wood, [0.05, 0.052, 0.036, 0.045, 0.03]);
    addBall(
      body,
      puff,
      [arm.upper.at.x * 1.12, arm.upper.at.y - 0.03, 0],
      [0.13, 0.12, 0.13],
      [arm.upper.name, `Bip001 ${side} Clavicle`],
      12,
      7,
    );
    addBall(body, old, arm.lower.at.toArray(), 0.05, [arm.lower.name], 8, 6);
    addHand(body, side, { paint: wood, size: 0.055, fingers: 1.7, bony: true });
    addLeg(body, side, wood, [0.08, 0.07, 0.045, 0.058, 0.034]);
    addBall(body, old, leg.lower.at.toArray(), 0.062, [leg.lower.name], 8, 6);
    addFoot(body, side, { paint: shoe, size: 0.07, shaft: 0.02, shaftWidth: 0.044 });
  }
}

function addHair(body: Body, { hair, ribbon }: Swatches): void {
  const { middle } = headSize(body);
  addCap(body, { paint: hair, front: 34, side: -8, back: -46, jags: -5, points: 12, thick: 0.1 });
  for (const side of [1, -1]) {
    for (let i = 0; i < 6; i += 1) {
      addBall(
        body,
        hair,
        [side * (0.22 + i * 0.02 + (i % 2) * 0.015), middle.y - 0.04 - i * 0.085, -0.02 - i * 0.005],
        [0.065 - i * 0.004, 0.06, 0.06 - i * 0.004],
        ["Bip001 Head", "Hair0", "Hair1"],
        7,
        4,
      );
    }
    addLock(body, {
      paint: ribbon,
      bones: ["Bip001 Head"],
      flat: 0.3,
      through: [
        [side * 0.2, middle.y + 0.03, 0.02],
        [side * 0.29, middle.y + 0.11, 0.04],
        [side * 0.38, middle.y + 0.08, 0.03],
      ],
      wide: [0.02, 0.06, 0.045],
      blunt: true,
    });
  }
}

/** The control bar above her, whose strings hold the head and both hands. */
function addStrings(body: Body, { old, string }: Swatches): void {
  const { height, middle } = headSize(body);
  const over = middle.y + height * 1.32;
  const bar = (from: Point, to: Point, wide: number): void =>
    addLock(body, {
      paint: old,
      bones: ["Bip001 Head", "Hair0"],
      flat: 0.6,
      columns: 6,
      rows: 2,
      front: [0, 1, 0.01],
      through: [from, to],
      wide: [wide, wide],
      blunt: true,
    });
  bar([-0.34, over, 0.02], [0.34, over, 0.02], 0.026);
  bar([0, over + 0.02, -0.22], [0, over + 0.02, 0.27], 0.026);
  const tie = (from: Point, to: Point, bone = "Bip001 Head"): void =>
    addLock(body, { paint: string, bones: ["Bip001 Head", bone], flat: 1, columns: 3, rows: 2, front: [0, 0, 1], through: [from, to], wide: [0.007, 0.007] });
  for (const z of [0.24, -0.2]) tie([0, over, z], [0, middle.y + height * 0.42, z * 0.5]);
  for (const [side, sign] of SIDES) {
    const { name, at } = body.rig.bone(`Bip001 ${side} Hand`);
    tie([sign * 0.32, over, 0.02], at.toArray(), name);
  }
}

function addFathersHand(body: Body, { old, shoe }: Swatches): void {
  const back = body.rig.bone("Bip001 Spine1").at.y + 0.08;
  addLock(body, {
    paint: old,
    bones: ["Bip001 Spine1"],
    flat: 0.8,
    columns: 9,
    rows: 7,
    front: [0, 1, 0],
    through: [
      [0, back, -0.12],
      [0, back - 0.02, -0.28],
      [0, back - 0.12, -0.46],
      [0, back - 0.14, -0.56],
    ],
    wide: [0.13, 0.14, 0.085, 0.09],
    blunt: true,
  });
  for (let i = 0; i < 5; i += 1) {
    const angle = (i - 2) * 0.62 + Math.PI / 2;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    addLock(body, {
      paint: old,
      bones: ["Bip001 Spine1", "Bip001 Spine"],
      flat: 1,
      columns: 6,
      rows: 7,
      through: [
        [x * 0.08, back + y * 0.06, -0.22],
        [x * 0.2, back + y * 0.13, -0.19],
        [x * 0.24, back + y * 0.15, -0.06],
        [x * 0.22, back + y * 0.12, 0.05],
      ],
      wide: [0.04, 0.038, 0.034, 0.024],
      blunt: true,
    });
  }
  addRoll(body, shoe, [0, back - 0.14, -0.55], [0.085, 0.03], 0.03, ["Bip001 Spine1"], { columns: 12 });
}

/** The wooden Jenny: a giant doll under her own strings, with her father's hand still in her back. */
export const CATCHER_2005: Figure = {
  id: 2005,
  kind: "monster",
  size: 1,
  build: { head: 0.5, neck: 0.08, shoulder: 0.2, torso: 0.6, hand: 0.3 },
  gait: { bounce: 0.09, sway: 0.07, lift: 0.44, chestTurn: -10, arms: 0.2 },
  clips: [CATCHER_SKILLS[2005], MONSTER_BLOWS[2005]],
  stance: {
    hips: [0, -0.05, 0],
    hipsTurn: [0, 0, 3],
    spine: [4, 0, -4],
    chest: [4, 0, -4],
    neck: [10, 0, 0],
    head: [2, 0, 20],
    shrug: 10,
    handL: [0.52, 1.66, 0.3],
    handR: [-0.56, 1.4, 0.28],
    elbowL: [0.7, 0.5, -0.6],
    elbowR: [-0.7, 0.5, -0.6],
    wristL: [44, 0, -30],
    wristR: [44, 0, 30],
    footTurnL: [0, -12, 0],
    footTurnR: [0, 14, 0],
    kneeL: [-0.3, 0, 1],
    kneeR: [0.3, 0, 1],
  },
  aura: { edge: "#4a78b0", lamp: "#6ab4ff" },
  shape: (body) => {
    addDollsHead(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHair(body, swatches);
    addStrings(body, swatches);
    addFathersHand(body, swatches);
  },
};
