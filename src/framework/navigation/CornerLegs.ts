import type { FloorCorners } from "./FloorCorners.ts";
import type { Outlook } from "./Outlook.ts";

/** The straight ways from corner to corner, by number. */
export class CornerLegs {
  /** A corner's legs stand together, from here to where the next corner's begin. */
  readonly first: Int32Array;
  /** The corner to which each leg leads, and its metres. */
  readonly to: Int32Array;
  readonly metres: Float64Array;
  /** The triangles that each leg crosses, the first and the last one too. */
  readonly nodes: (readonly number[])[] = [];

  constructor({ count }: FloorCorners, outlook: Outlook) {
    const [to, metres]: number[][] = [[], []];
    this.first = new Int32Array(count + 1);
    for (let corner = 0; corner < count; corner++) {
      outlook.lookFromCorner(corner);
      for (let i = 0; i < outlook.count; i++) {
        to.push(outlook.found[i]);
        metres.push(outlook.metres[i]);
        this.nodes.push(outlook.wayTo(i));
      }
      this.first[corner + 1] = to.length;
    }
    this.to = Int32Array.from(to);
    this.metres = Float64Array.from(metres);
  }

  /** The triangles from one corner to another that a leg joins with it. Along walls in one line it may be known on one side only. */
  between(from: number, to: number): readonly number[] {
    for (let leg = this.first[from]; leg < this.first[from + 1]; leg++) {
      if (this.to[leg] === to) return this.nodes[leg];
    }
    return [...this.between(to, from)].reverse();
  }
}
