/*
 * Paints a small set of cloth, skin and glow swatches onto the body's skin, then builds a robed
 * figure with large ears and a lit candle on its head. The swatches have to come first, because
 * the geometry calls take them as their paint. One record of swatches goes to three builders in
 * turn, and each picks out the paints it needs and adds its parts to the same body. Its type is
 * derived from the function that makes it, so a new swatch reaches the builders without a second
 * declaration.
 */
import type { Body } from "../body/Body.ts";
import { band, folds, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { addRoll } from "../body/hat.ts";
import { addHeadShape, gaussian, headSize } from "../body/head.ts";
import { paintedMouthWeights } from "../body/jaw.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import type { Brush, Paint } from "../body/Skin.ts";
import { addNeck, addSkirt, addTrunk } from "../body/torso.ts";
import { SCREAM } from "../clips/scream.ts";
import type { Figure } from "../Figure.ts";
import { sunken } from "./burning.ts";

/** A flame, blue at the wick, pale in its middle and red at its tip. */
function candleFlame(brush: Brush, width: number, height: number): void {
  // Stop 0 is the top edge and so the tip of the flame; stop 1 is the wick. The fill overshoots by
  // 4 pixels on each side, where a canvas gradient simply continues its end colours.
  const light = brush.createLinearGradient(0, 0, 0, height);
  for (const [at, colour] of [[0, "#5a1404"], [0.3, "#e0701a"], [0.62, "#fff0b8"], [0.85, "#ffb040"], [1, "#2a3a8a"]] as const) light.addColorStop(at, colour);
  brush.fillStyle = light;
  brush.fillRect(-4, -4, width + 8, height + 8);
}

const paintFace: Paint = (brush, width, height) => {
  sunken(brush, width, height, 0.6);
  for (const side of [-1, 1]) {
    const x = width * (0.5 + side * 0.2);
    // The last stop has zero alpha, so the socket fades out before the rectangle ends. On the 190
    // by 220 face the outer radius is 32.3 pixels and the rectangle reaches 32.3 sideways and 35.2
    // up and down; a larger radius would show a straight edge.
    const dent = brush.createRadialGradient(x, height * 0.42, width * 0.07, x, height * 0.42, width * 0.17);
    dent.addColorStop(0, "rgba(16,4,12,0.96)");
    dent.addColorStop(1, "rgba(90,50,70,0)");
    brush.fillStyle = dent;
    brush.fillRect(x - width * 0.17, height * 0.26, width * 0.34, height * 0.32);
    // Wax that ran from the eyes.
    for (const [i, long] of [0.2, 0.34, 0.26].entries()) {
      brush.fillStyle = "rgba(20,4,12,0.85)";
      // i - 1 gives -1, 0 and 1, which sets the runs 9.5 pixels apart around the eye on this face.
      // They are drawn before the throat so that the mouth covers the ends of the inner ones.
      brush.fillRect(x + (i - 1) * width * 0.05 - 2, height * 0.45, 3.5, height * long);
    }
  }
  const throat = brush.createRadialGradient(width / 2, height * 0.74, 4, width / 2, height * 0.74, width * 0.24);
  throat.addColorStop(0, "#000000");
  throat.addColorStop(0.7, "#3a0612");
  throat.addColorStop(1, "#7c2030");
  brush.fillStyle = throat;
  brush.beginPath();
  brush.ellipse(width / 2, height * 0.74, width * 0.2, height * 0.17, 0, 0, Math.PI * 2);
  brush.fill();
  brush.fillStyle = "#f3ead8";
  for (let i = 0; i < 12; i += 1) {
    const angle = (i / 12) * Math.PI * 2;
    // Each tooth sits just inside the lip, with a base 12 pixels long across the radius and its
    // point 15 pixels towards the middle. For i = 0 on this face the base is centred on (131.1,
    // 162.8) and the point lies at (116.1, 162.8).
    const [x, y] = [width / 2 + Math.cos(angle) * width * 0.19, height * 0.74 + Math.sin(angle) * height * 0.16];
    brush.beginPath();
    brush.moveTo(x - Math.sin(angle) * 6, y + Math.cos(angle) * 6);
    brush.lineTo(x + Math.sin(angle) * 6, y - Math.cos(angle) * 6);
    brush.lineTo(x - Math.cos(angle) * 15, y - Math.sin(angle) * 15);
    brush.fill();
  }
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const face = skin.add(190, 220, plain("#d6c9c4"), paintFace);
  // A fire deep in its throat.
  skin.glow(face, (brush, width, height) => {
    // The ember is centred a little below the throat, at 0.77 against 0.74, and turns transparent
    // at a radius of 28.5 pixels, well inside the filled rectangle.
    const ember = brush.createRadialGradient(width / 2, height * 0.77, 2, width / 2, height * 0.77, width * 0.15);
    ember.addColorStop(0, "#ffb070");
    ember.addColorStop(0.45, "#c82a1a");
    ember.addColorStop(1, "rgba(60,0,0,0)");
    brush.fillStyle = ember;
    brush.fillRect(width * 0.3, height * 0.6, width * 0.4, height * 0.34);
  });
  const surplice = skin.add(150, 110, plain("#ebe5d6"), folds(11, 0.3), band(0.93, 1, "#b9a878"));
  const cassock = skin.add(120, 90, plain("#8c1426"), folds(10, 0.4), strip(0.49, 0.51, "#4a0712"));
  const hair = skin.add(60, 60, plain("#c9b184"), strands(40, "#8f7648", "#ead9ae"));
  const sleeve = skin.add(60, 70, plain("#ebe5d6"), folds(6, 0.3), band(0.9, 1, "#b9a878"));
  const pale = skin.add(24, 24, plain("#a5949a"));
  const nail = skin.add(24, 24, plain("#4a2028"));
  const wax = skin.add(24, 24, plain("#f2e8cc"));
  const flame = skin.glow(skin.add(24, 30), candleFlame);
  const inner = skin.add(24, 24, plain("#4a1826"));
  return { face, surplice, cassock, hair, sleeve, pale, nail, wax, flame, inner };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { surplice, cassock, sleeve, pale, nail }: Swatches): void {
  addNeck(body, pale, 0.055);
  addTrunk(body, { paint: surplice, hips: [0.22, 0.19], waist: [0.23, 0.2], chest: [0.25, 0.19], shoulders: [0.28, 0.17] });
  addSkirt(body, {
    paint: cassock,
    folds: 8,
    waves: 0.07,
    rings: [
      [1.15, 0.12, 0.12],
      [0.7, 0.24, 0.24],
      [0.2, 0.34, 0.34],
    ],
  });
  // The surplice has to stay outside the cassock: its last ring is 0.34 wide at 0.74, where the
  // cassock measures 0.24 at 0.7. Widen both together, or the red cloth will come through.
  addSkirt(body, {
    paint: surplice,
    folds: 10,
    waves: 0.08,
    rings: [
      [1.38, 0.13, 0.11],
      [1.1, 0.24, 0.22],
      [0.74, 0.34, 0.33],
    ],
  });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.075, 0.08, 0.09, 0.12, 0.15]);
    addHand(body, side, { paint: pale, size: 0.055, fingers: 1.8, claws: nail });
    addLeg(body, side, cassock, [0.08, 0.07, 0.06, 0.05, 0.045]);
    addFoot(body, side, { paint: nail, size: 0.07, shaft: 0.02, shaftWidth: 0.05 });
  }
}

