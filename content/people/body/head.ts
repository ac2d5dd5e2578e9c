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
  /** Half the head's width as a share of its height: 0.36 is long and narrow, 0.44 round. */
  wide?: number;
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
    wide: height * body.skull.wide,
    deep: height * body.skull.deep,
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
  const { nose = 0.07, jaw = 0.28, wide = 0.4 } = face;
  body.skull = { wide, deep: 0.42 };
  const { height } = headSize(body);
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
    const soft = (x: number, y: number, radius: number, colour: string, tall = 1): void => {
      brush.save();
      brush.translate(x * width, y * height);
      brush.scale(1, tall);
      const spot = brush.createRadialGradient(0, 0, 0, 0, 0, radius * width);
      spot.addColorStop(0, colour);
      spot.addColorStop(1, colour.replace(/[\d.]+\)$/, "0)"));
      brush.fillStyle = spot;
      brush.fillRect(-radius * width, -radius * width, 2 * radius * width, 2 * radius * width);
      brush.restore();
    };
    // Light falls on brow, nose and chin; temples, cheeks and neck lie in shadow.
    soft(0.5, 0.3, 0.34, "rgba(255,240,215,0.22)", 0.7);
    soft(0.5, 0.93, 0.14, "rgba(255,240,215,0.2)");
    for (const side of [0, 1]) soft(side, 0.66, 0.34, "rgba(120,45,45,0.22)", 1.7);
    soft(0.5, 1.06, 0.45, "rgba(100,35,45,0.2)", 0.25);
    for (const side of [0.435, 0.565]) soft(side, 0.6, 0.055, "rgba(120,45,45,0.3)", 2.4);
    soft(0.5, 0.64, 0.05, "rgba(255,245,225,0.4)", 1.4);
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
  const [x, y] = [width * 0.205, height * 0.52];
  const [wide, high] = [width * 0.125 * eyeSize, height * 0.068 * eyeSize];
  if (face.blush) {
    const blush = brush.createRadialGradient(width * 0.28, height * 0.67, 0, width * 0.28, height * 0.67, width * 0.15);
    blush.addColorStop(0, face.blush);
    blush.addColorStop(1, "rgba(255,255,255,0)");
    brush.fillStyle = blush;
    brush.fillRect(0, height * 0.5, width * 0.5, height * 0.34);
  }
  const shadow = brush.createRadialGradient(x, y - high * 0.4, high * 0.4, x, y - high * 0.4, wide * 1.7);
  shadow.addColorStop(0, "rgba(80,30,50,0.45)");
  shadow.addColorStop(1, "rgba(80,30,50,0)");
  brush.fillStyle = shadow;
  brush.fillRect(0, y - wide * 2, width * 0.5, wide * 4);
  brush.save();
  brush.translate(x, y);
  brush.rotate(degToRad(-eyeTilt));
  const upperLid = (out: number): void => {
    brush.moveTo(-wide, high * 0.3);
    brush.bezierCurveTo(-wide * 0.6, -high * 1.35, wide * 0.45, -high * 1.45, wide * out, -high * 0.12);
  };
  brush.save();
  brush.beginPath();
  upperLid(1);
  brush.bezierCurveTo(wide * 0.6, high * 0.95, -wide * 0.5, high * 1.1, -wide, high * 0.3);
  brush.clip();
  brush.fillStyle = "#f7f2ea";
  brush.fillRect(-wide, -high * 2, wide * 2, high * 4);
  const disc = (radius: number, colour: string, dx = 0, dy = 0): void => {
    brush.fillStyle = colour;
    brush.beginPath();
    brush.ellipse(dx - wide * 0.06, dy - high * 0.1, radius, radius * 1.08, 0, 0, Math.PI * 2);
    brush.fill();
  };
  disc(high * 0.96, "#1d1420");
  disc(high * 0.82, face.eyes);
  disc(high * 0.44, "#0c070e");
  brush.fillStyle = "rgba(40,15,40,0.4)";
  brush.fillRect(-wide, -high * 2, wide * 2, high * 1.25);
  disc(high * 0.25, "#ffffff", high * 0.32, -high * 0.34);
  brush.restore();
  brush.strokeStyle = "#1f1118";
  brush.lineCap = "round";
  brush.lineWidth = high * (lashes ? 0.44 : 0.3);
  brush.beginPath();
  upperLid(lashes ? 1.24 : 1.04);
  brush.stroke();
  brush.strokeStyle = "rgba(70,25,35,0.55)";
  brush.lineWidth = high * 0.13;
  brush.beginPath();
  brush.moveTo(wide * 0.95, 0);
  brush.bezierCurveTo(wide * 0.6, high * 0.98, -wide * 0.4, high * 1.12, -wide * 0.85, high * 0.5);
  brush.stroke();
  brush.restore();
  brush.save();
  brush.translate(x, y - high * 2.1);
  brush.rotate(degToRad(browTilt - eyeTilt));
  brush.fillStyle = face.brows;
  brush.beginPath();
  const thick = height * 0.024 * browWeight;
  brush.moveTo(-wide * 1.0, high * 0.2 + thick * 0.5);
  brush.quadraticCurveTo(-wide * 0.9, high * 0.2 - thick, -wide * 0.2, -high * 0.3 - thick * 0.5);
  brush.quadraticCurveTo(wide * 0.6, -high * 0.5, wide * 1.2, high * 0.35);
  brush.quadraticCurveTo(wide * 0.4, -high * 0.1 + thick * 0.4, -wide * 1.0, high * 0.2 + thick * 0.5);
  brush.fill();
  brush.restore();
}

function paintMouth(brush: Brush, face: Face, width: number, height: number): void {
  const { smile = 0.4, lips = "#b04a52" } = face;
  const [x, y, wide] = [width / 2, height * 0.8, width * 0.14];
  brush.fillStyle = "rgba(90,30,40,0.6)";
  for (const side of [-1, 1]) {
    brush.beginPath();
    brush.ellipse(x + side * width * 0.028, height * 0.69, width * 0.017, height * 0.008, side * 0.3, 0, Math.PI * 2);
    brush.fill();
  }
  const corner = y - smile * height * 0.02;
  brush.fillStyle = lips;
  brush.beginPath();
  brush.moveTo(x - wide, corner);
  brush.quadraticCurveTo(x - wide * 0.4, y - height * 0.026, x, y - height * 0.013);
  brush.quadraticCurveTo(x + wide * 0.4, y - height * 0.026, x + wide, corner);
  brush.quadraticCurveTo(x, y + height * (0.046 + smile * 0.014), x - wide, corner);
  brush.fill();
  brush.fillStyle = "rgba(255,235,230,0.35)";
  brush.beginPath();
  brush.ellipse(x, y + height * (0.014 + smile * 0.005), wide * 0.4, height * 0.006, 0, 0, Math.PI * 2);
  brush.fill();
  brush.strokeStyle = "rgba(50,10,20,0.9)";
  brush.lineCap = "round";
  brush.lineWidth = height * 0.009;
  brush.beginPath();
  brush.moveTo(x - wide * 1.06, corner - smile * height * 0.004);
  brush.quadraticCurveTo(x, y + smile * height * 0.03, x + wide * 1.06, corner - smile * height * 0.004);
  brush.stroke();
}
