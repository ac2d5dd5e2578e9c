/*
 * Assembles one monster from paint and geometry. `swatchesOf` paints every surface once, and the
 * builders after it pick the swatches they need, so leather, iron and steel are shared between
 * parts. Trunk and limbs come from common helpers, while collar, hood, horns and sword are put
 * together from locks, balls and rolls placed relative to bones of the rig. No neck is added:
 * flames rise from the collar below the hood instead. The figure at the end ties the builders to
 * gait, clips and light.
 */
import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, plain, polished, strands, strip } from "../body/cloth.ts";
import { gauntRelief, gauntSkin } from "../body/gauntRelief.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { addHeadShape, headSize } from "../body/head.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addFoot, addHand, addLeg } from "../body/limbs.ts";
import { shadeRelief } from "../body/shadeRelief.ts";
import { sinews } from "../body/sinews.ts";
import type { Paint } from "../body/Skin.ts";
import { addSkirt, addTrunk } from "../body/torso.ts";
import { hammered, tears } from "../body/wounds.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import { monsterScare } from "../clips/monsterClips.ts";
import type { Figure } from "../Figure.ts";
import { glare } from "./burning.ts";

/**
 * Feeds both `gauntSkin`, which shades the mask, and `gauntRelief`, which forms the head in
 * `addHood`, so that painted and modelled features coincide.
 */
const SKULL_SHAPE = { brow: 1.5, cheeks: 1.2, hollow: 1.3, nose: 0.5, hook: 0, chin: 1, wrinkles: 2.2, mouth: -0.6 };

/** A mask of shrunken leather with a mouth that is sewn up. */
const paintMask: Paint = (brush, width, height) => {
  brush.lineCap = "round";
  // Height of the mouth at a distance x from the middle, as a share of the width. Its corners sag:
  // 0.8 of the height at x = 0, 0.84 at x = 0.2. Line and stitches share it, so they stay
  // together.
  const mouth = (x: number): number => height * (0.8 + 0.05 * Math.abs(x) * 4);
  for (const [colour, line] of [["#0c0508", 5], ["rgba(160,110,80,0.35)", 1]] as const) {
    brush.strokeStyle = colour;
    brush.lineWidth = line;
    brush.beginPath();
    // The limit is 0.21 because repeated additions of 0.04 may end slightly above 0.2, which would
    // drop the last point. The thin light line lies 3.4 pixels lower, as the lit lip.
    for (let x = -0.2; x <= 0.21; x += 0.04) brush.lineTo(width * (0.5 + x), mouth(x) + (line > 2 ? 0 : 3.4));
    brush.stroke();
  }
  // Nine slanted stitches reach 0.184 to each side, just short of the corners at 0.2. Each has a
  // wider dark copy one pixel lower as its shadow.
  for (let i = -4; i <= 4; i += 1) {
    const x = i * 0.046;
    for (const [colour, line, down] of [["#0c0508", 3.6, 1], ["#c2a070", 2.2, 0]] as const) {
      brush.strokeStyle = colour;
      brush.lineWidth = line;
      brush.beginPath();
      brush.moveTo(width * (0.5 + x) - 2, mouth(x) - height * 0.045 + down);
      brush.lineTo(width * (0.5 + x) + 3, mouth(x) + height * 0.045 + down);
      brush.stroke();
    }
  }
  // Two seams that hold the mask together.
  brush.strokeStyle = "#c2a070";
  brush.lineWidth = 1.6;
  for (const side of [-1, 1])
    for (let i = 0; i < 9; i += 1) {
      const y = height * (0.08 + i * 0.037);
      brush.beginPath();
      // The seams approach each other on their way down, from 0.2 to 0.136 of the width beside the
      // middle.
      brush.moveTo(width * (0.5 + side * (0.2 - i * 0.008)) - 3, y);
      brush.lineTo(width * (0.5 + side * (0.2 - i * 0.008)) + 3, y + 3);
      brush.stroke();
    }
};

