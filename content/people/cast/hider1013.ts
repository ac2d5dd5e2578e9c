/*
 * Builds a winter witch's body in a fur-trimmed coat and skirt, with a leaning hat and one plait,
 * and exports it with the record of her movement. The shape function adds the face, makes one set
 * of swatches and passes it to three builders that add to the same body. Fur trims are placed
 * against the edge they cover, by repeating its numbers or by reading a bone's position, so moving
 * an edge often means moving its trim too. The plait starts from a point on the skull, and its
 * parts are offsets from there.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, plain, strands } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import type { Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk, SKIRT_BONES } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/**
 * Draws a row of eight six-pointed snowflakes at 0.66 of the height. The arm length of 7 and the
 * line thickness are in brush units, so they don't grow with the swatch.
 */
const paintSkirt: Paint = (brush, width, height) => {
  brush.strokeStyle = "#cfe6fa";
  brush.lineWidth = 2;
  for (let i = 0; i < 8; i += 1) {
    // Adding a half puts each flake in the middle of its eighth, from 1/16 to 15/16 of the width.
    // The half gaps at both ends add up to one full gap where the skirt's edges meet.
    const [x, y, r] = [((i + 0.5) / 8) * width, height * 0.66, 7];
    // The angles are about 0, 60 and 120 degrees. Each stroke passes through the centre to both
    // sides, so three strokes give six arms.
    for (const angle of [0, 1.05, 2.09]) {
      brush.beginPath();
      brush.moveTo(x - Math.cos(angle) * r, y - Math.sin(angle) * r);
      brush.lineTo(x + Math.cos(angle) * r, y + Math.sin(angle) * r);
      brush.stroke();
    }
  }
};

