/*
 * Builds a jointed wooden puppet from separate rigid pieces, with dark balls and brass pins at its
 * joints and cut strings on its crown. The swatches are painted first, then shared by builders for
 * the trunk, for the head and limbs, and for the strings. Trunk pieces and joint balls are each
 * tied to a single bone, so they turn against one another without bending. Their positions come
 * from the rig, which keeps the balls on the joints when the build changes.
 */
import type { Body } from "../body/Body.ts";
import { band, plain, strands } from "../body/cloth.ts";
import { addBall, addLock } from "../body/hair.ts";
import { addHeadShape, headSize } from "../body/head.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import type { Paint } from "../body/Skin.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";

const paintFace: Paint = (brush, width, height) => {
  // Eight tilted rings around a point slightly off centre look like the grain around a knot. The
  // largest reaches beyond the lower edge of the face, where the canvas cuts it off.
  for (let i = 1; i < 9; i += 1) {
    brush.strokeStyle = "rgba(120,80,45,0.35)";
    brush.lineWidth = 2;
    brush.beginPath();
    brush.ellipse(width * 0.54, height * 0.46, width * 0.055 * i, height * 0.075 * i, 0.2, 0, Math.PI * 2);
    brush.stroke();
  }
  brush.strokeStyle = "#2a130c";
  brush.lineWidth = 5;
  brush.beginPath();
  for (const [i, [x, y]] of (
    [
      [0.2, 0.72],
      [0.3, 0.78],
      [0.42, 0.75],
      [0.55, 0.81],
      [0.68, 0.76],
      [0.8, 0.73],
    ] as const
  ).entries()) {
    // The first point has to start the path; the others extend it. On the 180 by 220 face the
    // crack begins at (36, 158.4).
    if (i === 0) brush.moveTo(x * width, y * height);
    else brush.lineTo(x * width, y * height);
  }
  brush.stroke();
  // Sketched eyes.
  brush.strokeStyle = "rgba(40,40,60,0.8)";
  brush.lineWidth = 2;
  for (const side of [-1, 1]) {
    // Three passes, each shifted by one more pixel and turned by 0.15 radians more, give a loose
    // pencil outline. The eye on the positive side is closed, while the other stops at 1.2 times
    // pi, or 216 degrees, and stays open.
    for (const turn of [0, 0.5, 1]) {
      brush.beginPath();
      brush.ellipse(
        width * (0.5 + side * 0.2) + turn * 2,
        height * 0.48,
        width * 0.08,
        height * 0.045,
        turn * 0.3,
        0,
        side > 0 ? Math.PI * 2 : Math.PI * 1.2,
      );
      brush.stroke();
    }
  }
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const face = skin.add(180, 220, plain("#d9b98f"), strands(60, "#b08c60", "#eed6b2"), paintFace);
  const wood = skin.add(140, 120, plain("#cfae84"), strands(80, "#a17c50", "#e6cca4"));
  const limb = skin.add(70, 100, plain("#cfae84"), strands(50, "#a17c50", "#e6cca4"), band(0.97, 1, "#5a3a20"));
  const dark = skin.add(30, 30, plain("#7a5230"));
  const pin = skin.add(24, 24, plain("#d9a441"));
  const string = skin.add(24, 24, plain("#d8e4f0"));
  return { face, wood, limb, dark, pin, string };
}

type Swatches = ReturnType<typeof swatchesOf>;

function joinTrunk(body: Body, { wood, dark }: Swatches): void {
  const hip = body.rig.bone("Bip001 Pelvis").at.y;
  // Makes one closed wooden block around the height it is given, reaching tall above and below it.
  // The zero rings shut both ends, and the lower half narrows faster than the upper, which gives
  // each block a tapered waist.
  const piece = (at: number, wide: number, deep: number, tall: number, bone: string): void => {
    body.add(
      loft({
        columns: 14,
        rows: 8,
        paint: wood,
        bones: [bone],
        square: 2.6,
        rings: [
          { at: [0, at + tall, 0], wide: 0, deep: 0 },
          { at: [0, at + tall * 0.8, 0], wide: wide * 0.8, deep: deep * 0.8 },
          { at: [0, at, 0], wide, deep },
          { at: [0, at - tall * 0.8, 0], wide: wide * 0.66, deep: deep * 0.7 },
          { at: [0, at - tall, 0], wide: 0, deep: 0 },
        ],
      }),
    );
  };
  // The blocks overlap so that the trunk shows no gap when it bends. Measured from the hip they
  // cover -0.09 to 0.15, 0.12 to 0.30 and 0.25 to 0.65, so the overlaps are 0.03 and 0.05. Check
  // these when changing a height.
  piece(hip + 0.03, 0.16, 0.125, 0.12, "Bip001 Pelvis");
  piece(hip + 0.21, 0.1, 0.09, 0.09, "Bip001 Spine");
  piece(hip + 0.45, 0.2, 0.15, 0.2, "Bip001 Spine1");
  const base = body.rig.bone("Bip001 Neck").at.y;
  addLock(body, {
    paint: dark,
    bones: ["Bip001 Neck"],
    flat: 1,
    columns: 8,
    rows: 3,
    through: [
      [0, base - 0.04, 0],
      [0, base + 0.16, 0],
    ],
    wide: [0.04, 0.04],
    blunt: true,
  });
}

