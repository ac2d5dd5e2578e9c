import { MathUtils, Vector3 } from "three";
import type { Body, Sheet } from "./Body.ts";
import type { Swatch } from "./Skin.ts";

const { degToRad, radToDeg, clamp } = MathUtils;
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
  const { cheeks = 0, jowls = 0 } = body.skull;
  const narrow = 1 - jaw * low ** 1.4 + cheeks * bump(y, 0, -0.22, 0, 0.3, 1) + jowls * bump(y, 0, -0.66, 0, 0.24, 1);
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
  /** What a jaw takes along when it drops. */
  follows?: Sheet["follows"];
  /** Against the size of an ordinary head. */
  grow?: number;
  /** Heights of the rows, from 1, the crown, to −1. */
  rows?: readonly number[];
  columns?: number;
}

const EVEN = Array.from({ length: 17 }, (_, i) => Math.cos((i / 16) * Math.PI));

/** How far ahead the front of such a head lies at a place that is seen from the front, metres. */
export const faceSurface =
  (body: Body, relief: HeadShape["relief"], grow = 1) =>
  (x: number, y: number): number => {
    const { height, middle, wide, deep } = headSize(body);
    const [side, up] = [Math.abs(x - middle.x) / (wide * grow), (y - middle.y) / (height * 0.5 * grow)];
    return middle.z + deep * grow * Math.sqrt(Math.max(0, 1 - side * side - up * up)) + relief(side, up) * height;
  };

/** Where the skin of such a head is: degrees from its front, and height from 1, the crown, to −1. */
export function skinOf(body: Body, { jaw = 0.3, grow = 1, relief }: Pick<HeadShape, "jaw" | "grow" | "relief">): (around: number, y: number) => Vector3 {
  const { height, middle, wide } = headSize(body);
  return (around, y) => {
    const point = skullPoint(body, around, radToDeg(Math.asin(y)), grow - 1, jaw);
    if (point.z > middle.z) {
      point.z += relief(Math.abs(point.x - middle.x) / (wide * grow), (point.y - middle.y) / (height * 0.5 * grow)) * height;
    }
    return point;
  };
}

/** Degrees to which the front reaches on either side, and where a place of it stands between them. */
export const FRONT = 100;
const aroundFront = (u: number): number => Math.sign(u - 0.5) * Math.abs(2 * u - 1) ** 1.25 * FRONT;

/** Share of a picture's width that a face takes up. */
export const FACE_WIDTH = 2.12;

/** The place on the picture of a face, which is painted as seen from the front. */
export function onFace(body: Body, grow = 1): (u: number, v: number, point: Vector3) => readonly [number, number] {
  const { height, middle, wide } = headSize(body);
  return (_u, _v, point) => [
    clamp(0.5 + (point.x - middle.x) / (wide * grow * FACE_WIDTH), 0, 1),
    clamp(0.5 - (point.y - middle.y) / (height * grow), 0, 1),
  ];
}

/** A bare head, or a mask over one. */
export function addHeadShape(body: Body, head: HeadShape): void {
  const { grow = 1, follows, rows = EVEN, columns = 18 } = head;
  const skin = skinOf(body, head);
  const row = (v: number): number => rows[Math.round(v * (rows.length - 1))] ?? 0;
  const shared = { rows: rows.length - 1, bones: ["Bip001 Head"], joins: "head", ...(follows && { follows }) };
  body.add({ ...shared, columns, paint: head.front, at: (u, v) => skin(aroundFront(u), row(v)), pictureAt: onFace(body, grow) });
  addBackOfHead(body, head, shared);
}

/** From ear to ear behind the face. */
export function addBackOfHead(body: Body, head: HeadShape, shared: Pick<Sheet, "bones" | "follows" | "joins">): void {
  const { grow = 1, rows = EVEN } = head;
  const skin = skinOf(body, head);
  const picture = onFace(body, grow);
  body.add({
    ...shared,
    columns: 5,
    rows: rows.length - 1,
    paint: head.back,
    flat: true,
    at: (u, v) => skin(FRONT + u * (360 - 2 * FRONT), rows[Math.round(v * (rows.length - 1))] ?? 0),
    pictureAt: (u, v, point) => [u, picture(u, v, point)[1]],
  });
}
