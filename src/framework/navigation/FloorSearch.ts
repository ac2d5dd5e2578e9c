import type { Vector3 } from "../../engine/space/Vector3.ts";
import { FaceGrid } from "./FaceGrid.ts";
import { NodeHeap } from "./NodeHeap.ts";
import type { NavNode } from "./Zone.ts";

/** Weight of a metre walked against the squared metres still to go. With less the search is quicker and takes detours. */
const METRE = 25;

/** Finds triangles and ways on one connected piece of floor, which it keeps as plain numbers. */
export class FloorSearch {
  private readonly grid: FaceGrid;
  /** x, y, z of each node. */
  private readonly centres: Float64Array;
  /** The edges to a node's neighbours stand together, from here to where the next node's begin. */
  private readonly firstEdge: Int32Array;
  private readonly edgeTo: Int32Array;
  /** x, y, z of the middle of each edge; last of all the start of the present search. */
  private readonly middles: Float64Array;

  // What the present search knows of each node.
  private readonly seenIn: Int32Array;
  private readonly closed: Uint8Array;
  private readonly before: Int32Array;
  /** The edge that led here. */
  private readonly entry: Int32Array;
  private readonly costs: Float64Array;
  private readonly scores: Float64Array;
  private readonly open: NodeHeap;
  private searches = 0;
  private target!: NavNode;

  constructor(
    private readonly nodes: readonly NavNode[],
    vertices: readonly Vector3[],
  ) {
    const count = nodes.length;
    this.grid = new FaceGrid(nodes, vertices);
    this.centres = Float64Array.from(nodes.flatMap(({ centroid }) => centroid.toArray()));
    this.firstEdge = new Int32Array(count + 1);
    nodes.forEach(({ neighbours }, i) => (this.firstEdge[i + 1] = this.firstEdge[i] + neighbours.length));
    this.edgeTo = Int32Array.from(nodes.flatMap(({ neighbours }) => neighbours));
    const middle = ([a, b]: [number, number]) => vertices[a].clone().lerp(vertices[b], 0.5).toArray();
    this.middles = Float64Array.from([...nodes.flatMap(({ portals }) => portals.flatMap(middle)), 0, 0, 0]);

    this.seenIn = new Int32Array(count);
    this.closed = new Uint8Array(count);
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

  /** The nodes to walk over, with both ends. */
  route(start: NavNode, target: NavNode, from: Vector3): NavNode[] {
    const { firstEdge, open } = this;
    this.searches++;
    this.target = target;
    open.clear();
    from.toArray(this.middles, this.edgeTo.length * 3);
    this.note(start.id, -1, this.edgeTo.length, 0);
    open.push(start.id);
    while (!open.isEmpty) {
      const node = open.pop();
      if (node === target.id) return this.trace(node);
      this.closed[node] = 1;
      for (let edge = firstEdge[node]; edge < firstEdge[node + 1]; edge++) this.follow(node, edge);
    }
    return [];
  }

  /** Walks on over an edge until the way forks or ends, or somebody came there at less cost. */
  private follow(from: number, over: number): void {
    const { firstEdge, edgeTo, costs } = this;
    let [node, edge] = [from, over];
    for (;;) {
      const next = edgeTo[edge];
      const known = this.seenIn[next] === this.searches;
      const cost = costs[node] + METRE * this.span(this.entry[node], edge);
      if (known && (this.closed[next] || cost >= costs[next])) return;
      this.note(next, node, edge, cost);
      const first = firstEdge[next];
      const edges = firstEdge[next + 1] - first;
      if (edges > 2 || next === this.target.id) {
        this.scores[next] = cost + this.distance(next, this.target.centroid);
        if (known) this.open.update(next);
        else this.open.push(next);
        return;
      }
      if (edges < 2) return;
      edge = edgeTo[first] === node ? first + 1 : first;
      node = next;
    }
  }

  private note(node: number, before: number, edge: number, cost: number): void {
    this.seenIn[node] = this.searches;
    this.closed[node] = 0;
    this.before[node] = before;
    this.entry[node] = edge;
    this.costs[node] = cost;
  }

  /** Between the middles of two edges. */
  private span(edge: number, next: number): number {
    const m = this.middles;
    const dx = m[next * 3] - m[edge * 3];
    const dy = m[next * 3 + 1] - m[edge * 3 + 1];
    const dz = m[next * 3 + 2] - m[edge * 3 + 2];
    return Math.sqrt(dx * dx + dy * dy + dz * dz);
  }

  private trace(last: number): NavNode[] {
    const route: NavNode[] = [];
    for (let node = last; node >= 0; node = this.before[node]) route.push(this.nodes[node]);
    return route.reverse();
  }
}
