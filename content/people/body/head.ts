import { MathUtils, Vector3 } from "three";
import type { Body } from "./Body.ts";
import { fill } from "./cloth.ts";
import type { Brush, Paint, Swatch } from "./Skin.ts";

export interface Face {
  skin: string;
  eyes: string;
  brows: string;
  lips?: string;
  /** 1 is ordinary. */
  eyeSize?: number;
  /** Degrees; positive lifts the outer corners. */
  eyeTilt?: number;
  /** Degrees; positive looks stern. */
  browTilt?: number;
  browWeight?: number;
  lashes?: boolean;
  blush?: string;
  /** A smile, or its opposite; −1 to 1. */
  smile?: number;
  /** Shares of the head's height: how far the nose stands out, how narrow the chin is. */
  nose?: number;
  jaw?: number;
  /** Painted last. */
  more?: Paint;
}

const { degToRad, clamp } = MathUtils;
/** A smooth hill of height 1 at (cx, cy). */
export const bump = (x: number, y: number, cx: number, cy: number, sx: number, sy: number): number =>
  Math.exp(-(((x - cx) / sx) ** 2) - ((y - cy) / sy) ** 2);

/** Sizes of the head on this body, in metres. */
export function headSize(body: Body): { chin: Vector3; height: number; middle: Vector3; wide: number; deep: number } {
  const { at, tip } = body.rig.bone("Bip001 Head");
  const height = tip.y - at.y;
  return {
    chin: at,
    height,
    wide: height * 0.37,
    deep: height * 0.4,
    middle: new Vector3(0, at.y + height * 0.5, height * 0.04),
  };
}

/** A point of the bare skull; angles in degrees, 0 looks ahead. `out` moves it outwards, as a share. */
export function skullPoint(body: Body, around: number, up: number, out = 0, jaw = 0.3): Vector3 {
  const { height, middle, wide, deep } = headSize(body);
  const [lon, lat] = [degToRad(around), degToRad(up)];
  const [x, y, z] = [Math.sin(lon) * Math.cos(lat), Math.sin(lat), Math.cos(lon) * Math.cos(lat)];
  const low = clamp(-y, 0, 1);
  const narrow = 1 - jaw * low ** 1.4;
  const grow = 1 + out;
  return new Vector3(
    x * wide * narrow * grow,
    y * height * 0.5 * grow,
    (z * deep * (z > 0 ? 1 - low * 0.05 : 1 - low * 0.35) + low * height * 0.06) * grow,
  ).add(middle);
}

export interface HeadShape {
  /** Painted as seen from the front. */
  front: Swatch;
  back: Swatch;
  jaw?: number;
  /** How far the front stands out, as a share of the head's height; `side` and `y` run from 0 and −1 to 1. */
  relief: (side: number, y: number) => number;
  /** Pulls the lower face along when the mouth opens. */
  bones?: readonly string[];
  /** Against the size of an ordinary head. */
  grow?: number;
}

/** A bare head, or a mask over one. */
export function addHeadShape(body: Body, head: HeadShape): void {
  const { height, middle, wide } = headSize(body);
  const { jaw = 0.3, grow = 1, relief, bones = ["Bip001 Head"] } = head;
  const facePoint = (around: number, up: number): Vector3 => {
    const point = skullPoint(body, around, up, grow - 1, jaw);
    if (point.z > middle.z) {
      point.z += relief(Math.abs(point.x - middle.x) / (wide * grow), (point.y - middle.y) / (height * 0.5 * grow)) * height;
    }
    return point;
  };
  const spread = (u: number): number => Math.sign(u - 0.5) * Math.abs(2 * u - 1) ** 1.25;
  body.add({
    columns: 18,
    rows: 16,
    paint: head.front,
    bones,
    joins: "head",
    at: (u, v) => facePoint(spread(u) * 100, 90 - v * 180),
    pictureAt: (_u, _v, point) => [
      clamp(0.5 + (point.x - middle.x) / (wide * grow * 2.12), 0, 1),
      clamp(0.5 - (point.y - middle.y) / (height * grow), 0, 1),
    ],
  });
  body.add({
    columns: 7,
    rows: 16,
    paint: head.back,
    bones,
    joins: "head",
    flat: true,
    at: (u, v) => facePoint(100 + u * 160, 90 - v * 180),
  });
}

export function addHead(body: Body, face: Face): void {
  const { height } = headSize(body);
  const { nose = 0.075, jaw = 0.3 } = face;
  const front = body.skin.add(184, 232, paintFace(face));
  body.skin.face = front;
  const back = body.skin.add(24, 24, (brush, w, h) => fill(brush, w, h, face.skin));
  addHeadShape(body, {
    front,
    back,
    jaw,
    relief: (side, y) =>
      nose * (bump(side, y, 0, -0.26, 0.16, 0.15) + 0.45 * bump(side, y, 0, -0.05, 0.11, 0.26)) -
      0.04 * bump(side, y, 0.4, -0.02, 0.24, 0.15) +
      0.014 * bump(side, y, 0.4, 0.24, 0.4, 0.12) +
      0.02 * bump(side, y, 0.55, -0.3, 0.25, 0.2) +
      0.016 * bump(side, y, 0, -0.55, 0.22, 0.09) +
      0.03 * bump(side, y, 0, -0.86, 0.28, 0.16),
  });
  for (const side of [1, -1]) {
    const ear = skullPoint(body, 92 * side, -6);
    body.add({
      columns: 6,
      rows: 4,
      paint: back,
      bones: ["Bip001 Head"],
      flat: true,
      at: (u, v) => {
        const [a, b] = [u * Math.PI * 2, v * Math.PI];
        return new Vector3(
          Math.cos(b) * height * 0.035 * side,
          Math.cos(a) * Math.sin(b) * height * 0.1,
          Math.sin(a) * Math.sin(b) * height * 0.055,
        ).add(ear);
      },
    });
  }
}

