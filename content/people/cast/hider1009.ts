/*
 * Models a hider with a large clock on his back and exports the record with his proportions, poses
 * and shape function. The clock's face is painted by dial onto a square swatch, then stretched
 * over a round mesh written out point by point. A second step adds the ring round it and the disc
 * that closes it towards the back. Both steps hold their own copy of the clock's centre, and the
 * parts are bound to one spine bone, so they line up only while those values agree. Shape adds the
 * face and swatches before the rest.
 */
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, neckline, plain, rounded, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Paint } from "../body/Skin.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/** A clock face that shows ten past ten. */
const dial: Paint = (brush, width, height) => {
  // The ground colour remains as a border, since the pale circle has a radius of 0.44 of the width
  // and not 0.5. On a swatch of 130 that leaves 7.8 pixels on each side.
  plain("#b98b3f")(brush, width, height);
  const [x, y, r] = [width / 2, height / 2, width * 0.44];
  brush.fillStyle = "#f3ead2";
  brush.beginPath();
  brush.arc(x, y, r, 0, Math.PI * 2);
  brush.fill();
  brush.strokeStyle = "#2a2018";
  for (let hour = 0; hour < 12; hour += 1) {
    // Sine for x and minus cosine for y put hour 0 at the top and run clockwise, because y grows
    // downwards on a canvas. Hour 3 gives a quarter turn and lands on the right.
    const angle = (hour / 12) * Math.PI * 2;
    // Hours 0, 3, 6 and 9 leave no remainder and get the thick mark.
    brush.lineWidth = hour % 3 ? 2.5 : 5;
    brush.beginPath();
    brush.moveTo(x + Math.sin(angle) * r * 0.78, y - Math.cos(angle) * r * 0.78);
    brush.lineTo(x + Math.sin(angle) * r * 0.94, y - Math.cos(angle) * r * 0.94);
    brush.stroke();
  }
  // Angles are in radians from the top, and 1.05 is about 60 degrees. The short thick hand at
  // -1.05 points to ten, and the long thin one at 1.05 points to two, which is ten past.
  for (const [angle, long, thick] of [
    [-1.05, 0.5, 6],
    [1.05, 0.7, 4],
  ] as const) {
    brush.lineWidth = thick;
    brush.beginPath();
    brush.moveTo(x, y);
    brush.lineTo(x + Math.sin(angle) * r * long, y - Math.cos(angle) * r * long);
    brush.stroke();
  }
};

