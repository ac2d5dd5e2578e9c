import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Portal } from "./PortalChannel.ts";
import type { NavNode } from "./Zone.ts";

/** Which triangles lead to which, as plain numbers. An edge has two numbers, one for each side that it is crossed from. */
export class FloorGraph {
  /** A node's edges stand together, from here to where the next node's begin. */
  readonly firstEdge: Int32Array;
  /** The node behind each edge. */
  readonly edgeTo: Int32Array;
  /** The number that each edge has from the other side. */
  readonly wayBack: Int32Array;
  readonly portals: readonly Portal[];
  /** x, y, z of each edge's middle, and of one point more: where somebody starts. */
  private readonly middles: Float64Array;

  constructor(nodes: readonly NavNode[], vertices: readonly Vector3[]) {
    this.firstEdge = new Int32Array(nodes.length + 1);
    nodes.forEach(({ neighbours }, i) => (this.firstEdge[i + 1] = this.firstEdge[i] + neighbours.length));
    this.edgeTo = Int32Array.from(nodes.flatMap(({ neighbours }) => neighbours));
    const edgeBetween = (from: number, to: number) => this.firstEdge[from] + nodes[from].neighbours.indexOf(to);
    this.wayBack = Int32Array.from(nodes.flatMap(({ id, neighbours }) => neighbours.map((next) => edgeBetween(next, id))));
    this.portals = nodes.flatMap(({ portals, vertexIds }) =>
      portals.map(([left, right]): Portal => ({ left: vertices[left], right: vertices[right], faceIds: vertexIds })),
    );
    this.middles = Float64Array.from([...this.portals.flatMap(({ left, right }) => left.clone().lerp(right, 0.5).toArray()), 0, 0, 0]);
  }

  /** Counts as an edge in `span`. */
  get start(): number {
    return this.edgeTo.length;
  }

  startAt(point: Vector3): void {
    point.toArray(this.middles, this.start * 3);
  }

  edgesOf(node: number): number {
    return this.firstEdge[node + 1] - this.firstEdge[node];
  }

  /** For who has crossed an edge into a node with two of them: the other one. */
  wayOn(edge: number): number {
    const first = this.firstEdge[this.edgeTo[edge]];
    return first === this.wayBack[edge] ? first + 1 : first;
  }

  /** Metres from a place to the straight way between the middles of two edges; up and down they count so many times. */
  metresTo(edge: number, next: number, { x, y, z }: Vector3, steepness: number): number {
    const m = this.middles;
    const [ax, ay, az] = [m[edge * 3] - x, (m[edge * 3 + 1] - y) * steepness, m[edge * 3 + 2] - z];
    const [dx, dy, dz] = [m[next * 3] - x - ax, (m[next * 3 + 1] - y) * steepness - ay, m[next * 3 + 2] - z - az];
    const share = Math.min(1, Math.max(0, -(ax * dx + ay * dy + az * dz) / (dx * dx + dy * dy + dz * dz || 1)));
    return Math.hypot(ax + dx * share, ay + dy * share, az + dz * share);
  }

  /** Metres between the middles of two edges. */
  span(edge: number, next: number): number {
    const m = this.middles;
    const dx = m[next * 3] - m[edge * 3];
    const dy = m[next * 3 + 1] - m[edge * 3 + 1];
    const dz = m[next * 3 + 2] - m[edge * 3 + 2];
    return Math.sqrt(dx * dx + dy * dy + dz * dz);
  }
}
