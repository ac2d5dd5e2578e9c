import { MathUtils, Vector3 } from "three";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { headSize } from "../body/head.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { sinews } from "../body/sinews.ts";
import type { Brush, Paint } from "../body/Skin.ts";
import { addNeck, addTrunk } from "../body/torso.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import { MONSTER_BLOWS } from "../clips/monsterBlows.ts";
import type { Figure } from "../Figure.ts";
import { addCountsFace } from "./addCountsFace.ts";

const { smoothstep } = MathUtils;

/** A spade centred at (x, y). */
export function spade(brush: Brush, x: number, y: number, size: number, colour: string): void {
  brush.fillStyle = colour;
  brush.beginPath();
  brush.moveTo(x, y - size);
  brush.bezierCurveTo(x + size * 1.3, y, x + size * 0.7, y + size * 0.7, x + size * 0.12, y + size * 0.3);
  brush.lineTo(x + size * 0.3, y + size);
  brush.lineTo(x - size * 0.3, y + size);
  brush.lineTo(x - size * 0.12, y + size * 0.3);
  brush.bezierCurveTo(x - size * 0.7, y + size * 0.7, x - size * 1.3, y, x, y - size);
  brush.fill();
}

const playingCard: Paint = (brush, width, height) => {
  plain("#fbf4e2")(brush, width, height);
  brush.strokeStyle = "#8c1226";
  brush.lineWidth = 1.6;
  brush.strokeRect(4, 4, width - 8, height - 8);
  spade(brush, width / 2, height / 2, width * 0.25, "#140c18");
  for (const [x, y, turn] of [[0.2, 0.14, 0], [0.8, 0.86, Math.PI]] as const) {
    brush.save();
    brush.translate(width * x, height * y);
    brush.rotate(turn);
    spade(brush, 0, 0, width * 0.08, "#140c18");
    brush.restore();
  }
};

/** The light that the cards emit. */
const ownLight: Paint = (brush, width, height) => {
  brush.globalCompositeOperation = "lighter";
  brush.fillStyle = "#2c2822";
  brush.fillRect(-4, -4, width + 8, height + 8);
};

/** Holes along the hem. */
const laceEdge: Paint = (brush, width, height) => {
  brush.fillStyle = "rgba(60,36,56,0.75)";
  for (let i = 0; i < 22; i += 1) {
    for (const [down, size] of [[0.9, 1.3], [0.76, 0.9]] as const) {
      brush.beginPath();
      brush.arc(((i + (down > 0.8 ? 0.5 : 0)) / 22) * width, height * down, size, 0, Math.PI * 2);
      brush.fill();
    }
  }
};

function swatchesOf(body: Body) {
  const { skin } = body;
  const collar = skin.add(100, 50, plain("#7a0e22"), folds(13, 0.5), band(0.9, 1, "#c9a24a"));
  const suit = skin.add(
    140,
    120,
    plain("#1c1626"),
    folds(6, 0.2),
    neckline("#8c1226", "#c9a24a", 0.62, 0.16),
    buttons(5, "#c9a24a", 0.5, 0.2, 0.6, 4),
    strip(0.3, 0.32, "#c9a24a", 0.2, 1),
    strip(0.68, 0.7, "#c9a24a", 0.2, 1),
    band(0.82, 0.88, "#c9a24a"),
  );
  const outside = skin.add(150, 130, plain("#17101f"), folds(12, 0.4), band(0.95, 1, "#c9a24a"), (brush, width, height) => {
    for (let i = 0; i < 7; i += 1) spade(brush, ((i + 0.5) / 7) * width, height * 0.8, 9, "#6a5426");
  });
  const lining = skin.add(110, 110, plain("#8c1226"), folds(10, 0.45));
  const card = skin.glow(skin.keep(skin.add(60, 100, playingCard)), ownLight);
  const hair = skin.add(60, 70, plain("#15111b"), strands(40, "#06040a", "#4a4258"));
  const sleeve = skin.add(60, 90, plain("#1c1626"), folds(5, 0.24), creases(0.5, 0.9), creases(0.74, 0.6), band(0.84, 0.9, "#c9a24a"), band(0.9, 1, "#f0e8dc"));
  const leg = skin.add(50, 60, plain("#241d30"), strip(0.48, 0.52, "#c9a24a"));
  const boot = skin.add(50, 40, plain("#0e0a12"), band(0.1, 0.16, "#c9a24a"));
  const pale = skin.add(24, 24, plain("#b9bccb"));
  const hand = skin.add(50, 50, plain("#b9bccb"), knuckles("#3c3c58", "#e6e8f2", "#3a1430"));
  const throat = skin.add(50, 40, plain("#a3a2b4"), sinews("#4c3c58", "#6a5470", "#d6d8e4", 0.4), band(0.5, 1, "#ddd4cc"), creases(0.8, 0.6));
  const lace = skin.add(70, 40, plain("#ddd4cc"), folds(9, 0.5), laceEdge);
  const nail = skin.add(24, 24, plain("#3a0a16"));
  const ruby = skin.add(24, 24, plain("#e0142e"));
  return { suit, outside, lining, card, hair, sleeve, leg, boot, pale, hand, throat, lace, collar, nail, ruby };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { suit, sleeve, leg, boot, hand, throat, nail }: Swatches): void {
  addNeck(body, throat, 0.052, undefined, -0.035);
  addTrunk(body, { paint: suit, hips: [0.17, 0.135], waist: [0.15, 0.125], chest: [0.24, 0.17], shoulders: [0.3, 0.17] });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.085, 0.062, 0.053, 0.052, 0.055]);
    addHand(body, side, { paint: hand, size: 0.054, fingers: 1.9, claws: nail, bony: true, isClosed: side === "R" });
    addLeg(body, side, leg, [0.13, 0.112, 0.08, 0.078, 0.056]);
    addFoot(body, side, { paint: boot, size: 0.072, shaft: 0.34, shaftWidth: 0.088, long: 1.2 });
  }
}

