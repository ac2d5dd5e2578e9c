/*
 * Builds a hooded, heavy figure with a lantern that hangs in front of its face from a pole on its
 * back. The swatches are painted first and shared by builders for the clothes, the hooded head and
 * the lantern. The lantern's upper pole points follow the head size, and its lamp, cap, ring and
 * bars are all measured from the pole's last point. The whole lantern is bound to the chest bone,
 * so turning the head does not swing it.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "../body/Body.ts";
import { band, folds, plain, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { addHeadShape, gaussian, headSize } from "../body/head.ts";
import { paintedMouthWeights } from "../body/jaw.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { addSkirt, addTrunk } from "../body/torso.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningEyes, grin, sunken } from "./burning.ts";

function swatchesOf(body: Body) {
  const { skin } = body;
  // The grin is painted after the sunken shading so that the pale teeth are not darkened by it.
  const face = skin.add(190, 200, plain("#5f8a84"), strands(30, "#3d615e", "#86b0a6"), (brush, width, height) => {
    sunken(brush, width, height, 0.7);
    grin(brush, width, height, { at: 0.5, deep: 0.3, wide: 0.48, teeth: 15, colour: "#e6efdc" });
  });
  skin.glow(face, burningEyes({ apart: 0.28, at: 0.38, radius: 0.08, colours: ["#ffffff", "#d8f7e4", "#3d9a86"] }));
  const coat = skin.add(140, 110, plain("#b58a2c"), folds(8, 0.34), strands(30, "#6a5420", "#d9b45a"), band(0.92, 1, "#4a3a1c"));
  const hood = skin.add(100, 90, plain("#b58a2c"), folds(9, 0.36), band(0.86, 0.97, "#4a3a1c"));
  const sleeve = skin.add(60, 80, plain("#a87e26"), folds(6, 0.34), band(0.88, 1, "#4a3a1c"));
  const dead = skin.add(24, 24, plain("#557d78"));
  const nail = skin.add(24, 24, plain("#1c302e"));
  const boot = skin.add(40, 40, plain("#2b3030"));
  const iron = skin.add(24, 24, plain("#39424a"));
  // The lamp swatch has no ground colour of its own and is filled entirely by this gradient,
  // palest halfway down and orange at both ends.
  const lamp = skin.glow(skin.add(60, 50), (brush, width, height) => {
    const glow = brush.createLinearGradient(0, 0, 0, height);
    glow.addColorStop(0, "#ffb43a");
    glow.addColorStop(0.5, "#fffbe0");
    glow.addColorStop(1, "#ff9a2a");
    brush.fillStyle = glow;
    brush.fillRect(-4, -4, width + 8, height + 8);
  });
  return { face, coat, hood, sleeve, dead, nail, boot, iron, lamp };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { coat, sleeve, dead, nail, boot }: Swatches): void {
  addTrunk(body, { paint: coat, hips: [0.26, 0.24], waist: [0.32, 0.3], chest: [0.35, 0.3], shoulders: [0.37, 0.26], belly: 0.05 });
  // The skirt uses the same paint as the trunk and starts at 1.2 with a narrow ring of 0.19,
  // inside the wider trunk, so the two read as one coat.
  addSkirt(body, {
    paint: coat,
    folds: 9,
    waves: 0.1,
    rings: [
      [1.2, 0.19, 0.18],
      [0.95, 0.27, 0.26],
      [0.62, 0.33, 0.33],
    ],
  });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.11, 0.1, 0.09, 0.1, 0.11]);
    addHand(body, side, { paint: dead, size: 0.07, fingers: 1.5, claws: nail });
    addLeg(body, side, boot, [0.12, 0.1, 0.08, 0.085, 0.07]);
    addFoot(body, side, { paint: boot, size: 0.1, shaft: 0.14, shaftWidth: 0.1 });
  }
}

function addHood(body: Body, { face, hood, dead }: Swatches): void {
  addHeadShape(body, {
    front: face,
    back: dead,
    jaw: -0.25,
    weights: paintedMouthWeights(body, -0.36),
    // The first term pushes the lower middle of the face out by up to 0.1, giving the wide grin a
    // muzzle to sit on; the second adds up to 0.05 higher up and to the side.
    relief: (side, y) => 0.1 * gaussian(side, y, 0, -0.5, 0.8, 0.36) + 0.05 * gaussian(side, y, 0.58, 0.24, 0.2, 0.18),
  });
  addCap(body, { paint: hood, front: 40, side: -20, back: -80, thick: 0.16 });
  // The last two pairs turn the edge inwards and back down, from 0.75 to 0.46, so the hood has an
  // inner side as well.
  addHat(body, {
    paint: hood,
    profile: [
      [0.66, 0],
      [0.62, 0.3],
      [0.4, 0.48],
      [0.34, 0.74],
      [0.3, 0.75],
      [0.36, 0.46],
    ],
    lean: [0, -0.1],
    waves: 0.06,
    folds: 2,
  });
}

/** A pole that grows out of the back and bends over the head. */
function addLantern(body: Body, { iron, lamp }: Swatches): void {
  const { height, middle } = headSize(body);
  // The foot of the pole is fixed at a height of 1.45 behind the back, while the other points
  // depend on the head, so a larger head still fits under the bend. The last point comes forward
  // to z = 0.62, where the lantern hangs.
  const pole: Point[] = [
    [0, 1.45, -0.24],
    [0, middle.y + 0.25, -0.34],
    [0, middle.y + height * 0.95, -0.12],
    [0, middle.y + height * 1.05, 0.32],
    [0, middle.y + height * 0.82, 0.62],
  ];
  addLock(body, {
    paint: iron,
    bones: ["Bip001 Spine1"],
    flat: 1,
    columns: 6,
    rows: 14,
    through: pole,
    wide: [0.034, 0.03, 0.026, 0.02, 0.014],
    blunt: true,
  });
  // The lantern hangs from the fifth point. The fallback satisfies the type of an indexed read and
  // is not used while the pole has five points; with fewer, the lantern would end up around the
  // origin.
  const [, y, z] = pole[4] ?? [0, 0, 0];
  const hang = ["Bip001 Spine1"];
  // The lamp covers y - 0.30 to y - 0.08. The ring below lies at its lower end, and the cone that
  // follows widens down to y - 0.11, so it overlaps the top of the light like a lid.
  addBall(body, lamp, [0, y - 0.19, z], [0.085, 0.11, 0.085], hang, 10, 7);
  addRoll(body, iron, [0, y - 0.3, z], [0.07, 0.07], 0.02, hang, { columns: 10 });
  addLock(body, {
    paint: iron,
    bones: hang,
    flat: 1,
    columns: 8,
    rows: 3,
    through: [
      [0, y, z],
      [0, y - 0.11, z],
    ],
    wide: [0.012, 0.1],
    blunt: true,
  });
  for (let i = 0; i < 4; i += 1) {
    // The four bars are a quarter turn apart. The offset of 0.78, close to an eighth of a turn,
    // puts them on the diagonals and leaves the front of the lamp open. They lean in from a radius
    // of 0.088 at the top to about 0.070 at the ring.
    const angle = (i / 4) * Math.PI * 2 + 0.78;
    const [a, b] = [Math.sin(angle) * 0.088, Math.cos(angle) * 0.088];
    addLock(body, {
      paint: iron,
      bones: hang,
      flat: 1,
      columns: 3,
      rows: 1,
      through: [
        [a, y - 0.1, z + b],
        [a * 0.8, y - 0.3, z + b * 0.8],
      ],
      wide: [0.008, 0.008],
    });
  }
}

/** The lantern bearer: drowned, bent double, with a light that dangles before its teeth. */
export const CREATURE_3008: Figure = {
  id: 3008,
  kind: "monster",
  size: 0.68,
  build: { head: 0.52, neck: 0.02, shoulder: 0.25, torso: 0.6 },
  gait: { period: 0.94, bounce: 0.08, sway: 0.12, hipTurn: 18 },
  clips: [MONSTER_BLOWS[3008]],
  aura: { edge: "#2a7a68" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHood(body, swatches);
    addLantern(body, swatches);
  },
};
