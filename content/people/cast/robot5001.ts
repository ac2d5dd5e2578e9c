/*
 * Builds figure 5001 out of simple solids rather than the trunk, skirt and face helpers of a
 * clothed figure. The paints come first, since even the head is made with them. Boiler, limbs and
 * key then read their positions from the bones of body.rig, so they follow the proportions in
 * build, while the parts of the head are measured from headSize. Tubes are tied to one bone each
 * and stay stiff, with brass balls covering the joints between them.
 */
import type { Body } from "../body/Body.ts";
import { band, plain, polished, strip } from "../body/cloth.ts";
import { addBall, addLock } from "../body/hair.ts";
import { addHat, addRoll } from "../body/hat.ts";
import { addHeadShape, headSize } from "../body/head.ts";
import { addFoot, addHand, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import type { Paint } from "../body/Skin.ts";
import { hiderStand } from "../clips/hiderMoving.ts";
import type { Figure } from "../Figure.ts";

/**
 * A paint made of another paint: it runs the polished ground first, then draws streaks and rivets
 * over it.
 */
const rivets: Paint = (brush, width, height) => {
  polished("#5d6a70", "#a0b0b0", "#dfe9e4")(brush, width, height);
  brush.fillStyle = "rgba(150,80,30,0.3)";
  // Multiples of 0.618, cut to their fraction, scatter the streaks without chance, so the result
  // is the same every time: 0.618, 0.236, 0.854 and so on. The length stays below 0.4 of the
  // height, so a streak starting at 0.6 ends inside the swatch.
  for (let i = 0; i < 14; i += 1) brush.fillRect(((i * 0.618) % 1) * width, height * 0.6, 4, height * ((i * 0.37) % 0.4));
  // Sixteen rivets in a row near the top and another near the bottom. The half step keeps them off
  // the side edges and makes the spacing even where the two edges meet round a body.
  for (let i = 0; i < 16; i += 1) {
    for (const row of [0.08, 0.92]) {
      brush.fillStyle = "#42505a";
      brush.beginPath();
      brush.arc(((i + 0.5) / 16) * width, height * row, 3, 0, Math.PI * 2);
      brush.fill();
    }
  }
};

/**
 * Paints only the eye and the grille and leaves the rest as it is, so it needs a ground beneath
 * it. Radii are taken from the width alone, which keeps the eye round on a swatch that is not
 * square.
 */
const paintFace: Paint = (brush, width, height) => {
  brush.fillStyle = "#35424a";
  brush.beginPath();
  brush.arc(width / 2, height * 0.48, width * 0.3, 0, Math.PI * 2);
  brush.fill();
  // The gradient ends at the same radius as the disc it fills. The dark disc beneath is larger,
  // 0.3 against 0.25, and remains visible as a rim 7.5 wide on a swatch of 150.
  const glow = brush.createRadialGradient(width / 2, height * 0.48, 2, width / 2, height * 0.48, width * 0.25);
  glow.addColorStop(0, "#ffffff");
  glow.addColorStop(0.4, "#9ff3d8");
  glow.addColorStop(1, "#1c7a70");
  brush.fillStyle = glow;
  brush.beginPath();
  brush.arc(width / 2, height * 0.48, width * 0.25, 0, Math.PI * 2);
  brush.fill();
  brush.fillStyle = "#35424a";
  // Five bars from 0.33 to 0.33 + 4 * 0.075 + 0.04 = 0.67, so the grille is centred under the eye.
  for (let i = 0; i < 5; i += 1) brush.fillRect(width * (0.33 + i * 0.075), height * 0.8, width * 0.04, height * 0.09);
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const face = skin.add(150, 150, plain("#a9b8b8"), paintFace);
  // The three strips are nested, each inside the one before: brass frame, dark gap, glowing
  // opening. In the reverse order the frame would hide the others.
  const belly = skin.add(
    170,
    120,
    rivets,
    strip(0.4, 0.6, "#b98b3f", 0.28, 0.62),
    strip(0.42, 0.58, "#2b2320", 0.32, 0.58),
    strip(0.44, 0.56, "#ff9a3c", 0.4, 0.56),
  );
  const pipe = skin.add(
    60,
    80,
    plain("#8b6f4c"),
    band(0, 0.08, "#d9b04c"),
    band(0.2, 0.28, "#6a5236"),
    band(0.4, 0.48, "#6a5236"),
    band(0.6, 0.68, "#6a5236"),
    band(0.8, 0.88, "#6a5236"),
  );
  const brass = skin.add(30, 30, plain("#d9a441"));
  const tin = skin.add(30, 30, plain("#94a5a6"));
  const red = skin.add(24, 24, plain("#d8413a"));
  return { face, belly, pipe, brass, tin, red };
}

type Swatches = ReturnType<typeof swatchesOf>;

function addBoiler(body: Body, { belly }: Swatches): void {
  const trunk = ["Bip001 Pelvis", "Bip001 Spine"];
  const hip = body.rig.bone("Bip001 Pelvis").at.y;
  // Rings run from top to bottom, with heights counted from the pelvis. The first and last have no
  // width, which closes the boiler at both ends; it is widest, 0.235, a little above the hip.
  body.add(
    loft({
      columns: 20,
      rows: 14,
      paint: belly,
      bones: trunk,
      rings: [
        { at: [0, hip + 0.43, 0], wide: 0 },
        { at: [0, hip + 0.42, 0], wide: 0.13, deep: 0.13 },
        { at: [0, hip + 0.3, 0], wide: 0.21, deep: 0.2 },
        { at: [0, hip + 0.1, 0.01], wide: 0.235, deep: 0.225 },
        { at: [0, hip - 0.08, 0], wide: 0.17, deep: 0.17 },
        { at: [0, hip - 0.12, 0], wide: 0 },
      ],
    }),
  );
}

function addTinHead(body: Body, { face, belly, brass, tin, red }: Swatches): void {
  // The relief is 0 everywhere, so the face is flat and its features come from the paint.
  addHeadShape(body, { front: face, back: tin, jaw: -0.1, relief: () => 0 });
  const { height, middle } = headSize(body);
  addHat(body, {
    paint: belly,
    profile: [
      [0.74, 0],
      [0.72, 0.16],
      [0.6, 0.34],
      [0.36, 0.43],
      [0.3, 0.48],
      [0.26, 0.4],
    ],
  });
  // The rod starts at 0.72, just under the dome's top at 0.74, so that no gap shows between them.
  addLock(body, {
    paint: brass,
    bones: ["Bip001 Head", "Hair0"],
    flat: 1,
    columns: 5,
    rows: 8,
    through: [
      [0, middle.y + height * 0.72, 0],
      [0.01, middle.y + height * 0.95, -0.01],
      [0.05, middle.y + height * 1.15, -0.03],
    ],
    wide: [0.008, 0.007, 0.007],
    blunt: true,
  });
  // Centred just beyond the end of the rod, so the ball caps it.
  addBall(body, red, [0.055, middle.y + height * 1.18, -0.032], 0.028, ["Bip001 Head"], 8, 6);
}

function addArmsAndLegs(body: Body, { pipe, brass, tin }: Swatches): void {
  const { height, middle } = headSize(body);
  for (const [side, sign] of SIDES) {
    const { upper, lower, end } = body.rig.arm(side);
    const leg = body.rig.leg(side);
    addBall(body, brass, upper.at.toArray(), 0.062, [upper.name], 10, 7);
    addBall(body, brass, lower.at.toArray(), 0.042, [lower.name], 9, 6);
    // Upper arm, forearm, thigh and shin. Neighbours share a joint's position, so the tubes meet
    // exactly in the rest pose.
    for (const [from, to, bone] of [
      [upper.at, lower.at, upper.name],
      [lower.at, end.at, lower.name],
      [leg.upper.at, leg.lower.at, leg.upper.name],
      [leg.lower.at, leg.end.at, leg.lower.name],
    ] as const) {
      // A single bone keeps the tube from bending. The balls at shoulder, elbow and knee are wider
      // than its 0.034 and hide the break when a joint turns. The clone matters: lerp changes its
      // vector in place and would otherwise move the bone's own point.
      body.add(
        loft({
          columns: 9,
          rows: 4,
          paint: pipe,
          bones: [bone],
          rings: [
            { at: from.toArray(), wide: 0.034 },
            { at: from.clone().lerp(to, 0.5).toArray(), wide: 0.036 },
            { at: to.toArray(), wide: 0.034 },
          ],
        }),
      );
    }
    addBall(body, brass, leg.lower.at.toArray(), 0.05, [leg.lower.name], 9, 6);
    addHand(body, side, { paint: tin, size: 0.048, fingers: 0.8 });
    addFoot(body, side, { paint: tin, size: 0.085, long: 1.1, shaft: 0.02, shaftWidth: 0.05 });
    // A disc on each side of the head, thin from side to side; sign mirrors it.
    addBall(body, brass, [sign * height * 0.38, middle.y, middle.z], [0.02, 0.04, 0.04], ["Bip001 Head"], 9, 6);
  }
}

/** The winding key. */
function addKey(body: Body, { brass }: Swatches): void {
  const trunk = ["Bip001 Pelvis", "Bip001 Spine"];
  const hip = body.rig.bone("Bip001 Pelvis").at.y;
  const at = hip + 0.22;
  // The shaft runs straight back along z, so its front has to point another way, here up. It
  // starts at -0.2, just inside the boiler's back, and uses the boiler's bones so that the two
  // stay together.
  addLock(body, {
    paint: brass,
    bones: trunk,
    flat: 1,
    columns: 6,
    front: [0, 1, 0],
    through: [
      [0, at, -0.2],
      [0, at, -0.33],
    ],
    wide: [0.016, 0.014],
    blunt: true,
  });
  // The two loops of the key's grip. Each reaches from 0.02 to 0.12 sideways before its thickness
  // of 0.018 is counted, which brings the inner edge up to the shaft.
  for (const side of [1, -1]) addRoll(body, brass, [side * 0.07, at, -0.33], [0.05, 0.012], 0.018, trunk, { tall: 2.6, columns: 14 });
}

/** The tin assistant: a boiler on legs with a key in its back and one round eye. */
export const ROBOT_5001: Figure = {
  id: 5001,
  kind: "hider",
  size: 0.9,
  build: { head: 0.3, neck: 0.04, shoulder: 0.2, torso: 0.4 },
  gait: { bounce: 0.07, sway: 0.05, hipTurn: 4, chestTurn: 4, arms: 0.12 },
  clips: [
    hiderStand(
      {
        handL: [0.34, 0.98, 0.1],
        handR: [-0.34, 0.98, 0.1],
        elbowL: [1, 0, -0.4],
        elbowR: [-1, 0, -0.4],
      },
      4,
    ),
  ],
  shape: (body) => {
    // Has to come before addTinHead, whose head takes its front and back paints from here.
    const swatches = swatchesOf(body);
    addBoiler(body, swatches);
    addTinHead(body, swatches);
    addArmsAndLegs(body, swatches);
    addKey(body, swatches);
  },
};
