import { MathUtils, Vector3 } from "three";
import type { Body, Sheet } from "./Body.ts";
import type { Swatch } from "./Skin.ts";

const { degToRad, radToDeg, clamp } = MathUtils;
/** A Gaussian hill of height 1 at (cx, cy). */
export const gaussian = (x: number, y: number, cx: number, cy: number, sx: number, sy: number): number =>
  Math.exp(-(((x - cx) / sx) ** 2) - ((y - cy) / sy) ** 2);

/** Measures of the head in metres. */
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

/** A point on the bare skull by angles in degrees; 0 is ahead. `out`: distance from the surface, as a share. */
export function skullPoint(body: Body, around: number, up: number, out = 0, jaw = 0.3): Vector3 {
  const { height, middle, wide, deep } = headSize(body);
  const [lon, lat] = [degToRad(around), degToRad(up)];
  const [x, y, z] = [Math.sin(lon) * Math.cos(lat), Math.sin(lat), Math.cos(lon) * Math.cos(lat)];
  const low = clamp(-y, 0, 1);
  const { cheeks = 0, jowls = 0 } = body.skull;
  const narrow = 1 - jaw * low ** 1.4 + cheeks * gaussian(y, 0, -0.22, 0, 0.3, 1) + jowls * gaussian(y, 0, -0.66, 0, 0.24, 1);
  const grow = 1 + out;
  return new Vector3(
    x * wide * narrow * grow,
    y * height * 0.5 * grow,
    (z * deep * (z > 0 ? 1 - low * 0.05 : 1 - low * 0.35) + low * height * 0.06) * grow,
  ).add(middle);
}

export interface HeadShape {
  /** Swatch of the face, painted as seen from the front. */
  front: Swatch;
  back: Swatch;
  jaw?: number;
  /** Depth of the front as a share of the head's height. `side` runs from 0 and `y` from −1 to 1. */
  relief: (side: number, y: number) => number;
  /** Skin weights for jaw and face. */
  weights?: Sheet["weights"];
  /** Scale of the head. */
  grow?: number;
  /** Heights of the mesh's rows, from 1 at the crown to −1. */
  rows?: readonly number[];
  columns?: number;
}

const EVEN_ROWS = Array.from({ length: 17 }, (_, i) => Math.cos((i / 16) * Math.PI));

/** Returns the z of the face's surface for a point seen from the front, in metres. */
export const faceSurface =
  (body: Body, relief: HeadShape["relief"], grow = 1) =>
  (x: number, y: number): number => {
    const { height, middle, wide, deep } = headSize(body);
    const [side, up] = [Math.abs(x - middle.x) / (wide * grow), (y - middle.y) / (height * 0.5 * grow)];
    return middle.z + deep * grow * Math.sqrt(Math.max(0, 1 - side * side - up * up)) + relief(side, up) * height;
  };

/** Returns points of the skin by the angle from the front in degrees, and the height from 1 at the crown to −1. */
export function skinSurface(body: Body, { jaw = 0.3, grow = 1, relief }: Pick<HeadShape, "jaw" | "grow" | "relief">): (around: number, y: number) => Vector3 {
  const { height, middle, wide } = headSize(body);
  return (around, y) => {
    const point = skullPoint(body, around, radToDeg(Math.asin(y)), grow - 1, jaw);
    if (point.z > middle.z) {
      point.z += relief(Math.abs(point.x - middle.x) / (wide * grow), (point.y - middle.y) / (height * 0.5 * grow)) * height;
    }
    return point;
  };
}

/** Angle up to which the front picture covers each side, in degrees. */
export const FRONT_ANGLE = 100;
/** Angle of a column of the front, denser towards the middle. */
const aroundFront = (u: number): number => Math.sign(u - 0.5) * Math.abs(2 * u - 1) ** 1.25 * FRONT_ANGLE;

/** Width of the face's picture in relation to the head. */
export const FACE_WIDTH = 2.12;

/** Maps a point of the head to the picture of its face by a projection from the front. */
export function faceProjection(body: Body, grow = 1): (u: number, v: number, point: Vector3) => readonly [number, number] {
  const { height, middle, wide } = headSize(body);
  return (_u, _v, point) => [
    clamp(0.5 + (point.x - middle.x) / (wide * grow * FACE_WIDTH), 0, 1),
    clamp(0.5 - (point.y - middle.y) / (height * grow), 0, 1),
  ];
}

/** Adds a bare head, or a mask over one. */
export function addHeadShape(body: Body, head: HeadShape): void {
  const { grow = 1, weights, rows = EVEN_ROWS, columns = 18 } = head;
  const skin = skinSurface(body, head);
  const row = (v: number): number => rows[Math.round(v * (rows.length - 1))] ?? 0;
  const shared = { rows: rows.length - 1, bones: ["Bip001 Head"], smoothGroup: "head", ...(weights && { weights }) };
  body.add({ ...shared, columns, paint: head.front, at: (u, v) => skin(aroundFront(u), row(v)), uvAt: faceProjection(body, grow) });
  addBackOfHead(body, head, shared);
}

/** Adds the back of the head from ear to ear. */
export function addBackOfHead(body: Body, head: HeadShape, shared: Pick<Sheet, "bones" | "weights" | "smoothGroup">): void {
  const { grow = 1, rows = EVEN_ROWS } = head;
  const skin = skinSurface(body, head);
  const picture = faceProjection(body, grow);
  body.add({
    ...shared,
    columns: 5,
    rows: rows.length - 1,
    paint: head.back,
    flat: true,
    at: (u, v) => skin(FRONT_ANGLE + u * (360 - 2 * FRONT_ANGLE), rows[Math.round(v * (rows.length - 1))] ?? 0),
    uvAt: (u, v, point) => [u, picture(u, v, point)[1]],
  });
}