function addFace(body: Body): void {
  addHead(body, {
    skin: "#f3e2e4",
    wide: 0.41,
    browWeight: 0.8,
    eyes: "#58a6dc",
    brows: "#a9bccb",
    eyeSize: 1.02,
    lashes: true,
    eyeTilt: -2,
    blush: "rgba(150,150,235,0.4)",
    smile: -0.6,
    jaw: 0.42,
    lips: "#8a7fb0",
    lids: 1,
    browTilt: -13,
    nose: 0.045,
    noseWide: 0.75,
    mouthWide: 0.75,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The second buttons call draws the buckle: its single button sits at 0.795, halfway between the
  // belt's edges at 0.76 and 0.83. It is listed after the band so that the belt doesn't cover it.
  const coat = skin.add(
    140,
    110,
    plain("#2f5f96"),
    folds(7, 0.16),
    buttons(4, "#eaf4ff", 0.5, 0.2, 0.66, 4),
    band(0.76, 0.83, "#17345c"),
    buttons(1, "#eaf4ff", 0.5, 0.795, 0.795, 6),
  );
  const skirt = skin.add(150, 100, plain("#2f5f96"), folds(9, 0.3), paintSkirt);
  const hat = skin.add(110, 90, plain("#27507f"), folds(7, 0.28));
  const hair = skin.add(80, 90, plain("#dfe9f4"), strands(70, "#9db4ca", "#ffffff"));
  const fur = skin.add(90, 60, plain("#f3f7fc"), strands(90, "#bccbdc", "#ffffff"));
  const sleeve = skin.add(70, 80, plain("#2f5f96"), creases(0.55, 0.3), creases(0.78, 0.2));
  const leg = skin.add(40, 40, plain("#40465c"), creases(0.42, 0.1));
  const boot = skin.add(40, 40, plain("#6b4c3c"), band(0.6, 0.7, "#eaf4ff"));
  const mitten = skin.add(24, 24, plain("#b8cfe6"));
  const ice = skin.add(24, 24, plain("#a5e3ff"));
  return { coat, skirt, hat, hair, fur, sleeve, leg, boot, mitten, ice };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { coat, skirt, hair, fur, sleeve, leg, boot, mitten }: Swatches): void {
  addNeck(body, hair, 0.0487);
  addTrunk(body, { paint: coat, hips: [0.27, 0.22], waist: [0.235, 0.19], chest: [0.285, 0.215], shoulders: [0.31, 0.19], bust: 0.01 });
  addSkirt(body, {
    paint: skirt,
    folds: 8,
    waves: 0.05,
    rings: [
      [0.96, 0.105, 0.095],
      [0.84, 0.17, 0.16],
      [0.56, 0.25, 0.245],
    ],
  });
  // Fur round the hem: 0.005 below the skirt's last ring at 0.56, and 0.002 wider than its 0.25
  // and 0.245. A new skirt length or width needs the same change here.
  addRoll(body, fur, [0, 0.555, 0], [0.252, 0.247], 0.032, SKIRT_BONES, {
    bumps: 0.2,
    columns: 24,
  });
  addRoll(body, boot, [0, 0.935, 0], [0.122, 0.109], 0.011, ["Bip001 Pelvis"], { tall: 1.9, columns: 18 });
  addLimbs(body, {
    sleeve,
    arm: [0.056, 0.056, 0.052, 0.054, 0.058],
    hand: { paint: mitten, size: 0.041, fingers: 0.8 },
    leg,
    thigh: [0.05, 0.062, 0.048, 0.05, 0.036],
    foot: { paint: boot, size: 0.054, shaft: 0.13, shaftWidth: 0.06 },
  });
  for (const side of ["L", "R"] as const) {
    const wrist = body.rig.bone(`Bip001 ${side} Hand`).at;
    // The cuff sits at the hand bone's position but names the forearm, so it stays on the sleeve
    // when the wrist bends.
    addBall(body, fur, wrist.toArray(), [0.062, 0.034, 0.06], [`Bip001 ${side} Forearm`], 11, 6);
    const ankle = body.rig.bone(`Bip001 ${side} Foot`).at;
    // The rise of 0.13 repeats the boot's shaft length above, which puts the fur at the top of the
    // boot. It names the calf, so turning the foot doesn't drag it along.
    addRoll(body, fur, [ankle.x, ankle.y + 0.13, -0.004], [0.054, 0.054], 0.02, [`Bip001 ${side} Calf`], { bumps: 0.2, columns: 11 });
  }
  const base = body.rig.bone("Bip001 Neck").at.y;
  // The fur collar names both collarbones as well as the chest, so it gives way when the shoulders
  // are shrugged, as they are in her stance.
  addRoll(body, fur, [0, base - 0.02, 0], [0.125, 0.1], 0.055, ["Bip001 Spine1", "Bip001 L Clavicle", "Bip001 R Clavicle"], {
    bumps: 0.18,
    tilt: 0.02,
    columns: 20,
  });
}

function addHairAndHat(body: Body, { hat, hair, fur }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 36, side: -26, back: -48, jags: -9, points: 8, thick: 0.12 });
  // The radius goes from 0 at the tip to 0.47 at the brim, then turns in to 0.36 at the same
  // height of 0.28, which closes the underside. The lean carries the tip to the figure's left and
  // backwards.
  addHat(body, {
    paint: hat,
    folds: 3,
    waves: 0.04,
    lean: [0.34, -0.3],
    profile: [
      [1.42, 0],
      [1.36, 0.045],
      [1.08, 0.13],
      [0.76, 0.26],
      [0.46, 0.41],
      [0.28, 0.47],
      [0.28, 0.36],
    ],
  });
  // The fur hides the brim's edge: it lies at the same 0.28 head heights, with half-widths of 0.45
  // and 0.475 close to the profile's 0.47.
  addRoll(body, fur, [0, middle.y + height * 0.28, middle.z], [height * 0.45, height * 0.475], 0.034, ["Bip001 Head"], {
    bumps: 0.16,
    columns: 20,
    tilt: -0.012,
  });
  // The bobble belongs on the leaning tip, so its offsets of 0.34 and -0.3 repeat the hat's lean,
  // and 1.4 lies just under the profile's top of 1.42. A change to the lean or the height has to
  // be made here as well.
  addBall(body, fur, [height * 0.34, middle.y + height * 1.4, middle.z - height * 0.3], 0.042, ["Bip001 Head"], 9, 6);
}

