/*
 * Builds the figure with id 2003: a barrel-shaped body in a striped coat, a wide jawed head with a
 * long nose and pointed ears, a hat, a club and three balls. The shape callback paints the
 * swatches once for the body and passes them to five builders in turn. The face builder sets
 * body.skull, so it has to run before the hat is put on that head. The closed right hand made
 * while dressing belongs to the club that the last builder places in it.
 */
import { addEyes } from "../body/addEyes.ts";
import { addJawedHead } from "../body/addJawedHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, plain, strands, strip } from "../body/cloth.ts";
import { gauntRelief, gauntSkin } from "../body/gauntRelief.ts";
import { addBall, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { FACE_WIDTH, faceSurface, headSize } from "../body/head.ts";
import { mouthLine } from "../body/jaw.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addFoot, addHand, addLeg, rightHand, SIDES } from "../body/limbs.ts";
import { shadeRelief } from "../body/shadeRelief.ts";
import type { Paint } from "../body/Skin.ts";
import { spot } from "../body/spot.ts";
import { addSkirt, addTrunk } from "../body/torso.ts";
import { tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { burningIris } from "./burning.ts";
import { throatPaint } from "./throatPaint.ts";

const SKULL_SHAPE = { brow: 1.3, cheeks: 1.5, hollow: 0.3, nose: 0.4, hook: 0, chin: 1.2, wrinkles: 1.6, mouth: -0.5 };
/**
 * Used for the painted lips as well as for the opening in the head. The lips follow the opening
 * only while both read this one record.
 */
const MOUTH_SHAPE = { at: SKULL_SHAPE.mouth, wide: 0.72, grin: 0.24 };
const HEAD_WIDTH = 0.42;
/**
 * Goes to the head as grow and to faceSurface for the eyes. With different values the eyes would
 * sink into the face or float before it.
 */
const HEAD_SCALE = 1.05;

/** The remains of his make-up. */
const paintFace: Paint = (brush, width, height) => {
  for (const side of [-1, 1]) {
    spot(brush, width * (0.5 + side * 0.34), height * 0.585, width * 0.1, "rgba(196,26,40,0.85)", 0.9);
    spot(brush, width * (0.5 + side * 0.2), height * 0.5, width * 0.15, "rgba(44,22,10,0.6)", 0.8);
    brush.fillStyle = "#27170f";
    brush.beginPath();
    // Starts near the nose, 0.05 from the middle, and climbs to a point 0.4 out at height 0.22.
    // The second curve comes back a little lower, so the brow is thick at the inner end and sharp
    // at the outer one.
    brush.moveTo(width * (0.5 + side * 0.05), height * 0.43);
    brush.quadraticCurveTo(width * (0.5 + side * 0.2), height * 0.3, width * (0.5 + side * 0.4), height * 0.22);
    brush.quadraticCurveTo(width * (0.5 + side * 0.22), height * 0.37, width * (0.5 + side * 0.06), height * 0.46);
    brush.fill();
  }
  // Lips as wide as the face.
  brush.lineCap = "round";
  // The wide red line goes down first and the narrow dark one over its middle, which leaves a red
  // lip above and below a dark gap.
  for (const [colour, line] of [["rgba(120,14,26,0.9)", 0.07], ["rgba(58,6,14,0.9)", 0.03]] as const) {
    brush.strokeStyle = colour;
    brush.lineWidth = height * line;
    brush.beginPath();
    for (let i = -8; i <= 8; i += 1) {
      // Runs from -0.72 to 0.72 in the units of the head, not of the picture.
      const aside = (i / 8) * MOUTH_SHAPE.wide;
      // Dividing by FACE_WIDTH turns head units into a share of the width. Heights on the head
      // grow upwards and those on the canvas downwards, hence the minus: a mouth line at -0.5 is
      // drawn at 0.75 of the height. mouthLine gets the distance without its sign, so both halves
      // match.
      brush.lineTo(width * (0.5 + aside / FACE_WIDTH), height * (0.5 - mouthLine(MOUTH_SHAPE, Math.abs(aside)) / 2));
    }
    brush.stroke();
  }
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const clay = { shadow: "44,40,12", light: "232,240,170" };
  const face = skin.add(190, 190, plain("#8d9a52"), strands(30, "#6b7a3a", "#aab86c"), shadeRelief(gauntSkin(SKULL_SHAPE, HEAD_WIDTH), clay), paintFace);
  const inside = skin.add(40, 40, throatPaint("#6a0a1c"));
  const teeth = skin.add(16, 30, plain("#f0e2b8"), band(0, 0.36, "#8a6a30"));
  // The three dark stripes lie inside the cream panel from 0.38 to 0.62, evenly about the middle,
  // and the button rows at 0.36 and 0.64 stand just outside it. Move these together.
  const coat = skin.add(
    150,
    130,
    plain("#a11c2c"),
    folds(8, 0.22),
    strip(0.38, 0.62, "#f1e2b8", 0, 1),
    strip(0.41, 0.44, "#2f2a52", 0, 1),
    strip(0.485, 0.515, "#2f2a52", 0, 1),
    strip(0.56, 0.59, "#2f2a52", 0, 1),
    buttons(4, "#e6bd62", 0.36, 0.3, 0.7, 6),
    buttons(4, "#e6bd62", 0.64, 0.3, 0.7, 6),
    band(0.78, 0.85, "#e6bd62"),
    tears(8, "#2a060c", "#e6bd62", 24),
  );
  const tails = skin.add(130, 90, plain("#a11c2c"), folds(9, 0.35), tears(5, "#2a060c", "#2f2a52"), band(0.9, 1, "#e6bd62"));
  const hat = skin.add(90, 80, plain("#241a30"), folds(6, 0.16), band(0.42, 0.56, "#a11c2c"));
  const sleeve = skin.add(70, 90, plain("#a11c2c"), folds(5, 0.28), creases(0.5, 0.55), creases(0.76, 0.4), tears(3, "#2a060c", "#e6bd62", 16), band(0.84, 1, "#e6bd62"));
  // Stripes 0.12 wide start every 0.25, leaving gaps of 0.13. The last gap, from 0.87 to 1, has
  // the same width, so the pattern goes on evenly where the picture's edges meet round the leg.
  const leg = skin.add(
    70,
    80,
    plain("#f1e2b8"),
    strip(0, 0.12, "#2f2a52"),
    strip(0.25, 0.37, "#2f2a52"),
    strip(0.5, 0.62, "#2f2a52"),
    strip(0.75, 0.87, "#2f2a52"),
  );
  const boot = skin.add(50, 40, plain("#241a30"), band(0.4, 0.5, "#e6bd62"));
  const tone = skin.add(24, 24, plain("#84924a"));
  const hand = skin.add(50, 50, plain("#84924a"), knuckles("#38421c", "#b4c078", "#2a2a14"));
  const nail = skin.add(24, 24, plain("#352a1c"));
  const ruff = skin.add(80, 40, plain("#efe4cf"), folds(14, 0.4));
  const club = skin.add(50, 90, plain("#f1e2b8"), band(0.35, 0.6, "#a11c2c"), band(0.6, 0.65, "#e6bd62"), band(0.8, 1, "#2f2a52"));
  const red = skin.add(24, 24, plain("#d8302c"));
  const gold = skin.add(24, 24, plain("#e6bd62"));
  const blue = skin.add(24, 24, plain("#3c6fb8"));
  return { face, inside, teeth, coat, tails, hat, sleeve, leg, boot, tone, hand, nail, ruff, club, red, gold, blue };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { coat, tails, sleeve, leg, boot, hand, nail }: Swatches): void {
  // The waist is wider than hips, chest and shoulders, which gives the barrel shape.
  addTrunk(body, { paint: coat, hips: [0.34, 0.32], waist: [0.5, 0.48], chest: [0.46, 0.4], shoulders: [0.44, 0.3], belly: 0.1 });
  // The tails stop at height 0.84, so the legs stay in view and need boots.
  addSkirt(body, {
    paint: tails,
    folds: 7,
    waves: 0.09,
    train: 0.34,
    rings: [
      [1.2, 0.26, 0.25],
      [1.02, 0.3, 0.29],
      [0.84, 0.33, 0.32],
    ],
  });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.12, 0.095, 0.078, 0.078, 0.085]);
    // Just the right hand is closed, because it holds the club.
    addHand(body, side, { paint: hand, size: 0.075, fingers: 1.3, claws: nail, bony: true, isClosed: side === "R" });
    addLeg(body, side, leg, [0.13, 0.12, 0.085, 0.07, 0.045]);
    addFoot(body, side, { paint: boot, size: 0.08, shaft: 0.14, shaftWidth: 0.08, long: 1.4, curl: 0.12 });
  }
}