function addHeadAndLimbs(body: Body, { face, wood, limb, dark, pin }: Swatches): void {
  addHeadShape(body, {
    front: face,
    back: wood,
    jaw: 0.3,
    // A soft ridge down the middle of the face serves as a nose. It is 0.03 high at side 0 and y =
    // -0.1, and drops to about 0.011 at 0.2 to either side.
    relief: (side, y) => 0.03 * Math.exp(-((side / 0.2) ** 2) - ((y + 0.1) / 0.4) ** 2),
  });
  for (const [side] of SIDES) {
    const [arm, leg] = [body.rig.arm(side), body.rig.leg(side)];
    addArm(body, side, limb, [0.05, 0.055, 0.034, 0.048, 0.028]);
    addLeg(body, side, limb, [0.07, 0.078, 0.042, 0.062, 0.03]);
    for (const [at, size, bone] of [
      [arm.upper.at, 0.068, arm.upper.name],
      [arm.lower.at, 0.046, arm.lower.name],
      [arm.end.at, 0.036, arm.end.name],
      [leg.lower.at, 0.056, leg.lower.name],
      [leg.end.at, 0.044, leg.end.name],
    ] as const) {
      addBall(body, dark, at.toArray(), size, [bone], 9, 6);
      // The pin must break the surface of the ball to be seen. Its centre is 0.8 of the ball's
      // size ahead and its own size 0.36, so it reaches 1.16 and stands out by 0.16. At the
      // shoulder that is 0.0544 ahead with a size of about 0.024.
      addBall(body, pin, [at.x, at.y, at.z + size * 0.8], size * 0.36, [bone], 6, 4);
    }
    addHand(body, side, { paint: wood, size: 0.052, fingers: 1.8 });
    addFoot(body, side, { paint: wood, size: 0.062, shaft: 0 });
  }
}

/** Cut strings that hang from the crown. */
function addCutStrings(body: Body, { pin, string }: Swatches): void {
  const { height, middle } = headSize(body);
  for (const [x, z, long] of [
    [0.03, 0, 0.5],
    [-0.04, -0.03, 0.66],
    [0.0, -0.06, 0.4],
  ] as const) {
    // Each string rises from the crown, falls behind the head and hangs down. The growing factors
    // on x spread them: 0.03 becomes 0.066, 0.12 and 0.132, while the one at 0 hangs straight. A
    // larger third number only lowers the free end.
    addLock(body, {
      paint: string,
      bones: ["Bip001 Head", "Hair0", "Hair1"],
      flat: 1,
      columns: 3,
      rows: 7,
      through: [
        [x, middle.y + height * 0.47, z],
        [x * 2.2, middle.y + height * 0.62, z - 0.1],
        [x * 4, middle.y + height * 0.2, z - 0.2],
        [x * 4.4, middle.y + height * 0.4 - long, z - 0.21],
      ],
      wide: [0.007, 0.006, 0.006, 0.005],
    });
  }
  // The brass ball covers the roots of the strings, which start slightly lower, at 0.47 of the
  // head height.
  addBall(body, pin, [0, middle.y + height * 0.5, 0], 0.03, ["Bip001 Head"], 7, 5);
}

/** An unfinished puppet: bare wood, brass pins, and a crack in place of a mouth. */
export const CREATURE_3005: Figure = {
  id: 3005,
  kind: "monster",
  size: 0.78,
  build: { head: 0.4, neck: 0.12, shoulder: 0.21, torso: 0.62 },
  gait: { period: 0.92, bounce: 0.1, sway: 0.09, lift: 0.5, chestTurn: -14 },
  stance: {
    hips: [0, -0.08, 0],
    hipsTurn: [4, 0, 0],
    spine: [10, 0, 6],
    chest: [12, 0, 6],
    neck: [20, 0, 0],
    head: [10, 0, -24],
    shrug: 12,
    handL: [0.46, 1.2, 0.24],
    handR: [-0.4, 1.5, 0.3],
    elbowL: [0.6, 0.6, -0.6],
    elbowR: [-0.6, 0.6, -0.6],
    wristL: [50, 0, -30],
    wristR: [50, 0, 30],
  },
  clips: [MONSTER_BLOWS[3005]],
  aura: { edge: "#4a6a98" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    joinTrunk(body, swatches);
    addHeadAndLimbs(body, swatches);
    addCutStrings(body, swatches);
  },
};
