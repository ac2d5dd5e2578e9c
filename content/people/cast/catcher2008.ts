import { Vector3 } from "three";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, plain, strands, strip } from "../body/cloth.ts";
import { addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addFoot, addHand, addLeg, rightHand, SIDES } from "../body/limbs.ts";
import { sinews } from "../body/sinews.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import { tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";

const paintEye: Paint = (brush, width, height) => {
  plain("#e9e4c0")(brush, width, height);
  const [x, y] = [width / 2, height / 2];
  brush.strokeStyle = "rgba(180,30,30,0.7)";
  for (let i = 0; i < 26; i += 1) {
    const angle = (i / 26) * Math.PI * 2;
    brush.lineWidth = 1 + (i % 3);
    brush.beginPath();
    brush.moveTo(x + Math.cos(angle) * width * 0.52, y + Math.sin(angle) * width * 0.52);
    brush.quadraticCurveTo(
      x + Math.cos(angle + 0.2) * width * 0.4,
      y + Math.sin(angle + 0.2) * width * 0.4,
      x + Math.cos(angle) * width * 0.27,
      y + Math.sin(angle) * width * 0.27,
    );
    brush.stroke();
  }
};

const lightEye: Paint = (brush, width, height) => {
  const [x, y] = [width / 2, height / 2];
  const iris = brush.createRadialGradient(x, y, width * 0.05, x, y, width * 0.25);
  iris.addColorStop(0, "#fffbe0");
  iris.addColorStop(0.35, "#7df5d0");
  iris.addColorStop(0.8, "#0f8f86");
  iris.addColorStop(1, "#053a40");
  brush.fillStyle = iris;
  brush.beginPath();
  brush.arc(x, y, width * 0.25, 0, Math.PI * 2);
  brush.fill();
  brush.fillStyle = "#04070a";
  brush.beginPath();
  brush.ellipse(x, y, width * 0.035, width * 0.13, 0, 0, Math.PI * 2);
  brush.fill();
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const eye = skin.add(200, 200, paintEye);
  skin.glow(eye, lightEye);
  const oilskin = skin.add(
    150,
    130,
    plain("#5f6a34"),
    folds(8, 0.3),
    strands(30, "#39431c", "#7d8a4a"),
    tears(7, "#141a10", "#a58a5c", 24),
    strip(0.485, 0.515, "#39431c"),
    buttons(5, "#b5aa80", 0.55, 0.2, 0.8, 5),
    band(0.76, 0.82, "#3a2a1e"),
  );
  const tails = skin.add(150, 110, plain("#5f6a34"), folds(11, 0.42), tears(6, "#141a10", "#a58a5c"), strands(30, "#2c3a2c", "#7d8a4a"), band(0.93, 1, "#2c3a2c"));
  const sleeve = skin.add(70, 100, plain("#5f6a34"), folds(6, 0.34), creases(0.5, 0.6), creases(0.74, 0.5), tears(3, "#141a10", "#a58a5c", 16), band(0.86, 1, "#39431c"));
  const tower = skin.add(
    100,
    80,
    plain("#d9d2c0"),
    band(0.2, 0.45, "#9c2a2a"),
    band(0.7, 0.95, "#9c2a2a"),
    strands(20, "#6a7a6a", "#efe8d6"),
  );
  const iron = skin.add(40, 40, plain("#39424a"), strands(16, "#7a4a2a", "#5a6670"));
  const throat = skin.add(50, 50, plain("#7f9a94"), sinews("#2a4442", "#24504e", "#b4ccc4"));
  const hand = skin.add(50, 50, plain("#7f9a94"), knuckles("#2a4442", "#b4ccc4", "#1a2c2e"));
  const nail = skin.add(24, 24, plain("#20302e"));
  const leg = skin.add(50, 60, plain("#3a4248"), folds(4, 0.3));
  const boot = skin.add(50, 40, plain("#23282c"));
  const shell = skin.add(30, 30, plain("#cfc8b4"), folds(4, 0.5));
  const weed = skin.add(40, 50, plain("#3c6a44"), strands(24, "#1f3f28", "#6a9a62"));
  const rope = skin.add(40, 24, plain("#a58a5c"), folds(8, 0.5));
  return { eye, oilskin, tails, sleeve, tower, iron, throat, hand, nail, leg, boot, shell, weed, rope };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { oilskin, tails, sleeve, throat, hand, nail, leg, boot, shell }: Swatches): void {
  addNeck(body, throat, 0.09);
  addTrunk(body, { paint: oilskin, hips: [0.25, 0.22], waist: [0.29, 0.26], chest: [0.35, 0.28], shoulders: [0.39, 0.26], belly: 0.05 });
  addSkirt(body, {
    paint: tails,
    folds: 9,
    waves: 0.07,
    rings: [
      [1.25, 0.19, 0.18],
      [1.0, 0.25, 0.24],
      [0.68, 0.3, 0.29],
      [0.4, 0.33, 0.33],
    ],
  });
  for (const [side, sign] of SIDES) {
    addArm(body, side, sleeve, [0.125, 0.105, 0.09, 0.095, 0.1]);
    addHand(body, side, { paint: hand, size: 0.07, fingers: 1.4, claws: nail, bony: true, isClosed: side === "R" });
    addLeg(body, side, leg, [0.13, 0.11, 0.085, 0.08, 0.06]);
    addFoot(body, side, { paint: boot, size: 0.09, shaft: 0.24, shaftWidth: 0.1 });
    const { at } = body.rig.arm(side).upper;
    for (const [i, [x, y, z]] of (
      [
        [0.02, 0.1, 0.05],
        [0.09, 0.07, -0.02],
        [0.04, 0.11, -0.07],
        [0.12, 0.0, 0.06],
      ] as const
    ).entries()) {
      addLock(body, {
        paint: shell,
        bones: [`Bip001 ${side} UpperArm`, `Bip001 ${side} Clavicle`],
        flat: 1,
        columns: 6,
        rows: 2,
        through: [
          [at.x + sign * x * 0.9, at.y + y * 0.8, z],
          [at.x + sign * x * 1.3, at.y + y * 1.3 + 0.03, z * 1.2],
        ],
        wide: [0.05 - i * 0.006, 0.02],
        blunt: true,
      });
    }
  }
}