function addHairAndEars(body: Body, { hair, pale }: Swatches): void {
  const { height, middle } = headSize(body);
  addCap(body, { paint: hair, front: 30, side: -6, back: -46, thick: 0.08, jags: 26, points: 2 });
  for (const side of [1, -1]) {
    addLock(body, {
      paint: pale,
      bones: ["Bip001 Head"],
      flat: 0.4,
      through: [
        [side * 0.12, middle.y - 0.01, 0],
        [side * 0.17, middle.y + 0.05, -0.03],
        [side * 0.2, middle.y + 0.13, -0.06],
      ],
      wide: [0.026, 0.026, 0],
    });
    addLock(body, {
      paint: hair,
      bones: ["Bip001 Head", "Hair0"],
      rows: 7,
      through: [
        [side * 0.06, middle.y + height * 0.46, -0.03],
        [side * 0.12, middle.y + height * 0.55, -0.13],
        [side * 0.16, middle.y + height * 0.34, -0.25],
      ],
      wide: [0.05, 0.05, 0],
    });
  }
}

/**
 * A point of the collar, which stands round the neck like folded wings, highest beside the ears. `u` runs from one end
 * at the throat behind the head to the other.
 */
function collarAt(body: Body, inwards: number): (u: number, v: number) => Vector3 {
  const base = body.rig.bone("Bip001 Neck").at.y;
  return (u, v) => {
    const turn = (u - 0.5) * 300;
    const aside = Math.abs(turn);
    const tall = (0.27 + 0.13 * Math.exp(-(((aside - 84) / 26) ** 2))) * (1 - 0.78 * smoothstep(aside, 92, 150));
    const pleat = 1 + 0.02 * v * Math.cos(u * Math.PI * 26);
    const wide = (0.118 + 0.02 * smoothstep(aside, 90, 150) + 0.17 * v ** 1.6 * (1 - 0.45 * smoothstep(aside, 100, 150)) - inwards) * pleat;
    const angle = MathUtils.degToRad(turn);
    return new Vector3(Math.sin(angle) * wide * 1.1, base - 0.03 + tall * v - 0.03 * v ** 4, -Math.cos(angle) * wide - 0.03 * v);
  };
}

