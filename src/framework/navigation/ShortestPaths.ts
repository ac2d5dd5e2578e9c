import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CornerSearch } from "./CornerSearch.ts";
import { FloorCorners } from "./FloorCorners.ts";
import type { FloorGraph } from "./FloorGraph.ts";
import { VisibilityGraph } from "./VisibilityGraph.ts";
import { type FloorPlace, VisibilitySearch } from "./VisibilitySearch.ts";

/** Adds a triangle to a path, or removes the last one when the path turns back from it. */
function enter(path: number[], node: number): void {
  if (path.at(-2) === node) path.pop();
  else if (path.at(-1) !== node) path.push(node);
}

/** Finds the shortest paths over a floor with a visibility graph of its corners. */
export class ShortestPaths {
  private readonly corners: FloorCorners;
  private readonly legs: VisibilityGraph;
  private readonly search: CornerSearch;
  private readonly fromStart: VisibilitySearch;
  private readonly fromTarget: VisibilitySearch;

  constructor(graph: FloorGraph) {
    this.corners = new FloorCorners(graph);
    this.fromStart = new VisibilitySearch(graph, this.corners);
    this.fromTarget = new VisibilitySearch(graph, this.corners);
    this.legs = new VisibilityGraph(this.corners, this.fromStart);
    const places = this.corners.vertices.map((vertex) => graph.vertices[vertex]);
    this.search = new CornerSearch(places, this.legs);
  }

  /**
   * The triangles to cross, with the first and the last one; none when there is no path. The path takes detours round
   * `avoided` places.
   */
  find(start: FloorPlace, target: FloorPlace, avoided: readonly Vector3[] = []): readonly number[] {
    const { fromStart, fromTarget } = this;
    fromStart.searchFrom(start, target);
    const direct = fromStart.indexOf(this.corners.count);
    if (direct >= 0 && !avoided.length) return fromStart.nodesTo(direct);
    fromTarget.searchFrom(target);
    const corners = this.search.find(fromStart, fromTarget, avoided);
    return corners ? this.join(corners) : [];
  }

  /** The triangles of the path that bends at these corners. */
  private join(corners: readonly number[]): readonly number[] {
    const path: number[] = [];
    for (let i = 0; i <= corners.length; i++) {
      const leg = this.leg(corners[i - 1], corners[i]);
      if (i > 0) {
        const fan = this.corners.nodes[corners[i - 1]];
        const end = fan.indexOf(leg[0]);
        for (let k = fan.indexOf(path.at(-1)!); k !== end; k += Math.sign(end - k)) enter(path, fan[k]);
      }
      for (const node of leg) enter(path, node);
    }
    return path;
  }

  /** The triangles between two corners. Without `from`: from the start. Without `to`: to the target. */
  private leg(from: number | undefined, to: number | undefined): readonly number[] {
    const { fromStart, fromTarget, legs } = this;
    if (from === undefined) return fromStart.nodesTo(fromStart.indexOf(to ?? this.corners.count));
    if (to === undefined) return fromTarget.nodesTo(fromTarget.indexOf(from)).reverse();
    return legs.nodesBetween(from, to);
  }
}
