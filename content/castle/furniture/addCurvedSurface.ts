import { Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";

/** Size of the area that the texture of a pattern covers, in metres. */
const SQUARE_SIZE = 2;
const MIN_DISTANCE = 0.01;

interface Curve {
  /** Positions of the vertices from left to right, 0 to 1. */
  columns: readonly number[];
  /** Positions of the vertices from the bottom up, 0 to 1. */
  rows: readonly number[];
  /** Size of the pattern in metres. */
  size: readonly [wide: number, high: number];
  at(u: number, v: number): Point;
  /** Brightness at a point, for recesses of carved stone. */
  shade?(u: number, v: number): number;
}

/** A smooth parametric surface. Its front is the side from which it runs from left to right. */
export function addCurvedSurface(mesh: CastleMesh, { columns, rows, size: [wide, high], at, shade = () => 1 }: Curve): void {
  const first = mesh.vertexCount;
  const shades: number[] = [];
  const place = (u: number, v: number): Vector3 => new Vector3(...at(u, v));
  for (const v of rows) {
    for (const u of columns) {
      const across = place(Math.min(1, u + MIN_DISTANCE), v).sub(place(Math.max(0, u - MIN_DISTANCE), v));
      const up = place(u, Math.min(1, v + MIN_DISTANCE)).sub(place(u, Math.max(0, v - MIN_DISTANCE)));
      mesh.vertex(at(u, v), across.cross(up).toArray(), [(u * wide) / SQUARE_SIZE, 1 - (v * high) / SQUARE_SIZE]);
      shades.push(shade(u, v));
    }
  }
  mesh.lattice(first, rows.length, columns.length);
  let next = 0;
  mesh.paint((colour) => void colour.multiplyScalar(shades[next++] ?? 1), first);
}