function addRuff(body: Body, { ruff }: Swatches): void {
  // Read from the rig, so the ruff follows the neck when the build changes. addClubAndBalls
  // measures from the same bone.
  const base = body.rig.bone("Bip001 Neck").at.y;
  addRoll(body, ruff, [0, base - 0.02, 0.03], [0.24, 0.22], 0.07, ["Bip001 Spine1", "Bip001 Neck"], {
    bumps: 0.3,
    tall: 0.7,
    columns: 30,
  });
}

function addFace(body: Body, { face, inside, teeth, tone, red, gold }: Swatches): void {
  const { skin } = body;
  // Set before the head is built and measured below. The width is the one the shading in
  // swatchesOf was made for.
  body.skull = { wide: HEAD_WIDTH, deep: 0.4, cheeks: 0.06, jowls: 0.12 };
  const relief = gauntRelief(SKULL_SHAPE);
  // Two factors vary the length. Multiples of 0.618 without their whole part scatter neighbours
  // between 0.6 and 1, the same way on each run, and the sine makes the middle of a row longest.
  // For the upper row, tooth 7 of 15 gets 0.12 * 0.73 * 1, about 0.088, and tooth 0 gets 0.12 *
  // 0.6 * 0.64, about 0.046.
  const fang = (i: number, many: number, long: number): number => long * (0.6 + 0.4 * ((i * 0.618) % 1)) * (0.6 + 0.4 * Math.sin((Math.PI * (i + 0.5)) / many));
  addJawedHead(body, {
    front: face,
    back: tone,
    inside,
    teeth,
    jaw: -0.12,
    grow: HEAD_SCALE,
    relief,
    mouth: MOUTH_SHAPE,
    upper: Array.from({ length: 15 }, (_, i) => fang(i, 15, 0.12)),
    lower: Array.from({ length: 14 }, (_, i) => fang(i + 3, 14, 0.1)),
  });
  addEyes(body, { skin: "#7f8c48", eyes: "#f7e35a", brows: "", eyeSize: 0.92, eyeTilt: 20, lids: 0.86 }, faceSurface(body, relief, HEAD_SCALE));
  // Read after addEyes, and skipped when the skin has no picture for the eyes.
  if (skin.eyes) skin.glow(skin.eyes, burningIris(["#ffffff", "#ffe65a", "#e0a010"], { radius: 0.3, slit: true }));
  const { middle, deep } = headSize(body);
  const nose = middle.z + deep;
  // The nose starts 0.03 behind the front of the head, so no gap shows at its root, then droops as
  // it reaches 0.2 ahead.
  addLock(body, {
    paint: tone,
    bones: ["Bip001 Head"],
    flat: 1,
    columns: 8,
    rows: 8,
    front: [0, 1, 0],
    through: [
      [0, middle.y + 0.03, nose - 0.03],
      [0, middle.y + 0.01, nose + 0.09],
      [0, middle.y - 0.06, nose + 0.2],
    ],
    wide: [0.05, 0.042, 0.02],
    blunt: true,
  });
  // Sits at the end of the nose, 0.005 below its last point. Its radius of 0.042 is larger than
  // the tip's 0.02, so it covers the blunt end.
  addBall(body, red, [0, middle.y - 0.065, nose + 0.2], 0.042, ["Bip001 Head"], 9, 6);
  for (const side of [1, -1]) {
    // The ears begin inside the head, are widest halfway and end in a point, as the last width is
    // 0.
    addLock(body, {
      paint: tone,
      bones: ["Bip001 Head"],
      flat: 0.35,
      columns: 8,
      rows: 7,
      through: [
        [side * 0.18, middle.y + 0.03, 0],
        [side * 0.34, middle.y + 0.12, -0.04],
        [side * 0.54, middle.y + 0.18, -0.1],
      ],
      wide: [0.07, 0.1, 0],
    });
    // Lies between the ear's second and third points, about 0.08 below the line that joins them,
    // so the ring hangs at the lower edge.
    addRoll(body, gold, [side * 0.42, middle.y + 0.06, -0.06], [0.035, 0.01], 0.009, ["Bip001 Head"], { columns: 9 });
  }
}

