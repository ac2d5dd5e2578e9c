import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Portal } from "./PortalChannel.ts";
import type { NavNode } from "./Zone.ts";

/** Half-edges of the triangles of a floor. Edge `3 * node + i` begins at corner `i` of its triangle. */
export class FloorGraph {
  /** Vertex at which each edge begins. */
  readonly from: Int32Array;
  /** The same edge in the next triangle; -1 for walls. */
  readonly behind: Int32Array;
  /** Each edge as a portal out of its triangle. */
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
      return { left: vertices[vertex], right: vertices[this.from[edgeAfter(edge)]], faceIds };
    });
  }

  /** The portals between the triangles of a path. */
  portalsAlong(path: readonly number[]): Portal[] {
    return path.slice(1).map((next, i) => {
      let edge = path[i] * 3;
      while (nodeOf(this.behind[edge]) !== next) edge++;
      return this.portals[edge];
    });
  }
}

/** Triangle of an edge. */
export const nodeOf = (edge: number): number => (edge / 3) | 0;
/** Next edge of the same triangle. */
export const edgeAfter = (edge: number): number => (edge % 3 === 2 ? edge - 2 : edge + 1);
/** Previous edge of the same triangle. */
export const edgeBefore = (edge: number): number => (edge % 3 === 0 ? edge + 2 : edge - 1);
