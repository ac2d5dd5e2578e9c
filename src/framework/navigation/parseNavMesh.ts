import { Vector3 } from "../../engine/space/Vector3.ts";
import { type Face, NavDataBuilder } from "./NavDataBuilder.ts";

/** A navigation mesh as its file stores it. */
export interface NavMeshFile {
  /** x, y and z of each vertex, in metres. */
  vertices: number[];
  /** For each face: a type whose bits say what follows, its vertices, and further data. */
  faces: number[];
  uvs?: readonly unknown[][];
}

// Bits of a face's type.
const QUAD = 0;
const MATERIAL = 1;
const UVS = 3;
const NORMAL = 4;
const NORMALS = 5;
const COLOUR = 6;
const COLOURS = 7;

export function isBitSet(value: number, bit: number): boolean {
  return (value & (1 << bit)) !== 0;
}

/** Count of numbers after the vertices of a face. */
function extraNumbers(type: number, corners: number, uvLayers: number): number {
  const each: [bit: number, count: number][] = [
    [MATERIAL, 1],
    [UVS, corners * uvLayers],
    [NORMAL, 1],
    [NORMALS, corners],
    [COLOUR, 1],
    [COLOURS, corners],
  ];
  return each.reduce((sum, [bit, count]) => (isBitSet(type, bit) ? sum + count : sum), 0);
}

export function parseNavMesh({ vertices, faces, uvs = [] }: NavMeshFile): NavDataBuilder {
  const uvLayers = uvs.filter((layer) => layer.length > 0).length;
  const triangles: Face[] = [];
  for (let at = 0; at < faces.length;) {
    const type = faces[at];
    const corners = isBitSet(type, QUAD) ? 4 : 3;
    const [a, b, c, d] = faces.slice(at + 1, at + 1 + corners);
    triangles.push({ a, b, c });
    if (corners === 4) triangles.push({ a, b: c, c: d });
    at += 1 + corners + extraNumbers(type, corners, uvLayers);
  }
  const points = Array.from({ length: vertices.length / 3 }, (_, i) => new Vector3().fromArray(vertices, i * 3));
  return new NavDataBuilder(points, triangles);
}