function addFace(body: Body): void {
  addHead(body, {
    skin: "#e3b48f",
    wide: 0.42,
    eyes: "#4e4034",
    brows: "#7d7670",
    browWeight: 2.4,
    browTilt: -9,
    eyeSize: 0.9,
    eyeTilt: -7,
    smile: -0.3,
    jaw: 0.16,
    nose: 0.1,
    lips: "#a8685a",
    jowls: 0.08,
    age: 1,
    lids: 0.82,
    noseWide: 1.6,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The swatch is square so that the dial stays round when addClock samples it as a circle.
  const clock = skin.add(130, 130, dial);
  const vest = skin.add(
    140,
    110,
    plain("#4a3b52"),
    folds(6, 0.12),
    neckline("#f0e8da", "#33283a", 0.42, 0.12),
    strip(0.485, 0.515, "#8c3a34", 0, 0.3),
    buttons(4, "#d9a441", 0.5, 0.46, 0.76),
    band(0.84, 0.92, "#5b3a24"),
  );
  const sleeve = skin.add(80, 80, plain("#f0e8da"), creases(0.45, 0.24), creases(0.75, 0.24), band(0.3, 0.35, "#8c3a34"), band(0.52, 0.6, "#d9cfbe"));
  // Uses the same colour as the face, whereas the neck and hands use the darker tone swatch.
  const forearm = skin.add(60, 80, plain("#e3b48f"), rounded(0.2, 0.22));
  // The two strips are pockets mirrored about the middle, 0.32 to 0.45 against 0.55 to 0.68.
  const apron = skin.add(
    120,
    80,
    plain("#7a5232"),
    folds(6, 0.2),
    strip(0.32, 0.45, "#8e6440", 0.2, 0.6),
    strip(0.55, 0.68, "#8e6440", 0.2, 0.6),
    band(0.94, 1, "#4c311c"),
  );
  const hair = skin.add(60, 60, plain("#8d8680"), strands(44, "#5d5752", "#c9c3ba"));
  const leg = skin.add(60, 80, plain("#48444f"), creases(0.42, 0.1), creases(0.74, 0.12));
  const shoe = skin.add(50, 40, plain("#3a241a"));
  const tone = skin.add(24, 24, plain("#d9a983"));
  const brass = skin.add(24, 24, plain("#d9a441"));
  const glass = skin.add(24, 24, plain("#bfe9f2"));
  return { clock, vest, sleeve, forearm, apron, hair, leg, shoe, tone, brass, glass };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { vest, sleeve, forearm, apron, leg, shoe, tone }: Swatches): void {
  addNeck(body, tone, 0.0577);
  addTrunk(body, { paint: vest, hips: [0.27, 0.23], waist: [0.28, 0.235], chest: [0.3, 0.235], shoulders: [0.335, 0.2], belly: 0.03 });
  // The sleeve gives way to bare forearm at 0.5. The bare arm is thinner than the sleeve at all
  // five points, for example 0.037 against 0.056 in the middle, so the skin stays inside the cloth
  // where they overlap.
  addLimbs(body, {
    sleeve,
    arm: [0.066, 0.064, 0.056, 0.05, 0.05],
    bare: { paint: forearm, arm: [0.04, 0.04, 0.037, 0.038, 0.029], sleeveTo: 0.5 },
    hand: { paint: tone, size: 0.041, fingers: 1.15 },
    leg,
    thigh: [0.09, 0.078, 0.062, 0.056, 0.05],
    foot: { paint: shoe, size: 0.053, shaft: 0.03, shaftWidth: 0.048 },
  });
  addSkirt(body, {
    paint: apron,
    folds: 5,
    waves: 0.04,
    rings: [
      [0.98, 0.135, 0.13],
      [0.86, 0.185, 0.165],
      [0.62, 0.2, 0.185],
    ],
  });
  // Wider than the apron, whose rings give about 0.138 by 0.132 at this height. The roll's 0.146
  // by 0.15 leaves more room in depth than across.
  addRoll(body, shoe, [0, 0.972, 0], [0.146, 0.15], 0.011, ["Bip001 Pelvis"], { tall: 1.9, columns: 18 });
}

function addHair(body: Body, { hair }: Swatches): void {
  addCap(body, { paint: hair, clumps: 0.022, front: 58, side: -6, back: -36, thick: 0.1, jags: 6, points: 9 });
}

/** A walrus moustache, and a loupe pushed up on the brow. */
function addMoustacheAndLoupe(body: Body, { hair, shoe, brass, glass }: Swatches): void {
  const { height, middle, deep } = headSize(body);
  // Just in front of the face. Moustache and loupe both measure their depth from here, so changing
  // it moves them together.
  const z = middle.z + deep * 1.03;
  for (const side of [1, -1]) {
    // Both halves start at x = 0 and so meet under the nose. They droop from 0.2 to 0.34 of the
    // head's height below its middle, and fall back by 0.028 to follow the cheek.
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head"],
      flat: 0.8,
      rows: 7,
      through: [
        [0, middle.y - height * 0.2, z + 0.008],
        [side * 0.035, middle.y - height * 0.23, z],
        [side * 0.062, middle.y - height * 0.34, z - 0.028],
      ],
      wide: [0.014, 0.02, 0.004],
    });
  }
  // The loupe's tube points forwards, widening from 0.02 to 0.026, and sits over one eye at
  // positive x.
  addLock(body, {
    paint: brass,
    bones: ["Bip001 Head"],
    flat: 1,
    columns: 9,
    rows: 4,
    front: [0, 1, 0],
    through: [
      [0.042, middle.y + height * 0.27, z - 0.03],
      [0.044, middle.y + height * 0.3, z + 0.028],
    ],
    wide: [0.02, 0.026],
    blunt: true,
  });
  // The lens is centred on the tube's front end. Its radius of 0.021 is smaller than the tube's
  // 0.026, so a brass rim shows round it.
  addBall(body, glass, [0.044, middle.y + height * 0.3, z + 0.028], [0.021, 0.021, 0.008], ["Bip001 Head"], 8, 4);
  // The strap circles the head at 0.27 of its height above the middle, the same level as the back
  // end of the tube.
  addRoll(body, shoe, [0, middle.y + height * 0.27, middle.z], [height * 0.425, height * 0.43], 0.009, ["Bip001 Head"], { tilt: 0.01 });
}

function addClock(body: Body, { clock, brass }: Swatches): void {
  // Keep this equal to the centre in addClockCase, or the dial will slip out of its ring.
  const centre = [0, 1.17, -0.185] as const;
  body.add({
    columns: 24,
    rows: 4,
    paint: clock,
    bones: ["Bip001 Spine1"],
    at: (u, v) => {
      const angle = u * Math.PI * 2;
      // With four rows, v takes the values 0, 0.25, 0.5, 0.75 and 1. The factor 1.34 brings the
      // radius to its full 0.25 by v = 0.75, so the last row adds no width and is free to form the
      // edge.
      const radius = 0.25 * Math.min(1, v * 1.34);
      // Cloning gives a fresh vector to fill, and without it set would overwrite the bone's own
      // position. The minus sign on sine makes the dial read the right way round from behind,
      // where negative x is on the viewer's right. The face lies at z -0.22, and the last row,
      // with v above 0.8, turns forward to -0.17.
      return body.rig
        .bone("Bip001 Spine1")
        .at.clone()
        .set(-Math.sin(angle) * radius, centre[1] + Math.cos(angle) * radius, centre[2] - 0.035 + (v > 0.8 ? 0.05 : 0));
    },
    uvAt: (u, v) => {
      // Repeats the clamp used for the radius so that picture and mesh stay in step. The last two
      // rows sample the same outer circle, which lies beyond the pale face, so the turned edge
      // takes the border colour.
      const reach = Math.min(1, v * 1.34) * 0.5;
      return [0.5 + Math.sin(u * Math.PI * 2) * reach, 0.5 - Math.cos(u * Math.PI * 2) * reach];
    },
  });
  for (const [turned, out] of [
    [0, 0.03],
    [1, 0.03],
  ] as const) {
    // Turned is 0 or 1, giving a cosine of 1 or -1, which mirrors the brass piece to the other
    // side of the clock's top.
    const angle = turned * Math.PI;
    addLock(body, {
      paint: brass,
      bones: ["Bip001 Spine1"],
      through: [
        [Math.cos(angle) * 0.05, centre[1] + 0.25, centre[2]],
        [Math.cos(angle) * 0.1, centre[1] + 0.33, centre[2]],
        [Math.cos(angle) * 0.03, centre[1] + 0.31 + out, centre[2]],
      ],
      wide: [0.016, 0.03, 0.012],
      columns: 8,
    });
  }
}

