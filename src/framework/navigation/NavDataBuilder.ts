import { assign } from "../../engine/base/assign.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Three vertices by their index. */
export interface Face {
  a: number;
  b: number;
  c: number;
}

/** Vertices that are the same to this part of a metre are one. */
const PRECISION = 10_000;
const cellOf = ({ x, y, z }: Vector3) => [x, y, z].map((value) => Math.round(value * PRECISION)).join("_");

/** The triangles of a floor, on their way from a file to a zone. */
export class NavDataBuilder {
  /** @agreed */
  readonly isGeometry = true;

  constructor(
    public vertices: Vector3[],
    public readonly faces: Face[],
  ) {}

  /** Welds vertices and drops faces that collapse. Returns how many vertices have gone. */
  mergeVertices(): number {
    const before = this.vertices.length;
    const kept: Vector3[] = [];
    const places = new Map<string, number>();
    const merged = this.vertices.map((vertex) => {
      const cell = cellOf(vertex);
      const place = places.get(cell) ?? kept.push(vertex) - 1;
      places.set(cell, place);
      return place;
    });
    for (let i = this.faces.length - 1; i >= 0; i--) {
      const face = this.faces[i];
      const [a, b, c] = [merged[face.a], merged[face.b], merged[face.c]];
      assign(face, { a, b, c });
      if (a === b || b === c || c === a) this.faces.splice(i, 1);
    }
    this.vertices = kept;
    return before - kept.length;
  }
}
