/*
 * Models a hider with a cabinet on his back and exports the record that holds his proportions,
 * movement and shape function. Shape adds the face, paints the swatches, then adds clothes, hair,
 * cabinet, straps and gourd in turn to one body. The drawers are a picture painted on a swatch and
 * wrapped round a plain box, not geometry. Cabinet, herbs and straps are bound to the same spine
 * bone so that the load moves as one piece. The glasses are added from within dress and are placed
 * by the head's size.
 */
import type { Point } from "../../gltf/MeshBuilder.ts";
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, checks, creases, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize, skullPoint } from "../body/head.ts";
import { loft } from "../body/loft.ts";
import type { Paint, Swatch } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import type { Figure } from "../Figure.ts";
import { addLimbs } from "./addLimbs.ts";

/** Rows of little drawers with knobs. */
const drawers: Paint = (brush, width, height) => {
  // The ground goes down first because the gaps between the drawers are simply where it stays
  // visible.
  plain("#7a4a2c")(brush, width, height);
  // Five rows of twelve make 60 drawers. On the 150 by 90 swatch a cell is 12.5 by 18 pixels, and
  // the margin of 1.5 on each side leaves a front of 9.5 by 15.
  for (let row = 0; row < 5; row += 1) {
    for (let column = 0; column < 12; column += 1) {
      const [x, y] = [(column / 12) * width, (row / 5) * height];
      // The remainder is 0 for one drawer in three, which gets the darker colour. The row is added
      // in, so the dark ones step sideways from row to row and form diagonals instead of columns.
      brush.fillStyle = (row + column) % 3 ? "#98633c" : "#8b5733";
      brush.fillRect(x + 1.5, y + 1.5, width / 12 - 3, height / 5 - 3);
      brush.fillStyle = "#e6bd62";
      // Half a cell across less half the knob's width centres it sideways, from 4.75 to 7.75 in a
      // cell 12.5 wide.
      brush.fillRect(x + width / 24 - 1.5, y + height / 10 - 1, 3, 3);
    }
  }
};

/** Two round lenses, joined over the nose. */
function addGlasses(body: Body, paint: Swatch): void {
  const { height, middle, wide, deep } = headSize(body);
  // The centre of the lens on the positive side. The depth goes 9 percent beyond the head's own,
  // which holds the frame off the face.
  const [x, y, z] = [wide * 0.42, middle.y - height * 0.04, middle.z + deep * 1.09];
  const bones = ["Bip001 Head"];
  // Draws one thin rod through the given points. The widths are mapped from the points so that the
  // two lists keep the same length.
  const wire = (through: readonly Point[], rows: number): void =>
    addLock(body, { paint, bones, through, wide: through.map(() => height * 0.014), flat: 1, columns: 4, rows });
  for (const side of [1, -1]) {
    // Nine points cover eight steps, so the last lands on the first and the ring closes.
    const round = Array.from({ length: 9 }, (_, i): Point => {
      const [across, up] = [Math.cos((i / 8) * Math.PI * 2), Math.sin((i / 8) * Math.PI * 2)];
      // The outer edge of the lens bends back round the face. Where across is -1, beside the nose,
      // z is unchanged, and where it is 1 the rim lies 0.07 head heights further back. Side
      // multiplies the whole x, so outer stays outer on both lenses.
      return [side * (x + across * height * 0.135), y + up * height * 0.135, z - (across + 1) * height * 0.035];
    });
    wire(round, 16);
    const ear = skullPoint(body, 88 * side, 2, 0.04);
    // Starts at the rim's outermost point, repeating its 0.135 across and 0.07 back, and runs to a
    // point on the skull. Change the rim and these numbers must follow, or the arm comes loose.
    wire([[side * (x + height * 0.135), y + 0.01, z - height * 0.07], ear.toArray()], 2);
  }
  // The bridge ends at 0.13 rather than the rim's 0.135, so both ends reach slightly past the
  // rim's line and leave no gap.
  wire([[-x + height * 0.13, y + 0.006, z], [0, y + 0.014, z + 0.012], [x - height * 0.13, y + 0.006, z]], 4);
}

function addFace(body: Body): void {
  addHead(body, {
    skin: "#ecc6a4",
    wide: 0.365,
    browWeight: 1.1,
    eyes: "#54402c",
    brows: "#2b2626",
    eyeSize: 0.9,
    browTilt: -11,
    smile: 0.05,
    jaw: 0.38,
    lips: "#b0705e",
    lids: 0.86,
    age: 0.3,
    nose: 0.08,
    noseWide: 1.05,
    mouthWide: 0.9,
  });
}