/** His bare chest: ribs under muscles, and two belts that cross on an iron ring. */
const paintChest: Paint = (brush, width, height) => {
  const middle = width / 2;
  brush.lineCap = "round";
  // Draws one curve. The three points are shares, with x counted from the middle line, so a factor
  // `side` is enough to mirror a stroke.
  const stroke = (colour: string, line: number, [x, y]: readonly number[], [bendX, bendY]: readonly number[], [toX, toY]: readonly number[]): void => {
    brush.strokeStyle = colour;
    brush.lineWidth = line;
    brush.beginPath();
    brush.moveTo(middle + x * width, y * height);
    brush.quadraticCurveTo(middle + bendX * width, bendY * height, middle + toX * width, toY * height);
    brush.stroke();
  };
  for (const side of [-1, 1]) {
    // Each dark furrow is followed by a thinner light 0.02 of the height below it, which makes the
    // flesh under it bulge.
    for (const [colour, line, down] of [["rgba(24,8,20,0.5)", 3, 0], ["rgba(236,206,196,0.35)", 1.4, 0.02]] as const) {
      stroke(colour, line, [side * 0.01, 0.29 + down], [side * 0.1, 0.37 + down], [side * 0.17, 0.24 + down]);
      for (let rib = 0; rib < 4; rib += 1) {
        const y = 0.37 + rib * 0.065 + down;
        stroke(colour, line * 0.7, [side * 0.02, y], [side * 0.08, y - 0.02], [side * 0.14, y + 0.05]);
      }
    }
  }
  for (const side of [-1, 1]) {
    // Each belt is drawn twice, and the narrower pass leaves a dark edge of one pixel on both
    // sides. The curves cross the middle line at about 0.32 of the height, which is where the ring
    // below covers the crossing. Move the ring along if these points change.
    for (const [colour, line] of [["#120a0c", 7.5], ["#4a3028", 5.5]] as const) stroke(colour, line, [side * 0.16, 0.02], [0, 0.3], [side * -0.17, 0.68]);
  }
  for (const [colour, radius] of [["#15151c", 7], ["#98a0b2", 5.6], ["#2a2028", 3]] as const) {
    brush.fillStyle = colour;
    brush.beginPath();
    brush.arc(middle, height * 0.32, radius, 0, Math.PI * 2);
    brush.fill();
  }
};

/** Blood that ran down from the tip of the blade, in drops. */
const paintBlood: Paint = (brush, width, height) => {
  brush.lineCap = "round";
  for (const [colour, share] of [["rgba(104,10,12,0.5)", 1], ["rgba(58,2,6,0.55)", 0.55]] as const) {
    brush.strokeStyle = brush.fillStyle = colour;
    // One path, since overlapping strokes would be darker.
    brush.beginPath();
    // The outline starts and ends four pixels outside the picture, so the blood leaves no bare
    // strip along the borders.
    brush.moveTo(-4, height + 4);
    const edge = (x: number): number => height * (0.84 + 0.05 * Math.sin(x * 9) + 0.03 * Math.sin(x * 23));
    for (let i = 0; i <= 14; i += 1) {
      const x = i / 14;
      // Only odd steps carry a drop, which reaches 0.08 to 0.34 of the height beyond the edge. The
      // second, darker layer has drops 0.55 times as long, so the tips of the first stay paler.
      const drop = i % 2 ? height * (0.08 + 0.26 * Math.abs(Math.sin(i * 2.3))) * share : 0;
      brush.quadraticCurveTo(width * (x - 0.036), edge(x) - drop * 0.9, width * x, edge(x) - drop);
      brush.quadraticCurveTo(width * (x + 0.02), edge(x) - drop * 0.9, width * (x + 0.036), edge(x));
    }
    brush.lineTo(width + 4, height + 4);
    brush.fill();
  }
  // These spots keep the fill of the last pass above, the darker one. Their radii cycle through
  // 0.8, 1.5 and 2.2 pixels.
  for (let i = 0; i < 9; i += 1) {
    brush.beginPath();
    brush.arc(((i * 0.618) % 1) * width, height * (0.3 + ((i * 0.381) % 1) * 0.36), 0.8 + (i % 3) * 0.7, 0, Math.PI * 2);
    brush.fill();
  }
};

/**
 * Paints all surfaces. The painters of a swatch work in the order given, later ones over earlier
 * ones, so skin comes first, then wounds, then belts and metal.
 */
