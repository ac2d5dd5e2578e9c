import { distances } from "../geometry/distances.ts";
import type { Face, NavDataBuilder } from "./NavDataBuilder.ts";
import type { NavNode, Zone } from "./Zone.ts";

interface Edge {
  face: number;
  from: number;
  to: number;
}

const edgesOf = ({ a, b, c }: Face) =>
  [
    [a, b],
    [b, c],
    [c, a],
  ] as const;

/** The common edges of each face, with the face on the other side. */
function findPortals(faces: readonly Face[]): Edge[][] {
  const byEnds = new Map<string, Edge[]>();
  const portals: Edge[][] = faces.map(() => []);
  faces.forEach((current, face) => {
    for (const [from, to] of edgesOf(current)) {
      const key = from < to ? `${from} ${to}` : `${to} ${from}`;
      const others = byEnds.get(key) ?? [];
      for (const other of others) {
        portals[face].push({ face: other.face, from, to });
        portals[other.face].push({ face, from: other.from, to: other.to });
      }
      others.push({ face, from, to });
      byEnds.set(key, others);
    }
  });
  return portals;
}

/** Groups of connected faces. */
function findPieces(portals: readonly Edge[][]): number[][] {
  const pieceOf = new Map<number, number[]>();
  const pieces: number[][] = [];
  portals.forEach((_, first) => {
    if (pieceOf.has(first)) return;
    const piece = [first];
    pieceOf.set(first, piece);
    for (const face of piece) {
      for (const { face: next } of portals[face]) {
        if (pieceOf.has(next)) continue;
        pieceOf.set(next, piece);
        piece.push(next);
      }
    }
    pieces.push(piece.sort((a, b) => a - b));
  });
  return pieces;
}

/** Builds the graph of a navigation mesh. Merges the vertices of `geometry`. */
export function buildZone(geometry: NavDataBuilder): Zone {
  geometry.mergeVertices();
  const { vertices, faces } = geometry;
  const portals = findPortals(faces);
  const groups = findPieces(portals).map((piece) => {
    const ids = new Map(piece.map((face, id) => [face, id]));
    return piece.map((face, id): NavNode => {
      const { a, b, c } = faces[face];
      return {
        id,
        vertexIds: [a, b, c],
        centroid: distances.getCentroid(vertices[a], vertices[b], vertices[c]),
        neighbours: portals[face].map((edge) => ids.get(edge.face)!),
        portals: portals[face].map(({ from, to }) => [from, to]),
      };
    });
  });
  return { vertices, groups };
}