function addClockCase(body: Body, { shoe, brass }: Swatches): void {
  // The same values as in addClock, and they have to change together.
  const centre = [0, 1.17, -0.185] as const;
  body.add({
    columns: 24,
    rows: 4,
    paint: brass,
    bones: ["Bip001 Spine1"],
    flat: true,
    at: (u, v) => {
      const [angle, tube] = [u * Math.PI * 2, v * Math.PI * 2];
      // A ring with a tube bent round it: u goes round the clock and v round the tube. The radius
      // runs from 0.233 to 0.273 and so covers the dial's edge at 0.25. In depth it reaches z
      // -0.237, which is 0.017 beyond the dial, so the rim stands proud of the face.
      const radius = 0.253 + Math.cos(tube) * 0.02;
      return body.rig
        .bone("Bip001 Spine1")
        .at.clone()
        .set(Math.sin(angle) * radius, centre[1] + Math.cos(angle) * radius, centre[2] - 0.02 + Math.sin(tube) * 0.032);
    },
  });
  body.add({
    columns: 24,
    rows: 1,
    paint: shoe,
    bones: ["Bip001 Spine1"],
    flat: true,
    // A shallow disc that closes the side towards his back, from the centre at v = 0 to a radius
    // of 0.25 at v = 1. Its middle bulges to z -0.155 and its edge lies at -0.185. Sine is
    // positive here and negative in the dial, which reverses the winding, so the disc faces the
    // other way.
    at: (u, v) => {
      const angle = u * Math.PI * 2;
      return body.rig
        .bone("Bip001 Spine1")
        .at.clone()
        .set(Math.sin(angle) * 0.25 * v, centre[1] + Math.cos(angle) * 0.25 * v, centre[2] + 0.03 - v * 0.03);
    },
  });
}

/** Zheyong the clockmaker, who carries a broken clock on his back like a shield. */
export const HIDER_1009: Figure = {
  id: 1009,
  kind: "hider",
  size: 1.02,
  build: { head: 0.325, shoulder: 0.16 },
  // Stiff in the back, with short steps.
  gait: { period: 0.64, bounce: 0.05, lift: 0.2, push: 34, arms: 0.24, flare: 0.2, sway: 0.07, waddle: 13, give: 5 },
  stance: {
    hips: [0, -0.035, 0.01],
    spine: [14, 0, 0],
    chest: [8, 0, 0],
    neck: [12, 0, 0],
    head: [-26, 0, 6],
    handL: [0.14, 1.02, 0.24],
    handR: [-0.12, 0.98, -0.15],
    elbowL: [1, -0.3, -0.3],
    elbowR: [-1, 0, -0.5],
    gripL: 50,
    gripR: 60,
    footL: [0.04, 0, 0.04],
    footR: [-0.04, 0, -0.04],
    footTurnL: [0, 22, 0],
    footTurnR: [0, -22, 0],
    kneeL: [0.4, 0, 1],
    kneeR: [-0.4, 0, 1],
  },
  habit: [
    // Looks at his watch.
    [0.5, { handL: [0.06, 1.2, 0.22], elbowL: [1, -0.5, -0.1], gripL: 60, head: [4, 10, 4], neck: [16, 0, 0] }],
    [1.2, { handL: [0.05, 1.22, 0.21], head: [6, 10, 4], neck: [18, 0, 0] }],
    [1.45, { head: [-20, -12, -14], neck: [8, 0, 0] }],
    [1.7, { head: [-20, 10, 12], neck: [8, 0, 0] }],
    [1.95, { head: [-20, -8, -10], handL: [0.1, 1.1, 0.24] }],
  ],
  running: {
    spine: [16, 0, 0],
    handR: [-0.13, 1.0, -0.14],
    elbowR: [-1, 0, -0.5],
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHair(body, swatches);
    addMoustacheAndLoupe(body, swatches);
    addClock(body, swatches);
    addClockCase(body, swatches);
  },
};