function swatchesOf(body: Body) {
  const { skin } = body;
  // The buttons stand at 0.62, the right edge of the strip that runs from 0.5, so they follow the
  // edge of the overlapping front.
  const robe = skin.add(
    140,
    110,
    plain("#5d7a4e"),
    folds(8, 0.16),
    neckline("#f0e8d8", "#2e4030", 0.24, 0.08),
    strip(0.5, 0.62, "#4c6640", 0.2, 1),
    buttons(3, "#e6bd62", 0.62, 0.26, 0.6),
    band(0.7, 0.78, "#2e4030"),
  );
  // The gold band ends at 0.94, exactly where the dark hem begins, so the green doesn't show
  // between them.
  const lower = skin.add(
    150,
    110,
    plain("#5d7a4e"),
    folds(9, 0.28),
    strip(0.5, 0.515, "#2e4030"),
    band(0.9, 0.94, "#e6bd62"),
    band(0.94, 1, "#2e4030"),
  );
  const cabinet = skin.add(150, 90, drawers);
  const sleeve = skin.add(80, 80, plain("#5d7a4e"), folds(4, 0.14), creases(0.55, 0.28), band(0.82, 1, "#f0e8d8"));
  const hair = skin.add(60, 60, plain("#2b2626"), strands(40, "#151212", "#5e5652"));
  const tone = skin.add(24, 24, plain("#e4bd9b"));
  const dark = skin.add(40, 40, plain("#2c2a2e"));
  const gourd = skin.add(40, 40, plain("#c98f3c"), folds(4, 0.3));
  const herb = skin.add(30, 30, plain("#86a35a"), strands(24, "#4c6a34", "#b9cf84"));
  const wood = skin.add(30, 30, plain("#6a3f26"), checks(3, 3, "#54301c"));
  return { robe, lower, cabinet, sleeve, hair, tone, dark, gourd, herb, wood };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { robe, lower, sleeve, tone, dark, wood }: Swatches): void {
  addGlasses(body, wood);
  addNeck(body, tone, 0.0557);
  addTrunk(body, { paint: robe, hips: [0.25, 0.21], waist: [0.25, 0.2], chest: [0.285, 0.21], shoulders: [0.33, 0.19] });
  addSkirt(body, {
    paint: lower,
    folds: 6,
    waves: 0.05,
    rings: [
      [0.95, 0.115, 0.1],
      [0.8, 0.158, 0.152],
      [0.5, 0.2, 0.215],
      [0.2, 0.225, 0.262],
    ],
  });
  // At height 0.935 the skirt's top two rings give about 0.119 by 0.105 on a straight line. The
  // roll's 0.121 by 0.106 is just larger, which keeps it outside the cloth.
  addRoll(body, dark, [0, 0.935, 0], [0.121, 0.106], 0.011, ["Bip001 Pelvis"], { tall: 1.9, columns: 18 });
  // The last arm value, 0.075, is the largest of the five, so the sleeve flares at the end where
  // its pale band is painted.
  addLimbs(body, {
    sleeve,
    arm: [0.055, 0.054, 0.055, 0.062, 0.075],
    hand: { paint: tone, size: 0.0388 },
    leg: dark,
    thigh: [0.05, 0.055, 0.05, 0.05, 0.04],
    foot: { paint: dark, size: 0.05, shaft: 0.03, shaftWidth: 0.044 },
  });
}

function addHairAndBeard(body: Body, { hair, herb, wood }: Swatches): void {
  const { height, middle, deep } = headSize(body);
  addCap(body, { paint: hair, clumps: 0.022, front: 48, side: 2, back: -36, thick: 0.08 });
  // A topknot, with the herb roll tied lower down at 0.53 of the head's height.
  addBall(body, hair, [0, middle.y + height * 0.6, -0.03], [0.04, 0.045, 0.04], ["Bip001 Head"], 9, 6);
  addRoll(body, herb, [0, middle.y + height * 0.53, -0.025], [0.036, 0.036], 0.011, ["Bip001 Head"], { columns: 12 });
  // The pin slopes from 0.66 down to 0.58 and so crosses the middle at 0.62, inside the topknot
  // centred at 0.6. It reaches 0.1 each way against the knot's 0.04, leaving 0.06 showing on both
  // sides.
  addLock(body, {
    paint: wood,
    bones: ["Bip001 Head"],
    flat: 1,
    columns: 5,
    through: [
      [-0.1, middle.y + height * 0.66, -0.03],
      [0.1, middle.y + height * 0.58, -0.03],
    ],
    wide: [0.006, 0.006],
    blunt: true,
  });
  // The beard is bound to the jaw as well as the head, so it can move with the mouth, and it
  // tapers to a point.
  addLock(body, {
    paint: hair,
    bones: ["Bip001 Head", "Bip001 Jaw"],
    through: [
      [0, middle.y - height * 0.4, middle.z + deep * 0.86],
      [0, middle.y - height * 0.56, middle.z + deep * 0.94],
      [0, middle.y - height * 0.76, middle.z + deep * 0.88],
    ],
    wide: [0.018, 0.015, 0],
  });
}

