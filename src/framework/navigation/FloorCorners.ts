import { edgeAfter, edgeBefore, type FloorGraph, nodeOf } from "./FloorGraph.ts";

/** Angle by which a wall has to turn to have a corner, in radians. */
const MIN_ANGLE = 1e-6;

/** The corners of a floor round which paths can bend, by number. */
export class FloorCorners {
  /** Corner at which each edge begins; -1 if there is none. */
  readonly at: Int32Array;
  /** Vertex of each corner. */
  readonly vertices: number[] = [];
  /** Vertices at the other ends of the two walls of each corner. */
  readonly firstWalls: number[] = [];
  readonly secondWalls: number[] = [];
  /** Triangles around each corner, from wall to wall. */
  readonly nodes: (readonly number[])[] = [];

  constructor(private readonly graph: FloorGraph) {
    this.at = new Int32Array(graph.from.length).fill(-1);
    graph.behind.forEach((behind, edge) => {
      if (behind < 0) this.add(this.fanFrom(edge));
    });
  }

  get count(): number {
    return this.vertices.length;
  }

  /** Edges that begin at the same vertex as a wall, up to the other wall there. */
  private fanFrom(wall: number): number[] {
    const fan: number[] = [];
    for (let edge = wall; edge >= 0; edge = this.graph.behind[edgeBefore(edge)]) fan.push(edge);
    return fan;
  }

  private add(fan: readonly number[]): void {
    if (fan.reduce((sum, edge) => sum + this.angleAt(edge), 0) < Math.PI - MIN_ANGLE) return;
    const { from } = this.graph;
    for (const edge of fan) this.at[edge] = this.count;
    this.vertices.push(from[fan[0]]);
    this.firstWalls.push(from[edgeAfter(fan[0])]);
    this.secondWalls.push(from[edgeBefore(fan.at(-1)!)]);
    this.nodes.push(fan.map(nodeOf));
  }

  /** Angle of the triangle where an edge begins, seen from above, in radians. */
  private angleAt(edge: number): number {
    const { from, vertices } = this.graph;
    const corner = vertices[from[edge]];
    const directionTo = (other: number) => {
      const { x, z } = vertices[from[other]];
      return Math.atan2(z - corner.z, x - corner.x);
    };
    const angle = Math.abs(directionTo(edgeAfter(edge)) - directionTo(edgeBefore(edge)));
    return Math.min(angle, 2 * Math.PI - angle);
  }
}