function putOnHat(body: Body, { hat }: Swatches): void {
  addHat(body, {
    paint: hat,
    lean: [0.16, -0.1],
    profile: [
      [1.02, 0],
      [1.02, 0.24],
      [0.72, 0.2],
      [0.5, 0.22],
      [0.47, 0.24],
      [0.45, 0.38],
      [0.46, 0.39],
      [0.42, 0.2],
    ],
  });
}

/** A club in the hand, and two balls on the body. */
function addClubAndBalls(body: Body, { club, red, gold, blue }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  const inHand = rightHand(body);
  // The second number runs along the club, from -0.16 behind the fist to 0.64 at the far end,
  // while 0.13 stays fixed to keep it straight. It is thinnest, 0.024, near the grip and thickest,
  // 0.085, at 0.56. With the hand as its one bone it stays rigid.
  addLock(body, {
    paint: club,
    bones: ["Bip001 R Hand"],
    flat: 1,
    columns: 9,
    rows: 12,
    front: [0, 1, 0],
    through: [inHand(0.13, -0.16), inHand(0.13, 0.06), inHand(0.13, 0.34), inHand(0.13, 0.56), inHand(0.13, 0.64)],
    wide: [0.026, 0.024, 0.075, 0.085, 0.03],
    blunt: true,
  });
  // Blue, gold and red lie at x = -0.16, 0 and 0.16. The middle one is 0.05 lower and 0.03 further
  // forward, so the row sags and follows the round belly.
  for (const [i, paint] of [blue, gold, red].entries()) {
    addBall(
      body,
      paint,
      [-0.16 + i * 0.16, base - 0.34 - (i === 1 ? 0.05 : 0), 0.35 + (i === 1 ? 0.03 : 0)],
      0.055,
      ["Bip001 Spine"],
      9,
      6,
    );
  }
}

/** Rock the ringmaster: a barrel-shaped goblin with a huge mouth and a juggling club. */
export const CATCHER_2003: Figure = {
  id: 2003,
  kind: "monster",
  size: 0.98,
  build: { head: 0.54, neck: 0.02, shoulder: 0.3, torso: 0.62 },
  gait: { bounce: 0.11, sway: 0.1, hipTurn: 16, chestTurn: 20 },
  running: { aimR: [-0.3, 0.3, 0.9] },
  clips: [CATCHER_SKILLS[2003], MONSTER_BLOWS[2003]],
  aura: { edge: "#a83a18", lamp: "#ff4a24" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addRuff(body, swatches);
    addFace(body, swatches);
    putOnHat(body, swatches);
    addClubAndBalls(body, swatches);
  },
};
