import { MathUtils, type Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { addEyes } from "../body/addEyes.ts";
import type { Body } from "../body/Body.ts";
import { band, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { addHeadShape, bump, FACE_WIDTH, faceSurface, headSize, skinOf } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { type Relief, sculpt } from "../body/sculpt.ts";
import type { Paint } from "../body/Skin.ts";
import { spot } from "../body/spot.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import { tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningIris } from "./burning.ts";

const WIDE = 0.4;
const JAW = 0.16;

/** Rosy cheeks, a button of a nose, and hollows for eyes of glass. */
const relief = (side: number, y: number): number =>
  0.05 * bump(side, y, 0, -0.27, 0.12, 0.1) +
  0.02 * bump(side, y, 0, -0.08, 0.1, 0.2) -
  0.045 * bump(side, y, 0.42, -0.04, 0.24, 0.18) +
  0.025 * bump(side, y, 0.36, 0.24, 0.4, 0.12) +
  0.035 * bump(side, y, 0.5, -0.34, 0.26, 0.18) +
  0.03 * bump(side, y, 0, -0.84, 0.34, 0.2);

/** Round her right eye the china has gone, in shards. */
const HOLE = [
  [0.16, 0.47], [0.21, 0.44], [0.2, 0.37], [0.27, 0.41], [0.34, 0.355], [0.37, 0.43], [0.44, 0.44], [0.4, 0.5],
  [0.43, 0.56], [0.35, 0.555], [0.32, 0.62], [0.27, 0.565], [0.2, 0.59], [0.21, 0.53],
] as const;

/** From the hole over brow and cheek. */
const CRACKS = [
  [[0.3, 0.36], [0.36, 0.27], [0.33, 0.2], [0.42, 0.1], [0.4, 0]],
  [[0.42, 0.52], [0.47, 0.6], [0.45, 0.66]],
  [[0.27, 0.62], [0.31, 0.7], [0.25, 0.78], [0.28, 0.88]],
  [[0.34, 0.26], [0.24, 0.2], [0.2, 0.1]],
  [[0.75, 0], [0.72, 0.12], [0.78, 0.2], [0.74, 0.3]],
] as const;

const china: Relief = (x, y) => relief(Math.abs(x - 0.5) * FACE_WIDTH, 1 - 2 * y) / (WIDE * FACE_WIDTH);

const paintFace: Paint = (brush, width, height) => {
  for (const side of [-1, 1]) spot(brush, width * (0.5 + side * 0.25), height * 0.66, width * 0.12, "rgba(206,44,66,0.6)", 0.8);
  spot(brush, width * 0.7, height * 0.52, width * 0.13, "rgba(70,40,70,0.55)", 0.8);
  brush.lineCap = brush.lineJoin = "round";
  for (const [colour, line, down] of [["rgba(255,255,255,0.7)", 1.2, 1.2], ["#2a1410", 1.8, 0]] as const)
    for (const crack of CRACKS) {
      brush.strokeStyle = colour;
      brush.lineWidth = line;
      brush.beginPath();
      for (const [x, y] of crack) brush.lineTo(x * width, y * height + down);
      brush.stroke();
    }
  // How thick the china is shows below.
  for (const [colour, down] of [["#fffaf2", 2.6], ["#8a6a64", 1.2], ["#0a0406", 0]] as const) {
    brush.fillStyle = colour;
    brush.beginPath();
    for (const [x, y] of HOLE) brush.lineTo(x * width, y * height + down);
    brush.fill();
  }
  // Brows that somebody painted on with love.
  brush.strokeStyle = "#5a3a2a";
  brush.lineWidth = 2.6;
  brush.beginPath();
  brush.moveTo(width * 0.59, height * 0.385);
  brush.quadraticCurveTo(width * 0.7, height * 0.32, width * 0.83, height * 0.38);
  brush.stroke();
};

/** Something looks out of the hole. */
const spark: Paint = (brush, width, height) => {
  const [x, y] = [width * 0.315, height * 0.495];
  for (const [radius, colour] of [[0.034, "#5a0408"], [0.02, "#ff3020"], [0.009, "#fff0d0"]] as const) {
    brush.fillStyle = colour;
    brush.beginPath();
    brush.arc(x, y, width * radius, 0, Math.PI * 2);
    brush.fill();
  }
};

/** A row of teeth on dark wood: what the jaw uncovers. */
const paintGap: Paint = (brush, width, height) => {
  plain("#140408")(brush, width, height);
  brush.fillStyle = "#f2e8d0";
  for (let i = 0; i < 8; i += 1) brush.fillRect((width * (i + 0.06)) / 8, 0, (width * 0.88) / 8, height * (0.2 + 0.02 * (i % 3)));
};

const paintJaw: Paint = (brush, width, height) => {
  brush.fillStyle = "#f2e8d0";
  for (let i = 0; i < 8; i += 1) brush.fillRect((width * (i + 0.06)) / 8, 0, (width * 0.88) / 8, height * 0.16);
  brush.fillStyle = "#b3142c";
  brush.beginPath();
  brush.ellipse(width / 2, height * 0.24, width * 0.3, height * 0.09, 0, 0, Math.PI * 2);
  brush.fill();
  spot(brush, width / 2, height * 0.68, width * 0.26, "rgba(255,255,255,0.35)", 0.6);
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const clay = { shadow: "84,44,60", light: "255,252,248" };
  const face = skin.add(200, 230, plain("#eadfd4"), sculpt(china, clay), paintFace);
  skin.face = face;
  skin.glow(face, spark);
  const gap = skin.add(60, 40, paintGap);
  const jaw = skin.add(60, 50, plain("#e2d4c8"), paintJaw);
  const dress = skin.add(
    130,
    110,
    plain("#35618f"),
    folds(7, 0.2),
    tears(5, "#0c1626", "#dfe9f5", 22),
    neckline("#eef4fc", "#eef4fc", 0.2, 0.18),
    band(0.7, 0.78, "#17345c"),
    strip(0.4, 0.6, "#dfe9f5", 0.25, 0.7),
  );
  const skirt = skin.add(
    150,
    110,
    plain("#35618f"),
    folds(12, 0.4),
    tears(7, "#0c1626", "#dfe9f5", 24),
    band(0.8, 0.84, "#eef4fc"),
    band(0.94, 1, "#eef4fc"),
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
  const puff = skin.add(60, 60, plain("#35618f"), folds(8, 0.4), band(0.9, 1, "#eef4fc"));
  const old = skin.add(60, 60, plain("#7a5638"), strands(40, "#4a2f1c", "#9c7450"));
  const shoe = skin.add(40, 40, plain("#8c1a2c"));
  const string = skin.add(24, 24, plain("#d8e4f0"));
  const ribbon = skin.add(24, 24, plain("#8c1a2c"));
  return { face, gap, jaw, dress, skirt, hair, wood, puff, old, shoe, string, ribbon };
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

/** Half the width of the hinged jaw against the head's, and where it begins and ends. */
const HINGED = { wide: 0.4, top: -0.53, bottom: -0.99 };

function addDollsHead(body: Body, { face, gap, jaw, hair, ribbon }: Swatches): void {
  body.skull = { wide: WIDE, deep: 0.42, cheeks: 0.03, jowls: 0.04 };
  const shape = { jaw: JAW, relief };
  addHeadShape(body, { front: face, back: hair, ...shape, columns: 18 });
  addEyes(body, { skin: "#d8c2bc", eyes: "#4fb4ea", brows: "", eyeSize: 1.12, eyeTilt: 2, lids: 1.2, lashes: true }, faceSurface(body, relief), [1]);
  if (body.skin.eyes) body.skin.glow(body.skin.eyes, burningIris(["#ffffff", "#6cc8ff", "#123c70"], { radius: 0.27 }));
  const { height } = headSize(body);
  const china = skinOf(body, shape);
  const { wide, top, bottom } = HINGED;
  const half = MathUtils.radToDeg(Math.asin(wide));
  const on = (u: number, y: number, out: number): Vector3 => {
    const point = china((u - 0.5) * 2 * half, y);
    point.z += height * out;
    return point;
  };
  body.add({ columns: 8, rows: 5, paint: gap, bones: ["Bip001 Head"], flat: true, at: (u, v) => on(u, top + 0.02 + (bottom - top) * v * 0.94, 0.006) });
  // A block with sides, which slides down.
  body.add({
    columns: 10,
    rows: 8,
    paint: jaw,
    bones: ["Bip001 Jaw"],
    // Its hinge stops it half way.
    follows: () => [["Bip001 Head", 0.45], ["Bip001 Jaw", 0.55]],
    at: (u, v) => {
      const [across, down] = [MathUtils.clamp((u - 0.1) / 0.8, 0, 1), MathUtils.clamp((v - 0.125) / 0.75, 0, 1)];
      const isSide = u < 0.05 || u > 0.95 || v < 0.06 || v > 0.94;
      return on(across, top + (bottom - top) * down, isSide ? -0.05 : 0.022);
    },
  });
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

/** The control bar hovers above; its strings hold up the head and both hands. */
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

/** The wooden Jenny: a giant doll under her own strings, her father's hand still in her back. */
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
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addDollsHead(body, swatches);
    addStrings(body, swatches);
    addFathersHand(body, swatches);
  },
};
