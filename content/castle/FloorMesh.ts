/*
 * Holds a triangle mesh as points and index triples, splits it into connected parts, looks up
 * heights and writes it as JSON. The face numbers in a group from `pieces` can go straight to
 * `only`, which builds a smaller mesh and leaves this one as it is. The constructor keeps the
 * given arrays without copying them.
 */
import type { Point } from "../gltf/MeshBuilder.ts";

/** The navigation mesh. Its triangles face upwards. */
export class FloorMesh {
  readonly vertices: readonly Point[];
  readonly faces: readonly (readonly [number, number, number])[];

  constructor(vertices: readonly Point[], faces: readonly (readonly [number, number, number])[]) {
    this.vertices = vertices;
    this.faces = faces;
  }

  /** Groups of faces that are connected by edges, the largest first. */
  pieces(): number[][] {
    const byEdge = new Map<string, number[]>();
    // Sorts the two vertex numbers because neighbours usually run along a shared edge in opposite
    // directions: 7 to 3 and 3 to 7 both become "3,7". Vertices at the same place with different
    // numbers don't connect.
    const edges = (face: number): string[] => {
      const [a, b, c] = this.faces[face] ?? [0, 0, 0];
      return [
        [a, b],
        [b, c],
        [c, a],
      ].map((edge) => edge.toSorted((x, y) => x - y).join());
    };
    this.faces.forEach((_, face) => {
      for (const edge of edges(face)) byEdge.set(edge, [...(byEdge.get(edge) ?? []), face]);
    });
    const seen = new Set<number>();
    const pieces: number[][] = [];
    for (const start of this.faces.keys()) {
      if (seen.has(start)) continue;
      seen.add(start);
      const piece = [start];
      // The loop also visits faces that are appended while it runs, so `piece` is queue and result
      // at once.
      for (const face of piece) {
        for (const next of edges(face).flatMap((edge) => byEdge.get(edge) ?? [])) {
          if (!seen.has(next)) piece.push(next);
          seen.add(next);
        }
      }
      pieces.push(piece);
    }
    return pieces.sort((a, b) => b.length - a.length);
  }

  /** A copy with some of the faces and their vertices. */
  only(faces: readonly number[]): FloorMesh {
    const places = new Map<number, number>();
    const vertices: Point[] = [];
    const place = (vertex: number): number => {
      const known = places.get(vertex);
      if (known !== undefined) return known;
      places.set(vertex, vertices.length);
      // `push` returns the new length, so one less is the index noted above. Vertices are numbered
      // by first use: a face 5, 9, 7 that comes first becomes 0, 1, 2.
      return vertices.push(this.vertices[vertex] ?? [0, 0, 0]) - 1;
    };
    const kept = faces.map((face): [number, number, number] => {
      const [a, b, c] = this.faces[face] ?? [0, 0, 0];
      return [place(a), place(b), place(c)];
    });
    return new FloorMesh(vertices, kept);
  }

  /** Height of the floor at a point, on the face nearest to `y`. Undefined outside the mesh. */
  heightAt(x: number, z: number, y: number): number | undefined {
    let best: number | undefined;
    for (const [ia, ib, ic] of this.faces) {
      const [a, b, c] = [this.vertices[ia], this.vertices[ib], this.vertices[ic]];
      if (!a || !b || !c) continue;
      // Twice the signed area as seen from above. The sign cancels out in `u` and `v`, the weights
      // of `a` and `b`.
      const area = (b[0] - a[0]) * (c[2] - a[2]) - (c[0] - a[0]) * (b[2] - a[2]);
      const u = ((b[0] - x) * (c[2] - z) - (c[0] - x) * (b[2] - z)) / area;
      const v = ((c[0] - x) * (a[2] - z) - (a[0] - x) * (c[2] - z)) / area;
      // The tolerance keeps points on a shared edge from falling between both faces through
      // rounding.
      if (u < -1e-6 || v < -1e-6 || u + v > 1 + 1e-6) continue;
      const height = u * a[1] + v * b[1] + (1 - u - v) * c[1];
      // Decides between floors above each other: with heights 0 and 4 and a `y` of 3.5, the result
      // is 4.
      if (best === undefined || Math.abs(height - y) < Math.abs(best - y)) best = height;
    }
    return best;
  }

  /** The file for the path finder: version 3.1 of the JSON model format. Faces are triangles with a material. */
  toFile(name: string): string {
    const TRIANGLE_WITH_MATERIAL = 2;
    const round = (value: number): number => Math.round(value * 1e4) / 1e4;
    return JSON.stringify({
      metadata: {
        formatVersion: 3.1,
        sourceFile: `${name}.obj`,
        generatedBy: "content/castle",
        vertices: this.vertices.length,
        faces: this.faces.length,
        normals: 0,
        colors: 0,
        uvs: 0,
        materials: 1,
      },
      scale: 1,
      materials: [{ DbgColor: 15658734, DbgIndex: 0, DbgName: "floor" }],
      vertices: this.vertices.flatMap((vertex) => vertex.map(round)),
      morphTargets: [],
      morphColors: [],
      normals: [],
      colors: [],
      uvs: [[]],
      faces: this.faces.flatMap((face) => [TRIANGLE_WITH_MATERIAL, ...face, 0]),
    });
  }
}
