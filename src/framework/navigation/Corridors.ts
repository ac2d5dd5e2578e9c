import type { FloorGraph } from "./FloorGraph.ts";

/** Where triangles in a row end that have only one way on. Most do, so a search that knows it looks at few of them. */
export class Corridors {
  /** For each edge the fork that the corridor behind it leads to; -1 when it leads nowhere. */
  readonly ends: Int32Array;
  /** The edge over which one gets there, and the metres up to it. */
  readonly lastEdges: Int32Array;
  readonly lengths: Float64Array;
  /** Edges whose corridor ends at the present target. */
  private readonly toTarget: number[] = [];

  constructor(private readonly graph: FloorGraph) {
    const count = graph.edgeTo.length;
    this.ends = new Int32Array(count);
    this.lastEdges = new Int32Array(count);
    this.lengths = new Float64Array(count);
    for (let edge = 0; edge < count; edge++) this.followToFork(edge);
  }

  /** Lets corridors with the target in them end there, and no longer at the last one. */
  setTarget(target: number): void {
    for (const edge of this.toTarget) this.followToFork(edge);
    this.toTarget.length = 0;
    const { firstEdge } = this.graph;
    for (let edge = firstEdge[target]; edge < firstEdge[target + 1]; edge++) this.leadBack(edge, target);
  }

  private followToFork(edge: number): void {
    const { graph } = this;
    let last = edge;
    let length = 0;
    while (graph.edgesOf(graph.edgeTo[last]) === 2) {
      const next = graph.wayOn(last);
      // Round a pillar, and nowhere else.
      if (next === edge) break;
      length += graph.span(last, next);
      last = next;
    }
    const end = graph.edgeTo[last];
    this.note(edge, graph.edgesOf(end) > 2 ? end : -1, last, length);
  }

  /** Walks away from the target up to the first fork. */
  private leadBack(exit: number, target: number): void {
    const { graph } = this;
    const last = graph.wayBack[exit];
    let length = 0;
    for (let away = exit; ; ) {
      const edge = graph.wayBack[away];
      this.note(edge, target, last, length);
      this.toTarget.push(edge);
      const node = graph.edgeTo[away];
      if (node === target || graph.edgesOf(node) !== 2) return;
      const next = graph.wayOn(away);
      length += graph.span(away, next);
      away = next;
    }
  }

  private note(edge: number, end: number, lastEdge: number, length: number): void {
    this.ends[edge] = end;
    this.lastEdges[edge] = lastEdge;
    this.lengths[edge] = length;
  }
}
