import { MathUtils, type Vector3 } from "three";
import type { Body, Sheet } from "./Body.ts";
import { addBackOfHead, FRONT_ANGLE, type HeadShape, headSize, faceProjection, skinSurface } from "./head.ts";
import { type Mouth, mouthLine, openMouthWeights } from "./jaw.ts";
import type { Swatch } from "./Skin.ts";

const { clamp, lerp, smoothstep } = MathUtils;

/** Heights of the mesh's rows above the mouth, denser where bones show. */
const UPPER_ROWS = [1, 0.95, 0.82, 0.66, 0.52, 0.4, 0.3, 0.22, 0.15, 0.09, 0.03, -0.04, -0.11, -0.18, -0.25, -0.31, -0.36, -0.43, -0.5] as const;
/** Heights of the mesh's rows below the mouth. */
const LOWER_ROWS = [-0.5, -0.58, -0.66, -0.73, -0.8, -0.88, -0.95, -1] as const;
/** Distance from the mouth's line within which rows are left out. */
const MOUTH_CLEARANCE = 0.04;
/** Depth to which the lips turn inwards, as a share of the head's height. */
const LIP_DEPTH = 0.035;
/** Depth of the mouth, as a share of the head's height. */
const THROAT_DEPTH = 0.17;

export interface JawedHead extends Omit<HeadShape, "rows" | "weights"> {
  mouth: Mouth;
  inside: Swatch;
  teeth: Swatch;
  /** Lengths of the upper teeth from corner to corner, as shares of the head's height. */
  upper: readonly number[];
  /** Lengths of the lower teeth. */
  lower: readonly number[];
}

/** Angle from the middle of the face to a corner of the mouth, in degrees. */
function cornerOf(skin: ReturnType<typeof skinSurface>, mouth: Mouth, half: number): number {
  let [inside, outside] = [0, 89];
  for (let i = 0; i < 16; i += 1) {
    const middle = (inside + outside) / 2;
    if (skin(middle, mouth.at).x < mouth.wide * half) inside = middle;
    else outside = middle;
  }
  return inside;
}

/** Adds a head whose mouth opens, with lips, teeth that follow their jaw, and a dark throat. */
export function addJawedHead(body: Body, head: JawedHead): void {
  const { front, grow = 1, columns = 20, mouth, inside, teeth, upper, lower } = head;
  const { height, middle, wide } = headSize(body);
  const plain = skinSurface(body, head);
  const bones = ["Bip001 Head"];
  const corner = cornerOf(plain, mouth, wide);
  /** Half of the columns cross the mouth, so that columns end at its corners. */
  const column = (u: number): number => {
    const aside = Math.abs(2 * u - 1) * 2;
    return Math.sign(u - 0.5) * (aside < 1 ? aside * corner : lerp(corner, FRONT_ANGLE, aside - 1));
  };
  /** Rows near the mouth follow its curve. */
  const skin = (around: number, y: number): Vector3 => {
    const bend = mouthLine(mouth, (Math.abs(around) / corner) * mouth.wide) - mouth.at;
    return plain(around, clamp(y + bend * Math.exp(-(((y - mouth.at) / 0.3) ** 2)), -1, 1));
  };
  /** Share by which the mouth opens at a point: 1 in the middle, 0 at the corners. */
  const open = (point: Vector3): number => 1 - smoothstep(Math.abs(point.x) / wide, mouth.wide * 0.75, mouth.wide * 1.02);
  const inner = (around: number): Vector3 => {
    const point = skin(around, mouth.at);
    point.z -= height * LIP_DEPTH * open(point);
    return point;
  };

  const above = [...UPPER_ROWS.filter((y) => y > mouth.at + MOUTH_CLEARANCE), mouth.at];
  const below = [mouth.at, ...LOWER_ROWS.filter((y) => y < mouth.at - MOUTH_CLEARANCE)];
  const [up, down] = [openMouthWeights(body, mouth, false), openMouthWeights(body, mouth, true)];
  for (const [rows, isLower] of [[above, false], [below, true]] as const) {
    const at = (u: number, v: number): Vector3 => {
      const row = Math.round(v * rows.length);
      const y = rows[isLower ? row - 1 : row];
      return y === undefined ? inner(column(u)) : skin(column(u), y);
    };
    body.add({ columns, rows: rows.length, paint: front, bones, smoothGroup: "head", uvAt: faceProjection(body, grow), at, weights: isLower ? down : up });
  }
  const weights: Sheet["weights"] = (point, u, v) => ((point.y - middle.y) / (height * 0.5) < mouth.at ? down : up)(point, u, v);
  addBackOfHead(body, { ...head, rows: [...above, ...below.slice(1)] }, { bones, smoothGroup: "head", weights });

  body.add({
    columns: 8,
    rows: 4,
    paint: inside,
    bones,
    flat: true,
    inwards: true,
    normal: [0, 0, 1],
    // The sides follow the corners of the mouth, which move half as far as the jaw.
    weights: (point, _u, v) => {
      const share = lerp(0.5, v, open(point));
      return [["Bip001 Head", 1 - share], ["Bip001 Jaw", share]];
    },
    at: (u, v) => {
      const point = inner(lerp(-corner, corner, u) * 0.98);
      point.z -= height * 0.01 + height * THROAT_DEPTH * Math.sin(Math.PI * v) * open(point);
      point.y += height * 0.012 * Math.cos(Math.PI * v);
      return point;
    },
  });
  // The lower row of teeth is narrower, since the cheeks close in at the corners of the open mouth.
  for (const [lengths, way, bone, spread] of [[upper, -1, "Bip001 Head", 0.84], [lower, 1, "Bip001 Jaw", 0.66]] as const) {
    // A point of the mesh for each tip, and one between two tips.
    const points = lengths.length * 2;
    for (const inwards of [false, true])
      body.add({
        columns: points,
        rows: 1,
        paint: teeth,
        bones,
        flat: true,
        inwards,
        weights: () => [[bone, 1]],
        at: (u, v) => {
          const i = Math.round(u * points);
          const length = i % 2 ? (lengths[(i - 1) / 2] ?? 0) : 0.008;
          const point = inner(lerp(-corner, corner, u) * spread);
          point.z -= height * (0.012 + 0.01 * Math.cos(u * Math.PI * points) + (way > 0 ? 0.012 : 0));
          point.y += height * way * (length * v - 0.012);
          return point;
        },
      });
  }
}
