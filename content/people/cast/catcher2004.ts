import { MathUtils, Vector3 } from "three";
import { addHead } from "../body/addHead.ts";
import type { Body } from "../body/Body.ts";
import { band, buttons, creases, folds, neckline, plain, strands, strip } from "../body/cloth.ts";
import { addBall, addCap, addLock } from "../body/hair.ts";
import { headSize } from "../body/head.ts";
import { knuckles } from "../body/knuckles.ts";
import { addArm, addFoot, addHand, addLeg, SIDES } from "../body/limbs.ts";
import { loft } from "../body/loft.ts";
import { sinews } from "../body/sinews.ts";
import type { Brush, Paint } from "../body/Skin.ts";
import { addNeck, addTrunk } from "../body/torso.ts";
import { CATCHER_SKILLS } from "../clips/catcherSkills.ts";
import type { Figure } from "../Figure.ts";
import { burningIris, glimmer, sunken } from "./burning.ts";

const { smoothstep } = MathUtils;

/** A spade with its middle at (x, y). */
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
  plain("#e9dfc8")(brush, width, height);
  brush.strokeStyle = "#7a1020";
  brush.lineWidth = 3;
  brush.strokeRect(4, 4, width - 8, height - 8);
  spade(brush, width / 2, height / 2, width * 0.24, "#17101c");
};

/** The chin's shadow on the throat. */
const underChin: Paint = (brush, width, height) => {
  const shadow = brush.createLinearGradient(0, height * 0.2, 0, height * 0.75);
  shadow.addColorStop(0, "rgba(36,20,48,0.5)");
  shadow.addColorStop(1, "rgba(36,20,48,0.12)");
  brush.fillStyle = shadow;
  brush.fillRect(-4, -4, width + 8, height + 8);
};

function addFace(body: Body): void {
  const { skin } = body;
  addHead(body, {
    skin: "#c9ccd8",
    eyes: "#ff2a3c",
    brows: "#120c18",
    lips: "#7d5560",
    wide: 0.36,
    jaw: 0.34,
    cheeks: 0.08,
    jowls: 0.04,
    nose: 0.13,
    noseWide: 1.05,
    eyeSize: 0.94,
    eyeTilt: 15,
    lids: 0.88,
    browTilt: 27,
    browWeight: 2.5,
    smile: 1.1,
    mouthWide: 1.5,
    age: 0.8,
    more: (brush, width, height) => {
      sunken(brush, width, height, 0.5);
      for (const side of [-1, 1]) {
        // Hollow cheeks, and eyes that haven't slept for centuries.
        for (const [x, y, radius, dark] of [
          [0.28, 0.74, 0.13, 0.5],
          [0.2, 0.53, 0.17, 0.6],
        ] as const) {
          const hollow = brush.createRadialGradient(width * (0.5 + side * x), height * y, 0, width * (0.5 + side * x), height * y, width * radius);
          hollow.addColorStop(0, `rgba(36,20,48,${dark})`);
          hollow.addColorStop(1, "rgba(36,20,48,0)");
          brush.fillStyle = hollow;
          brush.fillRect(0, 0, width, height);
        }
      }
      brush.fillStyle = "#120c18";
      brush.beginPath();
      brush.moveTo(width * 0.43, height * 0.88);
      brush.quadraticCurveTo(width * 0.5, height * 0.86, width * 0.57, height * 0.88);
      brush.lineTo(width * 0.5, height);
      brush.fill();
      brush.fillStyle = "#ffffff";
      for (const x of [0.415, 0.585]) {
        brush.beginPath();
        brush.moveTo(width * (x - 0.024), height * 0.806);
        brush.lineTo(width * (x + 0.024), height * 0.806);
        brush.lineTo(width * x, height * 0.885);
        brush.fill();
      }
    },
  });
  if (skin.face) skin.glow(skin.face, glimmer("rgba(176,16,40,0.3)", 0.2, 0.52, 0.15));
  if (skin.eyes) skin.glow(skin.eyes, burningIris(["#ffffff", "#ff3048", "#8a081c"], { radius: 0.12 }));
}

function swatchesOf(body: Body) {
  const { skin } = body;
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
  const card = skin.add(56, 80, playingCard);
  const hair = skin.add(60, 70, plain("#15111b"), strands(40, "#06040a", "#4a4258"));
  const sleeve = skin.add(60, 90, plain("#1c1626"), folds(5, 0.24), creases(0.5, 0.9), creases(0.74, 0.6), band(0.84, 0.9, "#c9a24a"), band(0.9, 1, "#f0e8dc"));
  const leg = skin.add(50, 60, plain("#241d30"), strip(0.48, 0.52, "#c9a24a"));
  const boot = skin.add(50, 40, plain("#0e0a12"), band(0.1, 0.16, "#c9a24a"));
  const pale = skin.add(24, 24, plain("#b9bccb"));
  const hand = skin.add(50, 50, plain("#b9bccb"), knuckles("#3c3c58", "#e6e8f2", "#3a1430"));
  const throat = skin.add(50, 40, plain("#a3a2b4"), sinews("#4c3c58", "#6a5470", "#d6d8e4", 0.4), underChin);
  const nail = skin.add(24, 24, plain("#3a0a16"));
  const ruby = skin.add(24, 24, plain("#e0142e"));
  return { suit, outside, lining, card, hair, sleeve, leg, boot, pale, hand, throat, nail, ruby };
}

