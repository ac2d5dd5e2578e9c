import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Portal } from "./PortalChannel.ts";
import type { NavNode } from "./Zone.ts";

/** Which triangles touch, as plain numbers. A triangle's three edges stand together: number 3 * node + i begins at its corner i. */
export class FloorGraph {
  /** The vertex that each edge begins at. */
  readonly from: Int32Array;
  /** The number that each edge has in the triangle behind it; -1 for walls. */
  readonly behind: Int32Array;
  /** Each edge, as who crosses it sees it. */
  readonly portals: readonly Portal[];

  constructor(
    nodes: readonly NavNode[],
    readonly vertices: readonly Vector3[],
  ) {
    this.from = Int32Array.from(nodes.flatMap(({ vertexIds }) => vertexIds));
    this.behind = new Int32Array(this.from.length).fill(-1);
    const edgeFrom = (node: number, vertex: number) => node * 3 + nodes[node].vertexIds.indexOf(vertex);
    for (const { id, neighbours, portals } of nodes) {
      neighbours.forEach((next, i) => (this.behind[edgeFrom(id, portals[i][0])] = edgeFrom(next, portals[i][1])));
    }
    this.portals = Array.from(this.from, (vertex, edge): Portal => {
      const faceIds = nodes[nodeOf(edge)].vertexIds;
      return { left: vertices[vertex], right: vertices[this.from[after(edge)]], faceIds };
    });
  }

  /** The edges to cross from one triangle to the next, and on. */
  portalsAlong(way: readonly number[]): Portal[] {
    return way.slice(1).map((next, i) => {
      let edge = way[i] * 3;
      while (nodeOf(this.behind[edge]) !== next) edge++;
      return this.portals[edge];
    });
  }
}

/** The triangle that an edge belongs to. */
export const nodeOf = (edge: number): number => (edge / 3) | 0;
/** The next edge of the same triangle, and the one before. */
export const after = (edge: number): number => (edge % 3 === 2 ? edge - 2 : edge + 1);
export const before = (edge: number): number => (edge % 3 === 0 ? edge + 2 : edge - 1);
