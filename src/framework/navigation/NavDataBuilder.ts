import { assign } from "../../engine/base/assign.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";

/** A triangle, by the indices of its vertices. */
export interface Face {
  a: number;
  b: number;
  c: number;
}

/** Vertices in the same cell are merged. In cells per metre. */
const PRECISION = 10_000;
const cellOf = ({ x, y, z }: Vector3) => [x, y, z].map((value) => Math.round(value * PRECISION)).join("_");

/** The triangles of a navigation mesh, from which a zone is built. */
export class NavDataBuilder {
  /** @agreed */
  readonly isGeometry = true;

  constructor(
    public vertices: Vector3[],
    public readonly faces: Face[],
  ) {}

  /** Merges equal vertices and removes faces without area. Returns the number of removed vertices. */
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