function swatchesOf(body: Body) {
  const { skin } = body;
  const clay = { shadow: "8,4,8", light: "214,176,150", slopes: 1.3 };
  const mask = skin.add(180, 200, plain("#57403c"), strands(70, "#3c2a28", "#6e5450"), shadeRelief(gauntSkin(SKULL_SHAPE, 0.37), clay), paintMask);
  // Only the glow draws the eyes; `paintMask` leaves their place empty.
  skin.glow(mask, glare({ apart: 0.185, wide: 0.075, at: 0.52, colours: ["#fff6d0", "#ff8a24", "#b01a08"] }));
  // The buttons sit on the middle of their straps: 0.33 lies halfway between 0.3 and 0.36, and
  // 0.125 between 0.1 and 0.15. Move a strap and its buttons together.
  const flesh = skin.add(
    150,
    130,
    plain("#7c6a72"),
    strands(12, "#56454f", "#98858c"),
    tears(9, "#4a0e18", "#17100f", 26),
    paintChest,
    strip(0.3, 0.36, "#3d2a24", 0, 1),
    strip(0.64, 0.7, "#3d2a24", 0, 1),
    buttons(2, "#c79a4b", 0.33, 0.3, 0.6, 5),
    buttons(2, "#c79a4b", 0.67, 0.3, 0.6, 5),
    // Straps that cross on his back, and a belt.
    strip(0.1, 0.15, "#3d2a24"),
    strip(0.85, 0.9, "#3d2a24"),
    buttons(4, "#c79a4b", 0.125, 0.1, 0.6, 3),
    buttons(4, "#c79a4b", 0.875, 0.1, 0.6, 3),
    band(0.68, 0.8, "#3d2a24"),
  );
  const steel = skin.add(70, 140, polished("#454a57", "#8e98aa", "#eef4ff"), paintBlood);
  const hood = skin.add(110, 90, plain("#241b22"), folds(8, 0.35));
  const apron = skin.add(150, 110, plain("#4a2c24"), folds(8, 0.3), strands(30, "#7a1418", "#5a382c"), band(0.92, 1, "#23130f"));
  // Muscles and wounds are painted along the whole arm; the leather from 0.6 to 0.94 then covers
  // them there, and the two metal bands lie on the leather.
  const arm = skin.add(
    90,
    100,
    plain("#7c6a72"),
    strands(10, "#56454f", "#98858c"),
    sinews("#3a2a34", "#4a2438", "#c2aab0"),
    tears(4, "#4a0e18", "#17100f", 18),
    band(0.6, 0.94, "#3d2a24"),
    creases(0.76, 0.4),
    band(0.66, 0.69, "#c79a4b"),
    band(0.84, 0.87, "#c79a4b"),
  );
  const leg = skin.add(60, 80, plain("#2b242c"), folds(5, 0.3));
  const boot = skin.add(50, 40, plain("#1c1518"), band(0.5, 0.58, "#c79a4b"));
  const tone = skin.add(50, 50, plain("#7c6a72"), knuckles("#33242e", "#b09aa2", "#2a1218"));
  // Charred, with glowing cracks.
  const ember = skin.glow(skin.add(60, 60, plain("#2a1210")), (brush, width, height) => {
    plain("#5a1206")(brush, width, height);
    strands(14, "#1c0402", "#ff7a22")(brush, width, height);
  });
  const iron = skin.add(90, 60, plain("#4e5360"), hammered("#98a0b2", "#6a3418"));
  return { mask, flesh, steel, hood, apron, arm, leg, boot, tone, ember, iron };
}

/**
 * Derived from the return value, so a swatch added there is known to every builder without a
 * second list to maintain.
 */
type Swatches = ReturnType<typeof swatchesOf>;

/**
 * The radii of the trunk are shares of its length, but those of the apron are metres, listed from
 * the top down. Waves grow with the square of the way down, so the waist stays smooth and the hem,
 * 0.27 wide, swings by about 0.02. The last two rings also shape the lining.
 */
function dress(body: Body, { flesh, apron }: Swatches): void {
  addTrunk(body, { paint: flesh, hips: [0.22, 0.19], waist: [0.26, 0.22], chest: [0.38, 0.28], shoulders: [0.43, 0.27], belly: 0.05 });
  addSkirt(body, {
    paint: apron,
    folds: 7,
    waves: 0.08,
    rings: [
      [1.25, 0.18, 0.16],
      [1.05, 0.22, 0.2],
      [0.72, 0.25, 0.24],
      [0.48, 0.27, 0.27],
    ],
  });
}

