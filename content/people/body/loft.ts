import { CatmullRomCurve3, Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { Sheet } from "./Body.ts";

/** A cross-section: its centre, half width and half depth. */
export interface Ring {
  at: Point;
  wide: number;
  deep?: number;
}

export interface Loft extends Omit<Sheet, "at" | "rows"> {
  rings: readonly Ring[];
  /** Number of rows, by default one for each ring. More rows make the shape rounder. */
  rows?: number;
  /** The direction of `u` = 0.5. */
  front?: Point;
  /** Exponent of the section's superellipse: 2 is an ellipse, more is boxier. */
  square?: number;
  /** Interpolates linearly between the rings. */
  straight?: boolean;
  /** Factor on the distance from the axis. */
  shape?: (u: number, v: number) => number;
}

const power = (value: number, exponent: number): number => Math.sign(value) * Math.abs(value) ** exponent;

/** A lofted surface through cross-sections, for limbs, trunks, skirts and horns. Rings of size 0 close it. */
export function loft(plan: Loft): Sheet {
  const { rings, front = [0, 0, 1], square = 2, straight = false, shape, ...sheet } = plan;
  const rows = plan.rows ?? (rings.length - 1) * (straight ? 1 : 2);
  const last = rings.length - 1;
  const points = rings.map(({ at }) => new Vector3(...at));
  const curve = new CatmullRomCurve3(points, false, "catmullrom", 0.5);
  const size = (i: number): [number, number] => {
    const ring = rings[Math.min(last, Math.max(0, i))];
    return [ring?.wide ?? 0, ring?.deep ?? ring?.wide ?? 0];
  };
  const smooth = (v: number, part: 0 | 1): number => {
    const place = Math.min(last - 1, Math.floor(v * last));
    const share = v * last - place;
    const [a, b, c, d] = [size(place - 1)[part], size(place)[part], size(place + 1)[part], size(place + 2)[part]];
    if (straight) return b + (c - b) * share;
    const value = b + 0.5 * share * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)));
    return Math.max(0, value);
  };
  const centre = (v: number): Vector3 => {
    if (!straight) return curve.getPoint(v);
    const place = Math.min(last - 1, Math.floor(v * last));
    return (points[place] ?? new Vector3()).clone().lerp(points[place + 1] ?? new Vector3(), v * last - place);
  };
  const ahead = new Vector3(...front);
  const frameAt = (v: number): [Vector3, Vector3] => {
    const along = curve.getTangent(v);
    if (along.lengthSq() < 0.5 || Math.abs(along.dot(ahead)) > 0.985)
      along
        .copy(points[last] ?? along)
        .sub(points[0] ?? along)
        .normalize();
    const to = ahead.clone().addScaledVector(along, -ahead.dot(along)).normalize();
    return [to, to.clone().cross(along).normalize()];
  };
  // Skirts and collars fold back, so their sections stay level.
  const level: [Vector3, Vector3] = [new Vector3(0, 0, 1), new Vector3(-1, 0, 0)];
  return {
    ...sheet,
    rows,
    at: (u, v) => {
      const angle = (u - 0.5) * Math.PI * 2;
      const [to, side] = straight ? level : frameAt(v);
      const grow = shape?.(u, v) ?? 1;
      const exponent = 2 / square;
      return centre(v)
        .addScaledVector(side, power(Math.sin(angle), exponent) * smooth(v, 0) * grow)
        .addScaledVector(to, power(Math.cos(angle), exponent) * smooth(v, 1) * grow);
    },
  };
}
