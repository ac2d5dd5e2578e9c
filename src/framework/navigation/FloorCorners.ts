import { after, before, type FloorGraph, nodeOf } from "./FloorGraph.ts";

/** Radians: walls that turn by less than this are straight. */
const FLAT = 1e-6;

/** The corners round which ways may bend, by number. */
export class FloorCorners {
  /** For each edge the corner that it begins at; -1 where no way bends. */
  readonly at: Int32Array;
  /** For each corner its vertex, and those at the other ends of its two walls. */
  readonly vertices: number[] = [];
  readonly firstWalls: number[] = [];
  readonly secondWalls: number[] = [];
  /** For each corner the triangles that meet there, from wall to wall. */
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

  /** The edges that begin at the same corner as one at a wall, up to the other wall. */
  private fanFrom(wall: number): number[] {
    const fan: number[] = [];
    for (let edge = wall; edge >= 0; edge = this.graph.behind[before(edge)]) fan.push(edge);
    return fan;
  }

  private add(fan: readonly number[]): void {
    if (fan.reduce((sum, edge) => sum + this.angleAt(edge), 0) < Math.PI - FLAT) return;
    const { from } = this.graph;
    for (const edge of fan) this.at[edge] = this.count;
    this.vertices.push(from[fan[0]]);
    this.firstWalls.push(from[after(fan[0])]);
    this.secondWalls.push(from[before(fan.at(-1)!)]);
    this.nodes.push(fan.map(nodeOf));
  }

  /** Radians of the triangle where an edge begins, seen from above. */
  private angleAt(edge: number): number {
    const { from, vertices } = this.graph;
    const corner = vertices[from[edge]];
    const [next, last] = [after(edge), before(edge)].map((at) => Math.atan2(vertices[from[at]].z - corner.z, vertices[from[at]].x - corner.x));
    const turn = Math.abs(next - last);
    return Math.min(turn, 2 * Math.PI - turn);
  }
}