/** The lamp room in place of his head: gallery, glass, bars and roof. */
function addLampRoom(body: Body, { eye, tower, iron }: Swatches): void {
  const { height, middle } = headSize(body);
  const head = ["Bip001 Head"];
  addHat(body, {
    paint: tower,
    profile: [
      [-0.28, 0.32],
      [-0.42, 0.3],
      [-0.6, 0.36],
      [-0.62, 0.2],
    ],
  });
  addRoll(body, iron, [0, middle.y - height * 0.3, middle.z], [height * 0.46, height * 0.46], 0.025, head, { tall: 0.8 });
  body.add({
    columns: 20,
    rows: 12,
    paint: eye,
    bones: head,
    flat: true,
    at: (u, v) => {
      const [a, b] = [(u - 0.5) * Math.PI * 2, v * Math.PI];
      return new Vector3(Math.sin(a) * Math.sin(b), Math.cos(b), Math.cos(a) * Math.sin(b))
        .multiplyScalar(height * 0.37)
        .add(middle)
        .add(new Vector3(0, height * 0.1, 0));
    },
    uvAt: (_u, _v, point) => {
      const [x, y] = [(point.x - middle.x) / (height * 0.37), (point.y - middle.y - height * 0.1) / (height * 0.37)];
      return point.z < middle.z ? [0.5 + Math.sign(x || 1) * 0.49, 0.5 - y * 0.5] : [0.5 + x * 0.5, 0.5 - y * 0.5];
    },
  });
  for (let i = 0; i < 8; i += 1) {
    const angle = ((i + 0.5) / 8) * Math.PI * 2;
    const [x, z] = [Math.sin(angle) * height * 0.42, middle.z + Math.cos(angle) * height * 0.42];
    addLock(body, {
      paint: iron,
      bones: head,
      flat: 1,
      columns: 4,
      rows: 2,
      through: [
        [x, middle.y - height * 0.3, z],
        [x, middle.y + height * 0.5, z],
      ],
      wide: [0.012, 0.012],
    });
  }
}

function addRoof(body: Body, { tower, weed }: Swatches): void {
  const { height, middle } = headSize(body);
  addHat(body, {
    paint: tower,
    profile: [
      [1.1, 0],
      [1.08, 0.05],
      [0.98, 0.06],
      [0.92, 0.14],
      [0.7, 0.38],
      [0.5, 0.52],
      [0.46, 0.52],
      [0.48, 0.36],
    ],
  });
  for (let i = 0; i < 9; i += 1) {
    const angle = (i / 9) * Math.PI * 2;
    const [x, z] = [Math.sin(angle), Math.cos(angle)];
    const long = 0.22 + 0.12 * (i % 3);
    addLock(body, {
      paint: weed,
      bones: ["Bip001 Neck", "Bip001 Spine1"],
      flat: 0.3,
      columns: 5,
      rows: 5,
      front: [x, 0, z],
      through: [
        [x * 0.16, middle.y - height * 0.52, z * 0.16],
        [x * 0.26, middle.y - height * 0.62 - long * 0.3, z * 0.24],
        [x * 0.3, middle.y - height * 0.6 - long, z * 0.27],
      ],
      wide: [0.04, 0.045, 0.004],
    });
  }
}

/** An anchor on a rope round the body, held by its shaft in the right hand. */
function addAnchor(body: Body, { iron, rope }: Swatches): void {
  addRoll(body, rope, [0, 1.42, 0], [0.27, 0.24], 0.026, ["Bip001 Spine", "Bip001 Spine1"], { tilt: 0.09, columns: 18 });
  const at = rightHand(body);
  addLock(body, {
    paint: iron,
    bones: ["Bip001 R Hand"],
    flat: 1,
    columns: 7,
    rows: 3,
    front: [0, 1, 0],
    through: [at(0.14, -0.3), at(0.14, 0.52)],
    wide: [0.026, 0.032],
    blunt: true,
  });
  addRoll(body, iron, at(0.14, -0.34), [0.05, 0.05], 0.014, ["Bip001 R Hand"], { columns: 10 });
  for (const side of [1, -1]) {
    addLock(body, {
      paint: iron,
      bones: ["Bip001 R Hand"],
      flat: 0.8,
      columns: 7,
      rows: 8,
      through: [at(0.14, 0.5), at(0.14 + side * 0.14, 0.47), at(0.14 + side * 0.25, 0.33), at(0.14 + side * 0.27, 0.2)],
      wide: [0.036, 0.034, 0.04, 0],
    });
  }
}

/** Morg the drowned keeper, with a lighthouse in place of his head and one eye for a lamp. */
export const CATCHER_2008: Figure = {
  id: 2008,
  kind: "monster",
  size: 1.1,
  build: { head: 0.5, neck: 0.06, shoulder: 0.27 },
  gait: { bounce: 0.05, sway: 0.11, hipTurn: 8, arms: 0.22 },
  running: { aimR: [-0.24, -0.4, -0.88] },
  clips: [CATCHER_SKILLS[2008], MONSTER_BLOWS[2008]],
  aura: { edge: "#2a8a78", lamp: "#4de8c8" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addLampRoom(body, swatches);
    addRoof(body, swatches);
    addAnchor(body, swatches);
  },
};
