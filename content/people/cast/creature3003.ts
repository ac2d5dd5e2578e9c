/*
 * Builds a jester on stilts, painted in halves and quarters of blue, red and gold. The swatches
 * are made first and shared by two builders: one makes the neck, trunk, limbs, stilts and ruff,
 * the other the head, the horned hat and its bells. Both read positions from the body's rig or
 * head size, so most parts move along when the proportions in the figure's build change.
 */
import type { Body } from "../body/Body.ts";
import { band, folds, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { addHeadShape, headSize } from "../body/head.ts";
import { paintedMouthWeights } from "../body/jaw.ts";
import { addArm, addHand, addLeg, SIDES } from "../body/limbs.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addTrunk } from "../body/torso.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningEyes, grin, sunken } from "./burning.ts";

const paintFace: Paint = (brush, width, height) => {
  sunken(brush, width, height, 0.5);
  for (const side of [-1, 1]) {
    const x = width * (0.5 + side * 0.2);
    // The two diamonds differ only in colour. On the 170 pixel face they are centred at 51 and 119
    // and reach 17 pixels to either side, widest at 0.47 of the height.
    brush.fillStyle = side > 0 ? "#27408c" : "#b3142c";
    brush.beginPath();
    brush.moveTo(x, height * 0.2);
    brush.lineTo(x + width * 0.1, height * 0.47);
    brush.lineTo(x, height * 0.72);
    brush.lineTo(x - width * 0.1, height * 0.47);
    brush.fill();
  }
  grin(brush, width, height, { at: 0.7, deep: 0.13, wide: 0.34, teeth: 9 });
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const face = skin.add(170, 200, plain("#efe6dc"), paintFace);
  // The spacing of 0.2 and the height of 0.47 repeat those of the painted diamonds, which puts
  // each burning eye at the widest part of its diamond.
  skin.glow(face, burningEyes({ apart: 0.2, at: 0.47, radius: 0.075, colours: ["#ffffff", "#ffd23a", "#8a4a00"] }));
  // The strips split the width into a blue quarter, a red quarter and a gold half. The folds
  // follow them so that the shading runs across all three colours, and the pale hem comes last.
  const tunic = skin.add(
    130,
    100,
    plain("#27408c"),
    strip(0.5, 1, "#c9a24a"),
    strip(0.25, 0.5, "#b3142c"),
    folds(7, 0.2),
    band(0.88, 1, "#efe6dc"),
  );
  const trousers = skin.add(80, 150, plain("#c9a24a"), strip(0, 0.25, "#b3142c"), strip(0.5, 0.75, "#b3142c"), folds(5, 0.3));
  const wood = skin.add(
    40,
    120,
    plain("#8f6a46"),
    strands(30, "#5a3f26", "#b8926a"),
    band(0.15, 0.2, "#39424a"),
    band(0.8, 0.86, "#39424a"),
  );
  const sleeve = skin.add(60, 100, plain("#b3142c"), strip(0.5, 1, "#27408c"), folds(5, 0.24));
  const white = skin.add(24, 24, plain("#efe6dc"));
  const gold = skin.add(24, 24, plain("#e6bd62"));
  const hat = skin.add(80, 70, plain("#27408c"), strip(0.5, 1, "#b3142c"), folds(6, 0.2));
  return { face, tunic, trousers, wood, sleeve, white, gold, hat };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { tunic, trousers, wood, sleeve, white, gold }: Swatches): void {
  addNeck(body, white, 0.04);
  addTrunk(body, { paint: tunic, hips: [0.3, 0.26], waist: [0.25, 0.22], chest: [0.33, 0.26], shoulders: [0.36, 0.24] });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.055, 0.045, 0.04, 0.042, 0.035]);
    addHand(body, side, { paint: white, size: 0.046, fingers: 1.6 });
    addLeg(body, side, trousers, [0.1, 0.095, 0.06, 0.075, 0.1]);
    const leg = body.rig.leg(side);
    const [x, y] = [leg.end.at.x, leg.end.at.y];
    // The stilt starts 0.3 above the end of the leg, overlapping the shin, passes through that
    // joint and stops at 0.005, just clear of the floor at 0. It is bound to both the lower leg
    // and its end, so it follows the leg through a stride.
    addLock(body, {
      paint: wood,
      bones: [leg.lower.name, leg.end.name],
      flat: 1,
      columns: 6,
      rows: 4,
      through: [
        [x, y + 0.3, 0],
        [x, y, 0.02],
        [x, 0.005, 0.1],
      ],
      wide: [0.03, 0.026, 0.034],
      blunt: true,
    });
    addBall(body, gold, leg.lower.at.toArray(), 0.07, [leg.lower.name], 9, 6);
  }
  const base = body.rig.bone("Bip001 Neck").at.y;
  addRoll(body, white, [0, base + 0.01, 0], [0.12, 0.11], 0.045, ["Bip001 Spine1", "Bip001 Neck"], {
    bumps: 0.4,
    tall: 0.5,
    columns: 28,
  });
}