function addHeadAndEars(body: Body, { face, surplice, hair, pale, inner }: Swatches): void {
  addHeadShape(body, {
    front: face,
    back: pale,
    jaw: 0.1,
    weights: paintedMouthWeights(body, -0.48),
    // The dents follow the painting: a painted height h corresponds to 1 - 2h here, so the eyes at
    // 0.42 give 0.16 and the mouth at 0.74 gives -0.48. The mouth weights use the same -0.48, so a
    // mouth that moves has to move in all of these places.
    relief: (side, y) => -0.05 * gaussian(side, y, 0.42, 0.16, 0.22, 0.2) - 0.06 * gaussian(side, y, 0, -0.48, 0.3, 0.26),
  });
  const { middle } = headSize(body);
  addCap(body, { paint: hair, front: 44, side: 8, back: -34, thick: 0.08, jags: -5, points: 14 });
  for (const side of [1, -1]) {
    addLock(body, {
      paint: pale,
      bones: ["Bip001 Head"],
      flat: 0.22,
      columns: 9,
      rows: 8,
      front: [0, 0, 1],
      through: [
        [side * 0.19, middle.y - 0.04, 0],
        [side * 0.36, middle.y + 0.02, -0.03],
        [side * 0.52, middle.y + 0.14, -0.1],
        [side * 0.62, middle.y + 0.3, -0.16],
      ],
      wide: [0.08, 0.17, 0.15, 0],
    });
    // The dark inner ear runs about 0.03 in front of the pale one and narrows to nothing at 0.52,
    // short of the outer tip at 0.62, so a pale rim remains around it.
    addLock(body, {
      paint: inner,
      bones: ["Bip001 Head"],
      flat: 0.14,
      columns: 6,
      rows: 6,
      through: [
        [side * 0.24, middle.y - 0.01, 0.02],
        [side * 0.37, middle.y + 0.04, 0.0],
        [side * 0.52, middle.y + 0.16, -0.07],
      ],
      wide: [0.04, 0.1, 0],
    });
  }
  // The collar takes its height from the neck bone but is bound to the chest bone, so it stays put
  // when the head turns.
  addRoll(body, surplice, [0, body.rig.bone("Bip001 Neck").at.y + 0.01, 0], [0.14, 0.13], 0.05, ["Bip001 Spine1"], {
    bumps: 0.3,
    tall: 0.6,
    columns: 26,
  });
}

function addCandle(body: Body, { wax, flame }: Swatches): void {
  const { height, middle } = headSize(body);
  addLock(body, {
    paint: wax,
    bones: ["Bip001 Head"],
    flat: 1,
    columns: 8,
    rows: 3,
    through: [
      [0, middle.y + height * 0.48, -0.02],
      [0.005, middle.y + height * 0.86, -0.02],
    ],
    wide: [0.055, 0.042],
    blunt: true,
  });
  // The flame repeats the x and z of the candle's upper end and hangs on the same bone, so it
  // stays over the wax as the head tilts. Move one and the other has to follow.
  addBall(body, flame, [0.005, middle.y + height * 1.0, -0.02], [0.03, 0.065, 0.03], ["Bip001 Head"], 7, 6);
}

/** A choirboy without eyes: ears like sails, a candle on the crown, and a mouth that is always open. */
export const CREATURE_3002: Figure = {
  id: 3002,
  kind: "monster",
  size: 0.58,
  build: { head: 0.58, neck: 0.06, shoulder: 0.19, torso: 0.6 },
  gait: { period: 0.86, lift: 0.36, bounce: 0.07, arms: 0.2 },
  clips: [SCREAM],
  aura: { edge: "#7a1a28" },
  shape: (body) => {
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHeadAndEars(body, swatches);
    addCandle(body, swatches);
  },
};
