import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { NavNode, Zone } from "../../src/framework/navigation/Zone.ts";

/** Positive if p lies to the left of the line from a to b, seen from above. */
const side = (a: Vector3, b: Vector3, p: Vector3) => (b.z - a.z) * (p.x - a.x) - (b.x - a.x) * (p.z - a.z);

/** Whether two segments intersect, ends included. */
const intersect = (a: Vector3, b: Vector3, p: Vector3, q: Vector3) =>
  side(a, b, p) * side(a, b, q) <= 1e-9 && side(p, q, a) * side(p, q, b) <= 1e-9;

/** Exact shortest paths over a floor, from a visibility graph of its corners. Slow; only to check the game's path finding. */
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
        if (!this.isStraight(corner.at, other.at, corner.nodes, other.nodes)) continue;
        const metres = corner.at.distanceTo(other.at);
        corner.next.push([j, metres]);
        other.next.push([i, metres]);
      }
    });
  }

  length(from: Vector3, start: NavNode, to: Vector3, target: NavNode): number {
    if (this.isStraight(from, to, [start.id], [target.id])) return from.distanceTo(to);
    const reach = (point: Vector3, node: NavNode) =>
      this.corners.map(({ at, nodes }) =>
        this.isStraight(point, at, [node.id], nodes) ? point.distanceTo(at) : Infinity,
      );
    const [metres, rest] = [reach(from, start), reach(to, target)];
    const beelines = this.corners.map(({ at }) => at.distanceTo(to));
    /** Lower bound for paths over a corner. */
    const lowerBound = (corner: number) => metres[corner] + beelines[corner];
    const open = new Set(metres.keys());
    for (let best = Infinity; ;) {
      let nearest = -1;
      for (const corner of open) if (nearest < 0 || lowerBound(corner) < lowerBound(nearest)) nearest = corner;
      if (nearest < 0 || lowerBound(nearest) >= best) return best;
      open.delete(nearest);
      best = Math.min(best, metres[nearest] + rest[nearest]);
      for (const [next, step] of this.corners[nearest].next)
        metres[next] = Math.min(metres[next], metres[nearest] + step);
    }
  }

  /** Whether the isStraight line between two points stays on the floor. */
  private isStraight(from: Vector3, to: Vector3, starts: readonly number[], targets: readonly number[]): boolean {
    const { vertices } = this.zone;
    const seen = new Set(starts);
    for (const id of seen) {
      if (targets.includes(id)) return true;
      const { neighbours, portals } = this.nodes[id];
      neighbours.forEach((next, i) => {
        const [left, right] = portals[i];
        if (!seen.has(next) && intersect(from, to, vertices[left], vertices[right])) seen.add(next);
      });
    }
    return false;
  }
}