/** The cabinet, with a roof and bundles of herbs. */
function addCabinet(body: Body, { cabinet, herb, wood }: Swatches): void {
  // Floor and top of the cabinet. The roof and herbs are placed from high, so raising it carries
  // them along, but the straps have heights of their own.
  const [low, high] = [0.98, 1.46];
  // Builds a closed box from four rings, top to bottom. The first and last have no width, which
  // shuts the lid and the floor.
  const box = (wide: number, deepness: number, from: number, to: number, paint: typeof cabinet): void => {
    body.add(
      loft({
        columns: 16,
        rows: 3,
        paint,
        bones: ["Bip001 Spine1"],
        straight: true,
        square: 9,
        rings: [
          { at: [0, to, -0.21], wide: 0, deep: 0 },
          { at: [0, to, -0.21], wide, deep: deepness },
          { at: [0, from, -0.21], wide, deep: deepness },
          { at: [0, from, -0.21], wide: 0, deep: 0 },
        ],
        // The middle third of v is the walls, and this stretches it over the full height of the
        // paint: 1/3 gives 0, 0.5 gives 0.5 and 2/3 gives 1. The lid and floor are clamped to the
        // edge rows, so no drawers are smeared across them.
        uvAt: (u, v) => [u, Math.min(1, Math.max(0, v * 3 - 1))],
      }),
    );
  };
  box(0.155, 0.085, low, high, cabinet);
  // The roof starts where the walls stop and is larger by 0.03 and 0.025, which makes the eaves.
  box(0.185, 0.11, high, high + 0.025, wood);
  // The index makes the bundles differ: the tip of the first leans 0.02 one way, the second stands
  // straight above its root, and the third leans 0.02 the other way and is 0.04 taller than the
  // first. They start 0.005 below the roof's top so their roots are hidden.
  for (const [i, x] of [-0.11, -0.03, 0.06].entries()) {
    addLock(body, {
      paint: herb,
      bones: ["Bip001 Spine1"],
      through: [
        [x, high + 0.02, -0.2],
        [x + 0.01, high + 0.1 + i * 0.02, -0.21],
        [x - 0.02 + i * 0.02, high + 0.17 + i * 0.02, -0.22],
      ],
      wide: [0.012, 0.035, 0.012],
    });
  }
}

function addStraps(body: Body, { wood }: Swatches): void {
  // Each strap begins behind the back, passes over the shoulder at 1.3 and comes down the chest to
  // 1.03.
  for (const side of [1, -1]) {
    addLock(body, {
      paint: wood,
      bones: ["Bip001 Spine1"],
      flat: 0.4,
      rows: 8,
      through: [
        [side * 0.09, 1.28, -0.12],
        [side * 0.095, 1.3, 0.02],
        [side * 0.095, 1.18, 0.1],
        [side * 0.1, 1.03, 0.07],
      ],
      wide: [0.014, 0.014, 0.014, 0.014],
      blunt: true,
    });
  }
}

function addGourd(body: Body, { gourd }: Swatches): void {
  // The lower ball reaches up to 0.88 and the upper one down to 0.868, so they overlap and form a
  // single gourd with a waist. Both are bound to the pelvis and follow the hips.
  addBall(body, gourd, [0.16, 0.83, 0.05], 0.05, ["Bip001 Pelvis"], 10, 7);
  addBall(body, gourd, [0.155, 0.9, 0.05], 0.032, ["Bip001 Pelvis"], 9, 6);
}

/** Su He the apothecary: a cabinet of drawers on his back, a gourd at his side. */
export const HIDER_1007: Figure = {
  id: 1007,
  kind: "hider",
  size: 1.04,
  build: { head: 0.319 },
  // Bent under a swaying load.
  gait: { period: 0.78, bounce: 0.06, arms: 0.1, flare: 0.1, sway: 0.08, waddle: 13, lift: 0.18 },
  stance: {
    handL: [0.1, 1.2, 0.14],
    handR: [-0.01, 1.24, 0.21],
    elbowL: [1, -0.8, -0.2],
    elbowR: [-1, -0.8, 0],
    wristR: [0, 0, 20],
    gripL: 75,
    gripR: 45,
    hips: [-0.02, -0.014, 0],
    spine: [8, 0, 0],
    neck: [10, 0, 0],
    head: [-4, 8, -6],
    footL: [0.03, 0, 0.06],
  },
  habit: [
    // Pushes his glasses up and thinks.
    [0.45, { handR: [-0.05, 1.46, 0.22], elbowR: [-1, -0.5, 0], gripR: 66, head: [4, 0, 0] }],
    [0.65, { handR: [-0.04, 1.49, 0.21], head: [-8, 0, 0] }],
    [1.1, { handR: [-0.02, 1.2, 0.23], head: [4, -10, 6], chest: [6, 0, 0] }],
    [1.5, { handR: [-0.01, 1.12, 0.23], head: [8, -8, 6] }],
    [2, { handR: [-0.01, 1.24, 0.21], head: [-6, 16, -8] }],
  ],
  running: {
    handL: [0.11, 1.18, 0.14],
    handR: [-0.11, 1.18, 0.14],
    elbowL: [1, -0.8, -0.3],
    elbowR: [-1, -0.8, -0.3],
  },
  shape: (body) => {
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndBeard(body, swatches);
    addCabinet(body, swatches);
    addStraps(body, swatches);
    addGourd(body, swatches);
  },
};
