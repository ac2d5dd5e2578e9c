import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { NavNode, Zone } from "../../src/framework/navigation/Zone.ts";

/** Above 0 when p lies to the left of the line from a to b, seen from above. */
const side = (a: Vector3, b: Vector3, p: Vector3) => (b.z - a.z) * (p.x - a.x) - (b.x - a.x) * (p.z - a.z);

/** Whether two line segments meet, with their ends. */
const meet = (a: Vector3, b: Vector3, p: Vector3, q: Vector3) =>
  side(a, b, p) * side(a, b, q) <= 1e-9 && side(p, q, a) * side(p, q, b) <= 1e-9;

/** Reference for the lengths of shortest paths: a slow, simple search from corner to corner. */
export class ShortestWalks {
  private readonly nodes: readonly NavNode[];
  private readonly corners: { at: Vector3; nodes: number[]; next: [corner: number, metres: number][] }[];

  constructor(private readonly zone: Zone) {
    this.nodes = zone.groups[0];
    const around = new Map<number, number[]>();
    for (const { id, vertexIds } of this.nodes)
      for (const vertex of vertexIds) around.set(vertex, [...(around.get(vertex) ?? []), id]);
    this.corners = [...around].map(([vertex, nodes]) => ({ at: zone.vertices[vertex], nodes, next: [] }));
    this.corners.forEach((corner, i) => {
      for (let j = 0; j < i; j++) {
        const other = this.corners[j];
        if (!this.straight(corner.at, other.at, corner.nodes, other.nodes)) continue;
        const metres = corner.at.distanceTo(other.at);
        corner.next.push([j, metres]);
        other.next.push([i, metres]);
      }
    });
  }

  length(from: Vector3, start: NavNode, to: Vector3, target: NavNode): number {
    if (this.straight(from, to, [start.id], [target.id])) return from.distanceTo(to);
    const reach = (point: Vector3, node: NavNode) =>
      this.corners.map(({ at, nodes }) =>
        this.straight(point, at, [node.id], nodes) ? point.distanceTo(at) : Infinity,
      );
    const [metres, rest] = [reach(from, start), reach(to, target)];
    const beelines = this.corners.map(({ at }) => at.distanceTo(to));
    /** Lower limit for the length of paths over a corner. */
    const least = (corner: number) => metres[corner] + beelines[corner];
    const open = new Set(metres.keys());
    for (let best = Infinity; ;) {
      let nearest = -1;
      for (const corner of open) if (nearest < 0 || least(corner) < least(nearest)) nearest = corner;
      if (nearest < 0 || least(nearest) >= best) return best;
      open.delete(nearest);
      best = Math.min(best, metres[nearest] + rest[nearest]);
      for (const [next, step] of this.corners[nearest].next)
        metres[next] = Math.min(metres[next], metres[nearest] + step);
    }
  }

  /** Whether the straight line between two points stays on the floor. */
  private straight(from: Vector3, to: Vector3, starts: readonly number[], targets: readonly number[]): boolean {
    const { vertices } = this.zone;
    const seen = new Set(starts);
    for (const id of seen) {
      if (targets.includes(id)) return true;
      const { neighbours, portals } = this.nodes[id];
      neighbours.forEach((next, i) => {
        const [left, right] = portals[i];
        if (!seen.has(next) && meet(from, to, vertices[left], vertices[right])) seen.add(next);
      });
    }
    return false;
  }
}