/** A cape from the shoulders to the heels, with a blood-red lining. */
function addCape(body: Body, { outside, lining, collar, ruby }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  const cape = (down: number, u: number, inwards: number): Vector3 => {
    const around = Math.PI + (u - 0.5) * Math.PI * 2 * (0.8 + 0.12 * Math.max(0, 1 - down * 6));
    const wide = 0.12 + 0.18 * Math.sin(Math.min(1, down * 3.2) * Math.PI * 0.5) + 0.2 * down - inwards;
    const wave = 1 + 0.07 * down * Math.cos(u * Math.PI * 18);
    return new Vector3(Math.sin(around) * wide * wave, base + 0.02 - down * (base - 0.12), Math.cos(around) * wide * 0.8 * wave - 0.05 * down);
  };
  const shoulders = ["Bip001 Spine1", "Bip001 Spine", "SkirtBack0", "SkirtBack1"];
  body.add({ columns: 20, rows: 8, paint: outside, bones: shoulders, at: (u, v) => cape(v, u, 0) });
  body.add({ columns: 18, rows: 8, paint: lining, bones: shoulders, inwards: true, at: (u, v) => cape(v, u, 0.012) });
  const standing = { columns: 20, rows: 5, bones: ["Bip001 Spine1"] } as const;
  body.add({ ...standing, paint: outside, at: collarAt(body, 0) });
  body.add({ ...standing, paint: collar, inwards: true, at: collarAt(body, 0.01) });
  addBall(body, ruby, [0, base - 0.05, 0.135], [0.032, 0.04, 0.02], ["Bip001 Spine1"], 8, 6);
}

/** Lace at the throat, in layers. */
function addCravat(body: Body, { lace }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  for (const [i, [top, wide, long]] of ([[-0.1, 0.15, 0.13], [-0.04, 0.13, 0.11], [0.03, 0.11, 0.09]] as const).entries())
    body.add({
      columns: 14,
      rows: 2,
      paint: lace,
      bones: ["Bip001 Spine1"],
      at: (u, v) => {
        const x = (u - 0.5) * wide * (0.7 + 0.5 * v);
        return new Vector3(x, base + top - v * long, 0.128 - i * 0.022 + 0.03 * v + 0.014 * (0.2 + v) * Math.cos(u * Math.PI * 10) - 7 * x * x);
      },
    });
}

/** Width, length and distance of the cards in his hand, in metres. */
const CARD_SIZE = { wide: 0.15, long: 0.25, apart: 0.32 };

function addCards(body: Body, { card }: Swatches): void {
  const hand = body.rig.bone("Bip001 R Hand");
  const along = hand.tip.clone().sub(hand.at).normalize();
  // Between the palm and the closed fingers.
  const held = hand.at.clone().addScaledVector(along, 0.1).add(new Vector3(-along.y, along.x, 0).multiplyScalar(0.045));
  for (let i = 0; i < 5; i += 1) {
    const angle = (i - 2) * CARD_SIZE.apart;
    const [out, aside] = [new Vector3(0, -Math.sin(angle), Math.cos(angle)), new Vector3(0, Math.cos(angle), Math.sin(angle))];
    const at = (u: number, v: number): Vector3 =>
      held.clone().addScaledVector(out, CARD_SIZE.long * (1 - v)).addScaledVector(aside, (u - 0.5) * CARD_SIZE.wide).add(new Vector3((i - 2) * 0.007, 0, 0));
    for (const inwards of [false, true]) body.add({ columns: 1, rows: 1, paint: card, bones: [hand.name], flat: true, inwards, at });
  }
}

/** Count Delecourt, who won the castle: a cape with a high collar, and a hand full of spades. */
export const CATCHER_2004: Figure = {
  id: 2004,
  kind: "monster",
  size: 1.08,
  build: { head: 0.34, neck: 0.11, shoulder: 0.22, hand: 0.3 },
  gait: { bounce: 0.035, sway: 0.02, chestTurn: 8, arms: 0.2, lift: 0.14, push: 26 },
  clips: [CATCHER_SKILLS[2004], MONSTER_BLOWS[2004]],
  stance: {
    hips: [0, -0.03, 0],
    hipsTurn: [0, 0, 0],
    spine: [0, 0, 0],
    chest: [-4, 0, 0],
    neck: [6, 0, 0],
    head: [2, 0, 6],
    shrug: 0,
    jaw: 0,
    handL: [0.6, 1.56, 0.34],
    elbowL: [1, -0.7, -0.3],
    wristL: [-20, 0, 24],
    gripL: 44,
    handR: [-0.3, 1.36, 0.34],
    elbowR: [-1, -0.5, -0.3],
    footL: [0, 0, 0.06],
    footR: [-0.02, 0, -0.04],
    kneeL: [0.15, 0, 1],
    kneeR: [-0.15, 0, 1],
  },
  aura: { edge: "#b01a30", lamp: "#ff2a3c" },
  shape: (body) => {
    addCountsFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndEars(body, swatches);
    addCape(body, swatches);
    addCravat(body, swatches);
    addCards(body, swatches);
  },
};