type Swatches = ReturnType<typeof swatchesOf>;

function dress(body: Body, { suit, sleeve, leg, boot, hand, throat, nail }: Swatches): void {
  addNeck(body, throat, 0.049);
  addTrunk(body, { paint: suit, hips: [0.17, 0.135], waist: [0.15, 0.125], chest: [0.24, 0.17], shoulders: [0.3, 0.17] });
  for (const [side] of SIDES) {
    addArm(body, side, sleeve, [0.085, 0.062, 0.053, 0.052, 0.055]);
    addHand(body, side, { paint: hand, size: 0.054, fingers: 1.9, claws: nail, bony: true, isClosed: side === "R" });
    addLeg(body, side, leg, [0.105, 0.085, 0.064, 0.06, 0.045]);
    addFoot(body, side, { paint: boot, size: 0.068, shaft: 0.26, shaftWidth: 0.075, long: 1.2 });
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

/** The cape: from a collar higher than the head down to the heels; blood red within. */
function addCape(body: Body, { outside, lining, ruby }: Swatches): void {
  const base = body.rig.bone("Bip001 Neck").at.y;
  const cape = (v: number, u: number, inwards: number): Vector3 => {
    const aside = Math.abs(u * 2 - 1);
    const open = v < 0.25 ? 0.92 : 0.8 + 0.12 * Math.max(0, 1 - (v - 0.25) * 8);
    const around = Math.PI + (u - 0.5) * Math.PI * 2 * open;
    // The collar rises from the throat to a point behind each ear.
    const up = v < 0.25 ? (1 - v * 4) * (1 - 0.9 * smoothstep(aside, 0.5, 1)) : 0;
    const down = Math.max(0, (v - 0.25) / 0.75);
    const wide = 0.13 + 0.17 * Math.sin(Math.min(1, down * 3.2) * Math.PI * 0.5) + 0.2 * down + up * 0.16 - inwards;
    const wave = 1 + 0.07 * down * Math.cos(u * Math.PI * 18);
    const point = 0.15 * up * (0.6 - 0.4 * Math.cos(aside * Math.PI * 2));
    return new Vector3(
      Math.sin(around) * wide * wave,
      base + 0.02 + up * 0.3 + point - down * (base - 0.12),
      Math.cos(around) * wide * 0.8 * wave - 0.05 * down - up * 0.02,
    );
  };
  const shoulders = ["Bip001 Spine1", "Bip001 Spine", "SkirtBack0", "SkirtBack1"];
  body.add({ columns: 26, rows: 12, paint: outside, bones: shoulders, at: (u, v) => cape(v, u, 0) });
  body.add({ columns: 26, rows: 12, paint: lining, bones: shoulders, inwards: true, at: (u, v) => cape(v, u, 0.012) });
  addBall(body, ruby, [0, base - 0.06, 0.14], [0.04, 0.05, 0.025], ["Bip001 Spine1"], 8, 6);
}

/** A fan of cards in the closed hand. */
function addCards(body: Body, { card }: Swatches): void {
  const hand = body.rig.bone("Bip001 R Hand");
  const along = hand.tip.clone().sub(hand.at).normalize();
  // Between the palm and the fingers that lie over it.
  const held = hand.at.clone().addScaledVector(along, 0.1).add(new Vector3(-along.y, along.x, 0).multiplyScalar(0.045));
  for (let i = 0; i < 5; i += 1) {
    const angle = (i - 2) * 0.34;
    const [dy, dz] = [-Math.sin(angle), Math.cos(angle)];
    body.add(
      loft({
        columns: 4,
        rows: 3,
        paint: card,
        bones: [hand.name],
        straight: false,
        square: 2,
        front: [0, dz, -dy],
        flat: true,
        pictureAt: (u, v) => [u < 0.5 ? u * 2 : 2 - u * 2, v],
        rings: [0.02, 0.021, 0.27, 0.271].map((out, k) => ({
          at: [held.x + (i - 2) * 0.007, held.y + dy * out, held.z + dz * out] as const,
          wide: k % 3 ? 0.004 : 0,
          deep: k % 3 ? 0.075 : 0,
        })),
      }),
    );
  }
}

/** Count Delecourt, who won the castle: a cape that stands up like wings, and a hand full of spades. */
export const CATCHER_2004: Figure = {
  id: 2004,
  kind: "monster",
  size: 1.08,
  build: { head: 0.34, neck: 0.11, shoulder: 0.22, hand: 0.3 },
  gait: { bounce: 0.035, sway: 0.02, chestTurn: 8, arms: 0.2, lift: 0.14, push: 26 },
  clips: [CATCHER_SKILLS[2004]],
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
    addFace(body);
    const swatches = swatchesOf(body);
    dress(body, swatches);
    addHairAndEars(body, swatches);
    addCape(body, swatches);
    addCards(body, swatches);
  },
};