function paintFace(face: Face): Paint {
  return (brush, width, height) => {
    fill(brush, width, height, face.skin);
    const glow = brush.createRadialGradient(width / 2, height * 0.5, width * 0.2, width / 2, height * 0.5, width * 0.75);
    glow.addColorStop(0, "rgba(255,235,210,0.14)");
    glow.addColorStop(1, "rgba(130,50,50,0.2)");
    brush.fillStyle = glow;
    brush.fillRect(-4, -4, width + 8, height + 8);
    for (const side of [-1, 1]) {
      brush.save();
      brush.translate(width / 2, 0);
      brush.scale(side, 1);
      paintSide(brush, face, width, height);
      brush.restore();
    }
    paintMouth(brush, face, width, height);
    face.more?.(brush, width, height);
  };
}

/** One eye with its brow and cheek; x grows outwards from the middle of the face. */
function paintSide(brush: Brush, face: Face, width: number, height: number): void {
  const { eyeSize = 1, eyeTilt = 4, browTilt = 0, browWeight = 1, lashes = false } = face;
  const [x, y] = [width * 0.195, height * 0.515];
  const [wide, high] = [width * 0.105 * eyeSize, height * 0.052 * eyeSize];
  if (face.blush) {
    const blush = brush.createRadialGradient(width * 0.27, height * 0.64, 0, width * 0.27, height * 0.64, width * 0.13);
    blush.addColorStop(0, face.blush);
    blush.addColorStop(1, "rgba(255,255,255,0)");
    brush.fillStyle = blush;
    brush.fillRect(0, height * 0.5, width * 0.5, height * 0.3);
  }
  const shadow = brush.createRadialGradient(x, y, high * 0.4, x, y, wide * 1.9);
  shadow.addColorStop(0, "rgba(80,30,50,0.34)");
  shadow.addColorStop(1, "rgba(80,30,50,0)");
  brush.fillStyle = shadow;
  brush.fillRect(0, y - wide * 2, width * 0.5, wide * 4);
  brush.save();
  brush.translate(x, y);
  brush.rotate(degToRad(-eyeTilt));
  brush.save();
  brush.beginPath();
  brush.moveTo(-wide, high * 0.25);
  brush.quadraticCurveTo(-wide * 0.2, -high * 1.75, wide, -high * 0.1);
  brush.quadraticCurveTo(wide * 0.2, high * 1.5, -wide, high * 0.25);
  brush.clip();
  brush.fillStyle = "#f3ece2";
  brush.fillRect(-wide, -high * 2, wide * 2, high * 4);
  const disc = (radius: number, colour: string, dx = 0, dy = 0): void => {
    brush.fillStyle = colour;
    brush.beginPath();
    brush.ellipse(dx - wide * 0.04, dy - high * 0.05, radius, radius * 1.1, 0, 0, Math.PI * 2);
    brush.fill();
  };
  disc(high * 1.05, "#1d1420");
  disc(high * 0.9, face.eyes);
  disc(high * 0.5, "#120c14");
  disc(high * 0.24, "#ffffff", high * 0.32, -high * 0.4);
  brush.fillStyle = "rgba(40,15,40,0.35)";
  brush.fillRect(-wide, -high * 2, wide * 2, high * 1.35);
  brush.restore();
  brush.strokeStyle = "#24141c";
  brush.lineCap = "round";
  brush.lineWidth = high * (lashes ? 0.5 : 0.34);
  brush.beginPath();
  brush.moveTo(-wide, high * 0.25);
  brush.quadraticCurveTo(-wide * 0.2, -high * 1.75, wide * (lashes ? 1.22 : 1.04), -high * (lashes ? 0.5 : 0.1));
  brush.stroke();
  brush.restore();
  brush.save();
  brush.translate(x, y - high * 2.5);
  brush.rotate(degToRad(browTilt - eyeTilt));
  brush.strokeStyle = face.brows;
  brush.lineCap = "round";
  brush.lineWidth = height * 0.017 * browWeight;
  brush.beginPath();
  brush.moveTo(-wide * 0.95, high * 0.3);
  brush.quadraticCurveTo(0, -high * 0.6, wide * 1.15, high * 0.25);
  brush.stroke();
  brush.restore();
}

function paintMouth(brush: Brush, face: Face, width: number, height: number): void {
  const { smile = 0.4, lips = "#b8565c" } = face;
  const [x, y, wide] = [width / 2, height * 0.785, width * 0.118];
  brush.fillStyle = "rgba(90,35,45,0.4)";
  for (const side of [-1, 1]) {
    brush.beginPath();
    brush.ellipse(x + side * width * 0.026, height * 0.682, width * 0.015, height * 0.007, 0, 0, Math.PI * 2);
    brush.fill();
  }
  const corner = y - smile * height * 0.014;
  brush.fillStyle = lips;
  brush.beginPath();
  brush.moveTo(x - wide, corner);
  brush.quadraticCurveTo(x - wide * 0.4, y - height * 0.02, x, y - height * 0.01);
  brush.quadraticCurveTo(x + wide * 0.4, y - height * 0.02, x + wide, corner);
  brush.quadraticCurveTo(x, y + height * (0.035 + smile * 0.01), x - wide, corner);
  brush.fill();
  brush.strokeStyle = "rgba(60,15,25,0.8)";
  brush.lineWidth = height * 0.007;
  brush.beginPath();
  brush.moveTo(x - wide, corner);
  brush.quadraticCurveTo(x, y + smile * height * 0.022, x + wide, corner);
  brush.stroke();
}