/** An iron collar with spikes and fire inside. */
function addCollar(body: Body, { steel, ember, iron }: Swatches): void {
  // Every height in the collar counts from the foot of the neck bone, so iron, embers, flames and
  // spikes stay together if the build changes.
  const base = body.rig.bone("Bip001 Neck").at.y;
  addRoll(body, iron, [0, base + 0.01, 0], [0.13, 0.12], 0.045, ["Bip001 Spine1"], { tall: 1.4 });
  addBall(body, ember, [0, base + 0.03, 0], [0.12, 0.05, 0.11], ["Bip001 Spine1"], 12, 5);
  for (let i = 0; i < 5; i += 1) {
    // Five steps of 1.26 make almost exactly one full turn. Each flame bulges outwards to 1.4
    // times its distance and then closes in to 0.3, and every second one is 0.04 taller.
    const angle = i * 1.26 + 0.4;
    const [x, z] = [Math.sin(angle) * 0.05, Math.cos(angle) * 0.05];
    addLock(body, {
      paint: ember,
      bones: ["Bip001 Spine1", "Bip001 Neck"],
      flat: 0.8,
      columns: 5,
      rows: 5,
      through: [
        [x, base + 0.03, z],
        [x * 1.4, base + 0.1, z],
        [x * 0.3, base + 0.17 + (i % 2) * 0.04, z * 0.4],
      ],
      wide: [0.034, 0.024, 0],
    });
  }
  // Nine spikes, 40 degrees apart, run outwards and up from the iron roll to twice their starting
  // distance. The closing width of 0 gives each a point.
  for (let i = 0; i < 9; i += 1) {
    const angle = (i / 9) * Math.PI * 2 + 0.35;
    const [x, z] = [Math.sin(angle), Math.cos(angle)];
    addLock(body, {
      paint: steel,
      bones: ["Bip001 Spine1"],
      flat: 1,
      columns: 5,
      rows: 2,
      through: [
        [x * 0.14, base + 0.02, z * 0.13],
        [x * 0.28, base + 0.08, z * 0.26],
      ],
      wide: [0.03, 0],
    });
  }
}

function addHood(body: Body, { mask, hood }: Swatches): void {
  addHeadShape(body, {
    front: mask,
    back: hood,
    jaw: 0.05,
    grow: 1.04,
    relief: gauntRelief(SKULL_SHAPE),
  });
  // Heights of peak and rags are shares of the head's height, so they follow a change of its size;
  // their distances to the front and side are mostly fixed metres.
  const { height, middle } = headSize(body);
  addCap(body, { paint: hood, front: 26, side: -40, back: -80, thick: 0.14 });
  // The peak leans back as it rises, from -0.02 to -0.2, and is bound to a hair bone as well as
  // the head, so it can swing.
  addLock(body, {
    paint: hood,
    bones: ["Bip001 Head", "Hair0"],
    flat: 0.9,
    columns: 10,
    rows: 8,
    through: [
      [0, middle.y + height * 0.3, -0.02],
      [0, middle.y + height * 0.75, -0.06],
      [0.02, middle.y + height * 1.12, -0.2],
    ],
    wide: [0.14, 0.085, 0.006],
  });
  // Rags that hang from the hood.
  for (let i = 0; i < 8; i += 1) {
    // Eight rags, 45 degrees apart. `front` points outwards at the same angle, so each turns its
    // broad side away from the head. Three lengths alternate, 0.03 apart.
    const angle = (i / 8) * Math.PI * 2;
    const [x, z] = [Math.sin(angle) * 0.11, Math.cos(angle) * 0.11];
    addLock(body, {
      paint: hood,
      bones: ["Bip001 Head"],
      flat: 0.3,
      columns: 5,
      rows: 3,
      front: [Math.sin(angle), 0, Math.cos(angle)],
      through: [
        [x, middle.y - height * 0.34, z],
        [x * 1.06, middle.y - height * 0.56 - (i % 3) * 0.03, z * 1.06],
      ],
      wide: [0.055, 0.004],
    });
  }
}

