import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Corridors } from "./Corridors.ts";
import { FaceGrid } from "./FaceGrid.ts";
import { Fear } from "./Fear.ts";
import { FloorGraph } from "./FloorGraph.ts";
import { NodeHeap } from "./NodeHeap.ts";
import type { Portal } from "./PortalChannel.ts";
import type { NavNode } from "./Zone.ts";

/** Weight of a metre still to go against one walked. With more the search is quicker and takes detours. */
const HASTE = 2;

/** For who avoids somebody: fewer detours then. */
const CARE = 1;

/** Finds triangles and ways on one connected piece of floor, which it keeps as plain numbers. */
export class FloorSearch {
  private readonly grid: FaceGrid;
  private readonly graph: FloorGraph;
  private readonly corridors: Corridors;
  /** x, y, z of each node. */
  private readonly centres: Float64Array;

  // What the present search knows of each node.
  private readonly seenIn: Int32Array;
  private readonly closedIn: Int32Array;
  /** The fork before it, and the edge that led here. */
  private readonly before: Int32Array;
  private readonly entry: Int32Array;
  private readonly costs: Float64Array;
  private readonly scores: Float64Array;
  private readonly open: NodeHeap;
  private searches = 0;
  private fear: Fear | undefined;

  constructor(
    private readonly nodes: readonly NavNode[],
    vertices: readonly Vector3[],
  ) {
    const count = nodes.length;
    this.grid = new FaceGrid(nodes, vertices);
    this.graph = new FloorGraph(nodes, vertices);
    this.corridors = new Corridors(this.graph);
    this.centres = Float64Array.from(nodes.flatMap(({ centroid }) => centroid.toArray()));

    this.seenIn = new Int32Array(count);
    this.closedIn = new Int32Array(count);
    this.before = new Int32Array(count);
    this.entry = new Int32Array(count);
    this.costs = new Float64Array(count);
    this.scores = new Float64Array(count);
    this.open = new NodeHeap(this.scores);
  }

  /** Squared, from the node's centre. */
  distance(node: number, point: Vector3): number {
    const dx = this.centres[node * 3] - point.x;
    const dy = this.centres[node * 3 + 1] - point.y;
    const dz = this.centres[node * 3 + 2] - point.z;
    return dx * dx + dy * dy + dz * dz;
  }

  /** The node whose centre is nearest; -1 without nodes. */
  nearest(point: Vector3): number {
    const count = this.nodes.length;
    let found = -1;
    let least = Infinity;
    for (let node = 0; node < count; node++) {
      const distance = this.distance(node, point);
      if (distance >= least) continue;
      least = distance;
      found = node;
    }
    return found;
  }

  /** The node that a point stands on or right beside; -1 when it is far from the floor. */
  under(point: Vector3): number {
    return this.grid.find(point, (node) => this.distance(node, point));
  }

  /** Height of a node's plane above or below a point. */
  heightAt(node: number, point: Vector3): number {
    return this.grid.heightAt(node, point);
  }

  /** The edges to cross on the way. Round those who are `avoided` it may be longer. */
  route(start: NavNode, target: NavNode, from: Vector3, avoided: readonly Vector3[] = []): Portal[] {
    const { graph, open } = this;
    this.fear = avoided.length ? new Fear(graph, avoided) : undefined;
    const { firstEdge } = graph;
    this.searches++;
    this.corridors.setTarget(target.id);
    open.clear();
    graph.startAt(from);
    this.note(start.id, -1, graph.start, 0);
    open.push(start.id);
    while (!open.isEmpty) {
      const node = open.pop();
      if (node === target.id) return this.trace(node);
      this.closedIn[node] = this.searches;
      for (let edge = firstEdge[node]; edge < firstEdge[node + 1]; edge++) this.follow(node, edge, target.centroid);
    }
    return [];
  }

  /** Walks on over an edge until the way forks or the target is reached, unless somebody came there at less cost. */
  private follow(from: number, edge: number, target: Vector3): void {
    const { ends, lastEdges, lengths } = this.corridors;
    const end = ends[edge];
    if (end < 0 || this.closedIn[end] === this.searches) return;
    const known = this.seenIn[end] === this.searches;
    let cost = this.costs[from] + this.graph.span(this.entry[from], edge) + lengths[edge];
    if (known && cost >= this.costs[end]) return;
    if (this.fear) {
      cost += this.fear.along(this.entry[from], edge, lastEdges[edge]);
      if (known && cost >= this.costs[end]) return;
    }
    this.note(end, from, lastEdges[edge], cost);
    this.scores[end] = cost + (this.fear ? CARE : HASTE) * Math.sqrt(this.distance(end, target));
    if (known) this.open.update(end);
    else this.open.push(end);
  }

  private note(node: number, before: number, edge: number, cost: number): void {
    this.seenIn[node] = this.searches;
    this.before[node] = before;
    this.entry[node] = edge;
    this.costs[node] = cost;
  }

  private trace(last: number): Portal[] {
    const { graph, before, entry } = this;
    const route: Portal[] = [];
    for (let fork = last; before[fork] >= 0; fork = before[fork]) {
      let edge = entry[fork];
      route.push(graph.portals[edge]);
      while (graph.edgeTo[graph.wayBack[edge]] !== before[fork]) {
        edge = graph.wayBack[graph.wayOn(graph.wayBack[edge])];
        route.push(graph.portals[edge]);
      }
    }
    return route.reverse();
  }
}
