import { MathUtils } from "three";
import { fill } from "./cloth.ts";
import type { Face } from "./Face.ts";
import type { Brush, Paint } from "./Skin.ts";

const { degToRad } = MathUtils;

/** Where things are on the picture of a face, as shares: to each side of its middle, and down from the crown. */
export const FACE = { eyeAside: 0.198, eyeDown: 0.53, browDown: 0.415, noseDown: 0.672, mouthDown: 0.795 } as const;

const STUBBLE = [
  [0.5, 0.9],
  [0.3, 0.85],
  [0.7, 0.85],
  [0.5, 0.74],
] as const;

const clear = (colour: string): string => colour.replace(/[\d.]+\)$/, "0)");

/** A soft spot; place and radius as shares of the width, `tall` stretches it. */
function spot(brush: Brush, x: number, y: number, radius: number, colour: string, tall = 1): void {
  brush.save();
  brush.translate(x, y);
  brush.scale(1, tall);
  const soft = brush.createRadialGradient(0, 0, 0, 0, 0, radius);
  soft.addColorStop(0, colour);
  soft.addColorStop(1, clear(colour));
  brush.fillStyle = soft;
  brush.fillRect(-radius, -radius, 2 * radius, 2 * radius);
  brush.restore();
}

/** Everything but the eyes, which are bodies of their own. */
export function paintFace(face: Face): Paint {
  return (brush, width, height) => {
    fill(brush, width, height, face.skin);
    if (face.stubble) for (const [x, y] of STUBBLE) spot(brush, width * x, height * y, width * 0.25, face.stubble, 0.75);
    paintLight(brush, width, height);
    for (const side of [-1, 1]) {
      brush.save();
      brush.translate(width / 2, 0);
      brush.scale(side, 1);
      paintSide(brush, face, width, height, side);
      brush.restore();
    }
    paintNose(brush, face, width, height);
    paintMouth(brush, face, width, height);
    face.more?.(brush, width, height);
  };
}

/** Runs on from the edges of the face. */
export const paintBackOfHead =
  (skin: string): Paint =>
  (brush, width, height) => {
    fill(brush, width, height, skin);
    // Its shadows, narrowed to the line where it ends.
    brush.scale(60, 1);
    paintLight(brush, height * 0.8, height);
  };

/** Light falls on brow, cheeks and chin; temples, jaw and the hollows round the eyes lie in shadow. Blood shows in the middle. */
function paintLight(brush: Brush, width: number, height: number): void {
  const at = (x: number, y: number, radius: number, colour: string, tall = 1): void =>
    spot(brush, x * width, y * height, radius * width, colour, tall);
  at(0.5, 0.64, 0.46, "rgba(225,80,60,0.15)", 0.4);
  at(0.5, 0.27, 0.32, "rgba(255,240,210,0.34)", 0.6);
  for (const side of [0, 1]) {
    at(side, 0.5, 0.2, "rgba(90,35,50,0.34)", 2.6);
    at(side * 0.78 + 0.11, 0.93, 0.3, "rgba(95,35,50,0.4)", 0.9);
    at(side * 0.44 + 0.28, 0.635, 0.11, "rgba(255,238,212,0.36)", 0.6);
  }
  at(0.5, 1.03, 0.36, "rgba(90,30,45,0.34)", 0.26);
  at(0.5, 0.915, 0.1, "rgba(255,240,215,0.3)", 0.7);
}

/** Brow, hollow of the eye and cheek; x grows outwards from the middle of the face. */
function paintSide(brush: Brush, face: Face, width: number, height: number, side: number): void {
  const { browTilt = 0, browWeight = 1, browLift = 0, eyeSize = 1, blush, age = 0 } = face;
  const [x, y] = [width * FACE.eyeAside, height * FACE.eyeDown];
  if (blush) spot(brush, width * 0.27, height * 0.67, width * 0.14, blush, 0.8);
  spot(brush, x, y - height * 0.02, width * 0.2 * eyeSize, "rgba(92,34,52,0.42)", 0.92);
  spot(brush, width * 0.075, y - height * 0.025, width * 0.06, "rgba(92,34,52,0.3)", 1.3);

  const half = width * 0.135 * (0.5 + eyeSize * 0.5);
  const thick = height * 0.021 * browWeight;
  brush.save();
  brush.translate(x, height * (FACE.browDown - (eyeSize - 1) * 0.06 - (side > 0 ? browLift : 0)));
  brush.rotate(degToRad(-browTilt));
  const arch = (share: number): number => -thick * 1.1 * Math.sin(Math.PI * Math.min(1, share * 0.85 + 0.12)) + (share - 0.5) * 2 * thick * 0.3;
  brush.fillStyle = face.brows;
  brush.beginPath();
  for (let i = 0; i <= 10; i += 1) brush.lineTo(-half + (2.05 * half * i) / 10, arch(i / 10) - thick * (0.75 - 0.6 * (i / 10) ** 2));
  for (let i = 10; i >= 0; i -= 1) brush.lineTo(-half + (2.05 * half * i) / 10, arch(i / 10) + thick * (0.7 - 0.62 * (i / 10)));
  brush.fill();
  brush.clip();
  // Hairs that lie along it.
  brush.strokeStyle = "rgba(20,8,12,0.16)";
  brush.lineWidth = 1;
  for (let i = 0; i < 9; i += 1) {
    const [share, root] = [i / 10, -half + (1.9 * half * i) / 10];
    brush.beginPath();
    brush.moveTo(root, arch(share) + thick * 0.5);
    brush.lineTo(root + half * 0.26, arch(share) - thick * (0.6 - 0.4 * share));
    brush.stroke();
  }
  brush.restore();

  if (age === 0) return;
  brush.lineCap = "round";
  const fold = (alpha: number, line: number, ...points: readonly [number, number, number, number, number, number]): void => {
    const [ax, ay, bx, by, cx, cy] = points;
    brush.strokeStyle = `rgba(85,32,38,${alpha * age})`;
    brush.lineWidth = line;
    brush.beginPath();
    brush.moveTo(ax * width, ay * height);
    brush.quadraticCurveTo(bx * width, by * height, cx * width, cy * height);
    brush.stroke();
  };
  fold(0.55, 2.4, 0.095, 0.675, 0.17, 0.72, 0.185, 0.81);
  fold(0.4, 1.8, 0.1, 0.6, 0.2, 0.645, 0.31, 0.585);
  fold(0.3, 1.6, 0, 0.3, 0.13, 0.285, 0.25, 0.315);
  fold(0.25, 1.4, 0, 0.245, 0.12, 0.232, 0.21, 0.255);
  fold(0.4, 1.4, 0.345, 0.52, 0.38, 0.515, 0.4, 0.5);
  fold(0.4, 1.4, 0.345, 0.545, 0.38, 0.555, 0.4, 0.565);
}

