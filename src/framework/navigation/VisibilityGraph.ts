import type { FloorCorners } from "./FloorCorners.ts";
import type { VisibilitySearch } from "./VisibilitySearch.ts";

/** The straight ways between the corners of a floor, called legs. Their lists run from corner to corner. */
export class VisibilityGraph {
  /** Index of the first leg of each corner. The last entry is the number of legs. */
  readonly first: Int32Array;
  /** Corner at the end of each leg. */
  readonly to: Int32Array;
  /** Length of each leg in metres. */
  readonly lengths: Float64Array;
  /** Triangles that each leg crosses, with the first and the last one. */
  readonly nodes: (readonly number[])[] = [];

  constructor({ count }: FloorCorners, search: VisibilitySearch) {
    const [to, lengths]: number[][] = [[], []];
    this.first = new Int32Array(count + 1);
    for (let corner = 0; corner < count; corner++) {
      search.searchFromCorner(corner);
      for (let i = 0; i < search.count; i++) {
        to.push(search.found[i]);
        lengths.push(search.distances[i]);
        this.nodes.push(search.nodesTo(i));
      }
      this.first[corner + 1] = to.length;
    }
    this.to = Int32Array.from(to);
    this.lengths = Float64Array.from(lengths);
  }

  /** Triangles from one corner to another that a leg joins. Legs along a wall may stand at one of their ends only. */
  nodesBetween(from: number, to: number): readonly number[] {
    for (let leg = this.first[from]; leg < this.first[from + 1]; leg++) {
      if (this.to[leg] === to) return this.nodes[leg];
    }
    return [...this.nodesBetween(to, from)].reverse();
  }
}
