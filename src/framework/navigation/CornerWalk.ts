import type { CornerLegs } from "./CornerLegs.ts";
import { NodeHeap } from "./NodeHeap.ts";

/** Goes from one corner to all others by the shortest ways, the nearest first. */
export class CornerWalk {
  /** The corners of the last walk in their order, and for each corner the one before; -1 for the first. */
  readonly order: number[] = [];
  readonly before: Int32Array;
  private readonly reached: Float64Array;
  private readonly open: NodeHeap;

  constructor(private readonly legs: CornerLegs) {
    const count = legs.first.length - 1;
    this.before = new Int32Array(count);
    this.reached = new Float64Array(count);
    this.open = new NodeHeap(this.reached);
  }

  /** Asks at each corner whether to go on from there. */
  start(start: number, goesOn: (corner: number, metres: number) => boolean): void {
    const { legs: { first, to, metres }, order, before, reached, open } = this;
    order.length = 0;
    reached.fill(Infinity);
    reached[start] = 0;
    before[start] = -1;
    open.push(start);
    while (!open.isEmpty) {
      const corner = open.pop();
      order.push(corner);
      if (!goesOn(corner, reached[corner])) continue;
      for (let leg = first[corner]; leg < first[corner + 1]; leg++) {
        const next = to[leg];
        const far = reached[corner] + metres[leg];
        if (far >= reached[next]) continue;
        const isOpen = reached[next] < Infinity;
        reached[next] = far;
        before[next] = corner;
        if (isOpen) open.update(next);
        else open.push(next);
      }
    }
  }
}