function addJestersHead(body: Body, { face, white, gold, hat }: Swatches): void {
  addHeadShape(body, { front: face, back: white, jaw: 0.3, weights: paintedMouthWeights(body, -0.54), relief: () => 0 });
  const { height, middle } = headSize(body);
  // The final pair drops back from 0.43 to 0.36, which turns the crown inwards between the horns.
  addHat(body, {
    paint: hat,
    profile: [
      [0.62, 0],
      [0.56, 0.2],
      [0.42, 0.36],
      [0.24, 0.43],
      [0.2, 0.36],
    ],
  });
  for (const [x, y, z] of [
    [0.3, 0.12, 0.02],
    [-0.3, 0.12, 0.02],
    [0, 0.3, -0.22],
  ] as const) {
    const top = middle.y + height * 0.42;
    // Each horn rises from near the middle, arches and droops to its tip. For the first row the
    // points are (0.06, top, 0.006), (0.18, top + 0.18, 0.014) and (0.3, top + 0.048, 0.02). The
    // last width, 0.01, leaves a thin end for the bell.
    addLock(body, {
      paint: hat,
      bones: ["Bip001 Head", "Hair0"],
      flat: 0.9,
      columns: 8,
      rows: 8,
      through: [
        [x * 0.2, top, z * 0.3],
        [x * 0.6, top + y + 0.06, z * 0.7],
        [x, top + y * 0.4, z],
      ],
      wide: [0.075, 0.06, 0.01],
    });
    // The bell sits 0.015 below the end of the horn and shares its two bones, so that they swing
    // together.
    addBall(body, gold, [x, top + y * 0.4 - 0.015, z], 0.026, ["Bip001 Head", "Hair0"], 7, 5);
  }
  addBall(body, gold, [0, middle.y - height * 0.1, middle.z + height * 0.42], 0.02, ["Bip001 Head"], 7, 5);
}

/** The stilt walker, most of whose height is legs. */
export const CREATURE_3003: Figure = {
  id: 3003,
  kind: "monster",
  size: 1.06,
  build: { torso: 0.36, head: 0.26, neck: 0.1, shoulder: 0.13, upperArm: 0.36, forearm: 0.38, hand: 0.18 },
  gait: { period: 1.3333, lift: 0.5, bounce: 0.03, sway: 0.1, push: 20, hipTurn: 18 },
  stance: {
    hips: [0, -0.05, 0],
    hipsTurn: [6, 0, 0],
    spine: [8, 0, 0],
    chest: [8, 0, 0],
    neck: [8, 0, 0],
    head: [-14, 0, 12],
    handL: [0.44, 1.28, 0.16],
    handR: [-0.44, 1.2, 0.2],
    footL: [0.1, 0, 0.06],
    footR: [-0.1, 0, -0.06],
  },
  clips: [MONSTER_BLOWS[3003]],
  aura: { edge: "#8a4a10" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addJestersHead(body, swatches);
  },
};
