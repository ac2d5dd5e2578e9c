import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { FloorGraph } from "./FloorGraph.ts";

/** Metres within which one would rather not pass somebody, and metres of detour that a metre right beside them is worth. */
const BERTH = 6;
const DETOUR = 30;
/** So many times as far are those above or below. */
const STOREY = 2;

/** What it costs to go past those whom somebody avoids. */
export class Fear {
  constructor(
    private readonly graph: FloorGraph,
    private readonly avoided: readonly Vector3[],
  ) {}

  /** Metres by which a way counts as longer: over the first edge, and on from the second one along the corridor to the last one. */
  along(before: number, first: number, last: number): number {
    const { graph } = this;
    let cost = this.between(before, first);
    for (let edge = first; edge !== last; ) {
      const next = graph.wayOn(edge);
      cost += this.between(edge, next);
      edge = next;
    }
    return cost;
  }

  private between(edge: number, next: number): number {
    const { graph, avoided } = this;
    const length = graph.span(edge, next);
    let cost = 0;
    for (const place of avoided) {
      const metres = graph.metresTo(edge, next, place, STOREY);
      if (metres < BERTH) cost += length * DETOUR * (1 - metres / BERTH);
    }
    return cost;
  }
}