function addArmsAndLegs(body: Body, { steel, arm, leg, boot, tone, iron }: Swatches): void {
  for (const side of ["L", "R"] as const) {
    addArm(body, side, arm, [0.13, 0.115, 0.085, 0.09, 0.062]);
    // Only the right hand is closed, since `addSword` puts the handle there.
    addHand(body, side, { paint: tone, size: 0.068, fingers: 1.1, bony: true, isClosed: side === "R" });
    addLeg(body, side, leg, [0.14, 0.12, 0.09, 0.088, 0.06]);
    addFoot(body, side, { paint: boot, size: 0.085, shaft: 0.16, shaftWidth: 0.092 });
    // Plate and horn are placed by multiplying the shoulder's x, which keeps its sign, so one set
    // of numbers leads outwards on both sides. Both parts follow collarbone and upper arm, so they
    // go along when the arm is raised.
    const shoulder = body.rig.arm(side).upper;
    addBall(
      body,
      iron,
      [shoulder.at.x * 1.06, shoulder.at.y + 0.05, 0],
      [0.15, 0.09, 0.15],
      [`Bip001 ${side} Clavicle`, shoulder.name],
      12,
      7,
    );
    addLock(body, {
      paint: steel,
      bones: [`Bip001 ${side} Clavicle`, shoulder.name],
      flat: 1,
      columns: 6,
      rows: 3,
      through: [
        [shoulder.at.x * 1.1, shoulder.at.y + 0.1, 0],
        [shoulder.at.x * 1.32, shoulder.at.y + 0.3, -0.02],
      ],
      wide: [0.045, 0],
    });
  }
}

/** A broad sword with a broken end. */
function addSword(body: Body, { steel, boot, iron }: Swatches): void {
  const hand = body.rig.bone("Bip001 R Hand");
  // Direction from the wrist to the tip of the hand. The grip lies 0.12 metres along it, and `at`
  // counts from there: z runs along the sword, `down` across it in the direction of the fingers.
  const along = hand.tip.clone().sub(hand.at).normalize();
  const hold = hand.at.clone().addScaledVector(along, 0.12);
  const at = (z: number, down: number): Point => [hold.x + along.x * down, hold.y + along.y * down, z];
  addLock(body, {
    paint: boot,
    bones: [hand.name],
    flat: 1,
    columns: 6,
    rows: 2,
    front: [0, 1, 0],
    through: [at(-0.2, 0), at(0.13, 0)],
    wide: [0.024, 0.024],
    blunt: true,
  });
  // The guard crosses the handle at z = 0.12, just before the blade begins at 0.13, so no gap
  // shows between them.
  addLock(body, {
    paint: iron,
    bones: [hand.name],
    flat: 1,
    columns: 6,
    rows: 2,
    through: [at(0.12, -0.15), at(0.12, 0.15)],
    wide: [0.026, 0.026],
    blunt: true,
  });
  // Length of the blade across its width, which makes the slanted break: one edge ends at 0.13 +
  // 0.78 = 0.91, the other at 1.13.
  const cut = (u: number): number => 0.78 + 0.22 * u;
  body.add({
    columns: 8,
    rows: 6,
    paint: steel,
    bones: [hand.name],
    flat: true,
    // Goes once round a flat oval for each v, 0.105 to each side and 0.014 thick. At v = 1 the
    // thickness becomes 0, so the two faces meet and close the end.
    at: (u, v) => {
      const angle = u * Math.PI * 2;
      const across = Math.cos(angle) * 0.105;
      const ahead = 0.13 + v * cut((across + 0.105) / 0.21);
      const thick = Math.sin(angle) * 0.014 * (v === 1 ? 0 : 1);
      const point = new Vector3(...at(ahead, across));
      // Thickness is added at right angles to `along` within the x-y plane, hence the swapped
      // components and the minus sign.
      point.x += along.y * thick;
      point.y -= along.x * thick;
      return point;
    },
  });
}


/** Rego the last executioner: a hood that floats over a burning stump, and half of a headsman's sword. */
export const CATCHER_2001: Figure = {
  id: 2001,
  kind: "monster",
  size: 1.06,
  build: { head: 0.36, neck: 0.16, shoulder: 0.3, hand: 0.24 },
  gait: { sway: 0.08, bounce: 0.07 },
  // The blade trails beside him.
  running: { aimR: [-0.3, -0.34, -0.88] },
  // Keeps the blade out of his head.
  clips: [CATCHER_SKILLS[2001], MONSTER_BLOWS[2001], monsterScare({ aimR: [-0.5, 0.8, 0.3] })],
  aura: { edge: "#e05a20", lamp: "#ff6a2a" },
  // The swatches have to exist first, since all five builders take them.
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addCollar(body, swatches);
    addHood(body, swatches);
    addArmsAndLegs(body, swatches);
    addSword(body, swatches);
  },
};