/** One plait, tied with ice. */
function addPlait(body: Body, { hair, ice }: Swatches): void {
  const [x, y, z] = skullPoint(body, 150, -24, 0.1).toArray();
  for (let i = 0; i < 7; i += 1) {
    // The remainder of i by 2 shifts every other ball sideways by 0.016, which gives the woven
    // look. The balls also shrink and move back as they go down: the first is 0.04 wide at y -
    // 0.03, the seventh 0.025 wide at y - 0.438.
    addBall(
      body,
      hair,
      [x + 0.02 + (i % 2) * 0.016, y - 0.03 - i * 0.068, z - 0.055 - i * 0.012],
      [0.04 - i * 0.0025, 0.046, 0.036 - i * 0.002],
      ["Bip001 Head", "Hair0", "Hair1"],
      7,
      4,
    );
  }
  // The loose end below the tie narrows from 0.026 to nothing. It names only the last hair bone,
  // as the ice does, so the two can't drift apart when the plait swings.
  addLock(body, {
    paint: hair,
    bones: ["Hair1"],
    through: [
      [x + 0.03, y - 0.49, z - 0.14],
      [x + 0.03, y - 0.6, z - 0.15],
    ],
    wide: [0.026, 0],
  });
  // Placed 0.005 below the top of the loose end, so the ice covers the joint between it and the
  // last ball.
  addBall(body, ice, [x + 0.03, y - 0.495, z - 0.14], [0.024, 0.016, 0.024], ["Hair1"], 6, 4);
}

/** Jenny the winter witch: a crooked hat lined with fur, and a plait to the knees. */
export const HIDER_1013: Figure = {
  id: 1013,
  kind: "hider",
  size: 0.97,
  build: { head: 0.342, shoulder: 0.14 },
  // Waddles in thick clothes.
  gait: { period: 0.7, bounce: 0.07, lift: 0.24, arms: 0.26, flare: 0.24, sway: 0.06, waddle: 11 },
  stance: {
    handL: [-0.11, 1.11, 0.16],
    handR: [0.11, 1.16, 0.19],
    elbowL: [1, -0.7, 0.1],
    elbowR: [-1, -0.7, 0.1],
    wristL: [0, 0, 20],
    wristR: [0, 0, -20],
    gripL: 40,
    gripR: 40,
    shrug: 12,
    hips: [0, -0.02, 0],
    spine: [7, 0, 0],
    neck: [10, 0, 0],
    head: [0, 10, 6],
    footL: [-0.01, 0, 0.02],
    footR: [0.01, 0, -0.02],
    footTurnL: [0, -8, 0],
    footTurnR: [0, 8, 0],
    kneeL: [-0.15, 0, 1],
    kneeR: [0.15, 0, 1],
  },
  habit: [
    // Rubs her arms.
    [0.25, { handL: [-0.12, 1.17, 0.15], handR: [0.12, 1.1, 0.18], shrug: 20 }],
    [0.45, { handL: [-0.11, 1.07, 0.17], handR: [0.11, 1.2, 0.18] }],
    [0.65, { handL: [-0.12, 1.17, 0.15], handR: [0.12, 1.1, 0.18], head: [6, 10, 6] }],
    [0.85, { handL: [-0.11, 1.07, 0.17], handR: [0.11, 1.2, 0.18] }],
    [1.05, { handL: [-0.12, 1.17, 0.15], handR: [0.12, 1.1, 0.18], shrug: 22, head: [6, 4, 4] }],
    [1.5, { head: [-8, -30, -4], neck: [4, -14, 0], shrug: 22 }],
    [2, { head: [-8, -34, -4], neck: [4, -16, 0], shrug: 18 }],
  ],
  // The builders return nothing and are joined only by the body and this one set of swatches.
  // Calling swatchesOf again inside a builder would add ten more swatches to the skin.
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndHat(body, swatches);
    addPlait(body, swatches);
  },
};