function paintNose(brush: Brush, { noseWide = 1 }: Face, width: number, height: number): void {
  const [x, y] = [width / 2, height * FACE.noseDown];
  const half = width * 0.062 * noseWide;
  for (const side of [-1, 1]) {
    spot(brush, x + side * half * 1.35, y - height * 0.05, half * 0.95, "rgba(120,48,50,0.3)", 2.4);
    spot(brush, x + side * half * 0.62, y + height * 0.012, half * 0.42, "rgba(60,16,26,0.85)", 0.55);
  }
  spot(brush, x, y + height * 0.026, half * 1.4, "rgba(120,44,50,0.26)", 0.45);
  spot(brush, x, y - height * 0.04, half * 0.8, "rgba(255,246,228,0.6)", 0.9);
  spot(brush, x, y - height * 0.13, half * 0.55, "rgba(255,246,228,0.34)", 3);
}

function paintMouth(brush: Brush, face: Face, width: number, height: number): void {
  const { smile = 0.4, smirk = 0, open = 0, mouthWide = 1, lips = "#b04a52" } = face;
  const [x, y, wide] = [width / 2, height * FACE.mouthDown, width * 0.152 * mouthWide];
  // The face's left is the picture's right.
  const corner = (side: number): number => y - (smile * 0.024 + (side > 0 ? smirk * 0.028 : -smirk * 0.008)) * height;
  const [right, left] = [corner(-1), corner(1)];
  const bow = height * (0.02 + open * 0.004);
  const gap = height * 0.06 * open;
  const sag = height * smile * 0.018;
  const line = (lift: number, from: "move" | "line"): void => {
    if (from === "move") brush.moveTo(x - wide, right);
    brush.bezierCurveTo(x - wide * 0.5, y + sag + lift, x + wide * 0.5, y + sag + lift, x + wide, left);
  };
  const back = (lift: number): void => brush.bezierCurveTo(x + wide * 0.55, y + sag + lift, x - wide * 0.55, y + sag + lift, x - wide, right);
  spot(brush, x, y + gap + height * 0.055, wide * 0.9, "rgba(95,30,42,0.4)", 0.34);
  for (const [side, at] of [
    [-1, right],
    [1, left],
  ] as const)
    spot(brush, x + side * wide * 1.08, at, wide * 0.26, "rgba(95,30,42,0.4)");

  brush.fillStyle = lips;
  brush.beginPath();
  brush.moveTo(x - wide, right);
  brush.quadraticCurveTo(x - wide * 0.5, y - bow * 1.25, x - wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x, y - bow * 0.7, x + wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x + wide * 0.5, y - bow * 1.25, x + wide, left);
  back(gap * 1.33 + height * 0.042);
  brush.fill();
  // The upper lip lies in shadow, the lower one catches light.
  brush.fillStyle = "rgba(50,8,24,0.28)";
  brush.beginPath();
  brush.moveTo(x - wide, right);
  brush.quadraticCurveTo(x - wide * 0.5, y - bow * 1.25, x - wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x, y - bow * 0.7, x + wide * 0.16, y - bow * 1.35);
  brush.quadraticCurveTo(x + wide * 0.5, y - bow * 1.25, x + wide, left);
  back(0);
  brush.fill();
  spot(brush, x, y + sag + gap + height * 0.023, wide * 0.42, "rgba(255,236,228,0.5)", 0.26);

  if (gap > 0) {
    brush.save();
    brush.beginPath();
    line(0, "move");
    back(gap * 1.33);
    brush.clip();
    brush.fillStyle = "#3a0d16";
    brush.fillRect(x - wide, y - height * 0.1, wide * 2, height * 0.3);
    if (open > 0.2) {
      brush.fillStyle = "#f6efe2";
      brush.beginPath();
      line(0, "move");
      back(Math.min(gap, height * 0.024) * 1.1);
      brush.fill();
      spot(brush, x, y + sag + gap, wide * 0.5, "rgba(200,80,88,0.95)", 0.32);
    }
    brush.restore();
  }
  brush.strokeStyle = "rgba(58,10,22,0.9)";
  brush.lineCap = "round";
  brush.lineWidth = height * 0.0085;
  brush.beginPath();
  line(0, "move");
  brush.stroke();
}
