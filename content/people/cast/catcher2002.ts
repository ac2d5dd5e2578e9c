/*
 * Builds the figure with id 2002: it paints the pictures, shapes cloth, head, trumpets and beads
 * from them, and exports these with stance, gait and clips as one record. The work starts in the
 * shape callback, which makes the swatches for a body and hands them to four builders that add
 * geometry to that same body. The head builder writes body.skull, so it must stay ahead of the
 * trumpets, which measure the head. Shape constants and the eye seam are shared between paint and
 * geometry or between several paints, so that stitches, glow and relief line up.
 */
import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "../body/Body.ts";
import { addJawedHead } from "../body/addJawedHead.ts";
import { band, checks, creases, folds, plain, polished, strands, strip } from "../body/cloth.ts";
import { gauntRelief, gauntSkin } from "../body/gauntRelief.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { headSize } from "../body/head.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import { shadeRelief } from "../body/shadeRelief.ts";
import type { Paint } from "../body/Skin.ts";
import { spot } from "../body/spot.ts";
import { addNeck, addSkirt, addTrunk, SKIRT_BONES } from "../body/torso.ts";
import { tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { throatPaint } from "./throatPaint.ts";

/**
 * Feeds the painted shading through gauntSkin and the geometry through gauntRelief, and its mouth
 * value also places the jaw opening. Separate copies would let painted hollows drift away from the
 * modelled ones.
 */
const SKULL_SHAPE = { brow: 0.7, cheeks: 1.1, hollow: 1.15, nose: 0.95, hook: 0.6, chin: 0.9, shut: 1, wrinkles: 0.8, mouth: -0.62 };
const HEAD_WIDTH = 0.35;

/** Height of the seam over a closed eye, by the distance from the eye's middle. Shares of the picture. */
const seam = (aside: number): number => 0.535 + 0.02 * (1 - (aside / 0.12) ** 2);

/** Red light between the stitches of the eyes. */
const seams: Paint = (brush, width, height) => {
  // Works in shares of the picture, with the eye centres at 0.305 and 0.695 of the width.
  // paintFace repeats the 0.195, so both must change together or the light leaves the stitches.
  brush.lineCap = "round";
  for (const side of [-1, 1]) {
    const x = width * (0.5 + side * 0.195);
    // Goes from wide and faint to thin and bright. The order matters, since a later stroke covers
    // an earlier one: the pale core must come last to stay on top of the red halo.
    for (const [thick, colour] of [
      [0.05, "rgba(150,8,24,0.28)"],
      [0.024, "rgba(240,24,34,0.7)"],
      [0.009, "#ffe0c8"],
    ] as const) {
      brush.strokeStyle = colour;
      brush.lineWidth = width * thick;
      brush.beginPath();
      // Nine points reach 0.104 to either side. With y growing downwards on a canvas, the seam
      // hangs lowest in the middle: 0.555 at the centre, about 0.54 at the ends. The first lineTo
      // on an empty path acts as a moveTo, so no separate start is needed.
      for (let i = -4; i <= 4; i += 1) brush.lineTo(x + width * i * 0.026, height * seam(i * 0.026));
      brush.stroke();
    }
  }
};

/** Threadbare black cloth. */
const threadbare = [strands(70, "#15121c", "#565068"), checks(26, 30, "#0c0a12", 0.35)];

/** A golden cross, upside down. */
const cross: Paint = (brush, width, height) => {
  brush.fillStyle = "#a8905a";
  brush.fillRect(width * 0.485, height * 0.3, width * 0.03, height * 0.4);
  // The bar covers 0.55 to 0.595 of the height, below the middle of the upright, which runs from
  // 0.3 to 0.7. That low bar is what turns the cross upside down.
  brush.fillRect(width * 0.455, height * 0.55, width * 0.09, height * 0.045);
};

const paintFace: Paint = (brush, width, height) => {
  brush.lineCap = "round";
  for (const side of [-1, 1]) {
    const x = width * (0.5 + side * 0.195);
    spot(brush, x, height * 0.53, width * 0.16, "rgba(92,14,40,0.62)", 0.8);
    // Dried tears.
    for (const [dx, wide, long] of [[-0.07, 2.4, 0.24], [-0.01, 4.2, 0.4], [0.035, 1.8, 0.2], [0.08, 2.8, 0.3]] as const) {
      // Each tear has its own gradient, as long as the tear: for long = 0.4 it runs from 0.55 to
      // 0.95 of the height and reaches full transparency just where the stroke ends. Above its
      // start a canvas gradient keeps its first colour, so a tear that begins slightly higher on
      // the seam is still dark there.
      const tear = brush.createLinearGradient(0, height * 0.55, 0, height * (0.55 + long));
      tear.addColorStop(0, "rgba(84,6,20,0.95)");
      tear.addColorStop(0.7, "rgba(84,6,20,0.75)");
      tear.addColorStop(1, "rgba(84,6,20,0)");
      brush.strokeStyle = tear;
      // Given in the brush's units and not as a share of the width, unlike the glow, so it doesn't
      // follow a change in the picture's proportions.
      brush.lineWidth = wide;
      brush.beginPath();
      brush.moveTo(x + width * dx, height * seam(dx));
      // The bends that use side are mirrored between the eyes, but dx and the 0.015 are not. The
      // two cheeks therefore differ a little.
      brush.bezierCurveTo(x + width * (dx + 0.02 * side), height * 0.65, x + width * (dx - 0.015), height * 0.72, x + width * (dx + 0.01 * side), height * (0.55 + long));
      brush.stroke();
    }
    // Seven stitches, up to 0.102 from the eye's middle, which keeps them within the 0.104 that
    // the glow covers.
    for (let i = -3; i <= 3; i += 1) {
      const [at, y] = [x + width * i * 0.034, height * seam(i * 0.034)];
      // The light line is drawn first and 1.2 lower, then the dark thread over it, so a pale edge
      // is left below and the thread looks raised.
      for (const [colour, line, down] of [["rgba(255,225,215,0.5)", 1.6, 1.2], ["#12060c", 2.2, 0]] as const) {
        brush.strokeStyle = colour;
        brush.lineWidth = line;
        brush.beginPath();
        brush.moveTo(at - 1.5, y - height * 0.032 + down);
        brush.lineTo(at + 2, y + height * 0.03 + down);
        brush.stroke();
      }
    }
  }
  // A mouth value of -0.62 corresponds to 0.5 + 0.62 / 2 = 0.81 of the height. Move this shadow
  // when SKULL_SHAPE.mouth changes.
  spot(brush, width / 2, height * 0.81, width * 0.2, "rgba(60,8,24,0.85)", 0.24);
};

/**
 * Adds the pictures to this body's skin and returns them by name. Swatches is derived from the
 * returned object, so a new picture needs an entry there before a builder can take it.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  const clay = { shadow: "58,24,50", light: "255,250,244" };
  const face = skin.keep(skin.add(180, 220, plain("#d8cccc"), shadeRelief(gauntSkin(SKULL_SHAPE, HEAD_WIDTH), clay), paintFace));
  // Uses the same seam curve as the stitches, so the light falls along the line they cross.
  skin.glow(face, seams);
  const inside = skin.add(30, 40, throatPaint("#4a0814"));
  const teeth = skin.add(16, 30, plain("#d8c9a4"), band(0, 0.5, "#6a4438"));
  // The dark red strip spans 0.44 to 0.56 of the width, and the bar of the cross 0.455 to 0.545,
  // so the cross stays inside the strip.
  const habit = skin.add(130, 110, plain("#2a2634"), ...threadbare, folds(8, 0.3), tears(5, "#050408", "#b9b2a8", 18), strip(0.44, 0.56, "#4a1424", 0.1, 1), cross);
  const robe = skin.add(160, 130, plain("#2a2634"), ...threadbare, folds(13, 0.5), tears(8, "#050408", "#b9b2a8", 22), strip(0.45, 0.55, "#4a1424"), band(0.86, 0.875, "#8a7a50"), band(0.9, 0.93, "#8a7a50"), band(0.95, 1, "#0c0a10"));
  const sleeve = skin.add(80, 100, plain("#2a2634"), ...threadbare, folds(6, 0.35), creases(0.5, 0.7), creases(0.72, 0.5), tears(3, "#050408", "#b9b2a8", 14), band(0.84, 0.86, "#8a7a50"), band(0.92, 1, "#d9d2c8"));
  const linen = skin.add(90, 80, plain("#d9d2c8"), folds(8, 0.3));
  const veil = skin.add(100, 100, plain("#201d2a"), ...threadbare, folds(9, 0.4), band(0.9, 0.915, "#8a7a50"));
  const brass = skin.add(90, 70, polished("#5b3d18", "#c8963c", "#ffe6a0"));
  const pale = skin.add(50, 50, plain("#b9adb2"), knuckles("#4a3a48", "#e8dfe2", "#3a1824"));
  const nail = skin.add(24, 24, plain("#2a1018"));
  const hollow = skin.add(24, 40, (brush, width, height) => {
    const depth = brush.createLinearGradient(0, 0, 0, height);
    depth.addColorStop(0, "#c8963c");
    depth.addColorStop(0.5, "#4a2c12");
    depth.addColorStop(1, "#0a0404");
    brush.fillStyle = depth;
    // Overfills by 4 on every side, so that no unpainted edge is left.
    brush.fillRect(-4, -4, width + 8, height + 8);
  });
  return { face, inside, teeth, habit, robe, sleeve, linen, veil, brass, pale, nail, hollow };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { habit, robe, sleeve, linen, veil, pale, nail }: Swatches): void {
  addNeck(body, linen, 0.06, undefined, -0.03);
  addTrunk(body, { paint: habit, hips: [0.16, 0.13], waist: [0.14, 0.115], chest: [0.2, 0.15], shoulders: [0.27, 0.15], bust: 0.02 });
  // The rings run from the top down: the robe is narrowest at height 1.26, then flares to 0.4 at
  // 0.09, close to the floor. It hides the legs, which get plain veil cloth and no feet.
  addSkirt(body, {
    paint: robe,
    columns: 28,
    folds: 11,
    waves: 0.08,
    train: 0.03,
    // Follows the back, so that no gap opens at the waist.
    bones: ["Bip001 Spine", ...SKIRT_BONES],
    rings: [
      [1.4, 0.118, 0.1],
      [1.26, 0.108, 0.095],
      [1.05, 0.17, 0.16],
      [0.6, 0.26, 0.26],
      [0.09, 0.4, 0.4],
    ],
  });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.075, 0.064, 0.058, 0.075, 0.1]);
    addHand(body, side, { paint: pale, size: 0.05, fingers: 2.7, claws: nail, bony: true });
    addLeg(body, side, veil, [0.08, 0.07, 0.06, 0.05, 0.04]);
  }
}

function addVeil(body: Body, { face, inside, teeth, linen, veil }: Swatches): void {
  // Set before the head is built and measured. The width has to be the one given to gauntSkin, or
  // the painted shading is made for another head.
  body.skull = { wide: HEAD_WIDTH, deep: 0.42, cheeks: 0.05 };
  addJawedHead(body, {
    front: face,
    back: linen,
    inside,
    teeth,
    jaw: 0.4,
    relief: gauntRelief(SKULL_SHAPE),
    mouth: { at: SKULL_SHAPE.mouth, wide: 0.34, grin: -0.04 },
    upper: [0.03, 0.045, 0.04, 0.05, 0.05, 0.04, 0.045, 0.03],
    lower: [0.04, 0.035, 0.045, 0.03, 0.045, 0.035, 0.04],
  });
  const { height, middle } = headSize(body);
  // Linen first, at 0.09, then the black veil over it at 0.2. The veil must stay the thicker of
  // the two, or the linen would come through.
  addCap(body, { paint: linen, front: 44, side: -60, back: -70, thick: 0.09 });
  addCap(body, { paint: veil, front: 56, side: 10, back: -60, thick: 0.2 });
  // The hanging part of the veil. The first and last rings have no width, which closes both ends,
  // and the last lies just 0.02 head heights below its neighbour, so the hem ends almost flat.
  body.add(
    loft({
      columns: 12,
      rows: 8,
      paint: veil,
      // Follows the back, too: with the head alone, it would swing through her chest when she cries out.
      bones: ["Bip001 Head", "Bip001 Neck", "Bip001 Spine1"],
      rings: [
        { at: [0, middle.y + height * 0.5, -0.07], wide: 0, deep: 0 },
        { at: [0, middle.y + height * 0.3, -0.15], wide: 0.165, deep: 0.072 },
        { at: [0, middle.y - height * 0.6, -0.21], wide: 0.2, deep: 0.045 },
        { at: [0, middle.y - height * 2, -0.3], wide: 0.27, deep: 0.02 },
        { at: [0, middle.y - height * 2.02, -0.3], wide: 0, deep: 0 },
      ],
    }),
  );
}

/** Radii of the trumpets from the ears to the rims, in metres. */
const TRUMPET_RADII = [0.02, 0.024, 0.028, 0.034, 0.048, 0.1];

/** The trumpets rise close to the head and open forwards, out of the view of a camera over her shoulder. */
function addTrumpets(body: Body, { brass, hollow }: Swatches): void {
  const { middle } = headSize(body);
  // Slightly smaller than the brass, 0.096 against 0.1, so the lining and the outer wall don't
  // share one surface and flicker.
  const rim = TRUMPET_RADII[5] - 0.004;
  for (const side of [1, -1]) {
    // One point for each entry of TRUMPET_RADII, as offsets from the middle of the head, with x
    // mirrored by side. The last step goes up by 0.1 and forwards by 0.09, which turns the bell to
    // the front.
    const through: Point[] = [
      [0.12, -0.03, 0],
      [0.185, -0.06, -0.02],
      [0.205, 0.07, -0.06],
      [0.18, 0.23, -0.09],
      [0.15, 0.35, -0.06],
      [0.175, 0.45, 0.03],
    ].map(([x = 0, y = 0, z = 0]): Point => [side * x, middle.y + y, middle.z + z]);
    // Six points are listed, so the fallbacks satisfy the type checker and don't come into play.
    // The indices 5 and 4 must follow if the number of points changes.
    const end = through[5] ?? [0, 0, 0];
    body.add(
      loft({
        columns: 12,
        rows: 10,
        paint: brass,
        bones: ["Bip001 Head"],
        front: [0, 1, 0.2],
        rings: TRUMPET_RADII.map((wide, i) => ({ at: through[i] ?? end, wide })),
      }),
    );
    // Points out of the bell and is left at its full length, so that one whole step back along it
    // lands on the fifth point.
    const into = new Vector3(...end).sub(new Vector3(...(through[4] ?? end)));
    // Level and at right angles to the bell. It would shrink to zero if the bell pointed straight
    // up; the forward lean prevents that.
    const across = new Vector3(0, 1, 0).cross(into).normalize();
    // Cloned because cross changes the vector it is called on, and into is still needed below.
    const upright = into.clone().cross(across).normalize();
    // The inside of the bell, darker with depth.
    body.add({
      columns: 14,
      rows: 4,
      paint: hollow,
      bones: ["Bip001 Head"],
      inwards: true,
      flat: true,
      // Here u goes round the bell and v goes from the rim inwards. The radius is 0.096 at v = 0,
      // about 0.063 at v = 0.5 and 0 at v = 1, so the lining closes to a point inside the tube.
      at: (u, v) =>
        new Vector3(...end)
          .addScaledVector(into, -v)
          .addScaledVector(across, Math.sin(u * Math.PI * 2) * rim * (1 - v) ** 0.6)
          .addScaledVector(upright, Math.cos(u * Math.PI * 2) * rim * (1 - v) ** 0.6),
      uvAt: (u, v) => [u, v],
    });
  }
}

function addRosary(body: Body, { brass, nail }: Swatches): void {
  // Twelve beads fall from height 1.22 to 0.725 and move forwards from 0.13 to 0.284, to stay in
  // front of the widening robe. The sine is zero at both ends, so the string bows sideways by up
  // to 0.05 between them. Beads 0, 4 and 8 are brass.
  for (let i = 0; i < 12; i += 1) {
    addBall(
      body,
      i % 4 === 0 ? brass : nail,
      [-0.1 - Math.sin((i / 11) * Math.PI) * 0.05, 1.22 - i * 0.045, 0.13 + i * 0.014],
      0.017,
      ["Bip001 Pelvis", "Bip001 R Thigh"],
      5,
      4,
    );
  }
  addRoll(body, nail, [0, 1.27, 0], [0.115, 0.095], 0.014, ["Bip001 Spine"]);
  // Carries on just below the last bead, at 0.7, and uses the same bones as the beads, so that
  // string and pendant move together.
  addLock(body, {
    paint: brass,
    bones: ["Bip001 Pelvis", "Bip001 R Thigh"],
    flat: 0.4,
    through: [
      [-0.1, 0.7, 0.3],
      [-0.1, 0.56, 0.32],
    ],
    wide: [0.014, 0.014],
    columns: 4,
    rows: 2,
    blunt: true,
  });
}

/** Irena, who hears confessions: eyes sewn shut, and two brass trumpets in place of her ears. */
export const CATCHER_2002: Figure = {
  id: 2002,
  kind: "monster",
  size: 1.08,
  build: { head: 0.37, neck: 0.2, shoulder: 0.2, hand: 0.34 },
  gait: { bounce: 0.03, sway: 0.02, hipTurn: 5, arms: 0.3, lift: 0.2 },
  clips: [CATCHER_SKILLS[2002], MONSTER_BLOWS[2002]],
  stance: {
    hips: [0, -0.03, 0],
    hipsTurn: [2, 0, 0],
    spine: [3, 0, 0],
    chest: [3, 0, 0],
    neck: [14, 0, 0],
    head: [-4, 0, 14],
    handL: [0.16, 1.42, 0.3],
    handR: [-0.16, 1.42, 0.3],
    elbowL: [1, -0.6, -0.2],
    elbowR: [-1, -0.6, -0.2],
    wristL: [30, 0, -10],
    wristR: [30, 0, 10],
  },
  // Reaches ahead, since she is blind.
  running: {
    hipsTurn: [15, 0, 0],
    spine: [11, 0, 0],
    chest: [6, 0, 0],
    neck: [8, 0, 0],
    head: [-26, 0, 4],
    handL: [0.24, 1.62, 0.66],
    handR: [-0.3, 1.36, 0.5],
    elbowL: [1, -0.4, -0.4],
    elbowR: [-1, -0.4, -0.4],
    wristL: [-18, 0, -10],
    wristR: [-18, 0, 10],
    gripL: 8,
    gripR: 8,
  },
  aura: { edge: "#3f55a8", lamp: "#6f8cff" },
  // Pictures and geometry are made when this is called with a body, not when the module is loaded.
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addVeil(body, swatches);
    addTrumpets(body, swatches);
    addRosary(body, swatches);
  },
};
