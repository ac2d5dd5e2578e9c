import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";

/** Metres of a pattern that its picture holds. */
const SQUARE = 2;
const CLOSE = 0.01;

interface Curve {
  /** Where its corners lie, from left to right and from below up, both from 0 to 1. */
  columns: readonly number[];
  rows: readonly number[];
  /** Metres, for its pattern. */
  size: readonly [wide: number, high: number];
  at(u: number, v: number): Point;
  /** How bright it is there: carved stone is dark where it lies deep. */
  shade?(u: number, v: number): number;
}

/** A surface of any shape, smooth all over, seen from where it runs from left to right. */
export function curved(mesh: CastleMesh, { columns, rows, size: [wide, high], at, shade = () => 1 }: Curve): void {
  const first = mesh.vertexCount;
  const shades: number[] = [];
  const place = (u: number, v: number): Vector3 => new Vector3(...at(u, v));
  for (const v of rows) {
    for (const u of columns) {
      const across = place(Math.min(1, u + CLOSE), v).sub(place(Math.max(0, u - CLOSE), v));
      const up = place(u, Math.min(1, v + CLOSE)).sub(place(u, Math.max(0, v - CLOSE)));
      mesh.vertex(at(u, v), across.cross(up).toArray(), [(u * wide) / SQUARE, 1 - (v * high) / SQUARE]);
      shades.push(shade(u, v));
    }
  }
  mesh.lattice(first, rows.length, columns.length);
  let next = 0;
  mesh.paint((colour) => void colour.multiplyScalar(shades[next++] ?? 1), first);
}
