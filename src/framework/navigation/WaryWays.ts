import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { CornerLegs } from "./CornerLegs.ts";
import { fearAlong } from "./fearAlong.ts";
import { NodeHeap } from "./NodeHeap.ts";
import type { Outlook } from "./Outlook.ts";

/** Finds ways that rather don't pass somebody, from corner to corner. */
export class WaryWays {
  // What the present search knows of each corner, and last of the target.
  private readonly target: number;
  private readonly seenIn: Int32Array;
  private readonly closedIn: Int32Array;
  private readonly costs: Float64Array;
  private readonly scores: Float64Array;
  /** The corner before; -1 before the first one. */
  private readonly before: Int32Array;
  private readonly open: NodeHeap;
  private searches = 0;
  private ends: readonly Vector3[] = [];
  private avoided: readonly Vector3[] = [];

  constructor(
    private readonly places: readonly Vector3[],
    private readonly legs: CornerLegs,
  ) {
    this.target = places.length;
    const count = this.target + 1;
    this.seenIn = new Int32Array(count);
    this.closedIn = new Int32Array(count);
    this.costs = new Float64Array(count);
    this.scores = new Float64Array(count);
    this.before = new Int32Array(count);
    this.open = new NodeHeap(this.scores);
  }

  /** The corners on the way to the target of the hubs; undefined when no way leads there. */
  find(start: Outlook, target: Outlook, avoided: readonly Vector3[]): number[] | undefined {
    const { legs, open } = this;
    this.searches++;
    open.clear();
    this.ends = [start.eye, target.eye];
    this.avoided = avoided;
    for (let i = 0; i < start.count; i++) this.follow(-1, start.found[i], start.metres[i]);
    while (!open.isEmpty) {
      const corner = open.pop();
      if (corner === this.target) return this.trace();
      this.closedIn[corner] = this.searches;
      const last = target.indexOf(corner);
      if (last >= 0) this.follow(corner, this.target, target.metres[last]);
      for (let leg = legs.first[corner]; leg < legs.first[corner + 1]; leg++) this.follow(corner, legs.to[leg], legs.metres[leg]);
    }
    return undefined;
  }

  /** Notes where a leg leads, unless somebody came there at less cost. */
  private follow(from: number, to: number, metres: number): void {
    if (this.closedIn[to] === this.searches) return;
    const known = this.seenIn[to] === this.searches ? this.costs[to] : Infinity;
    let cost = (from < 0 ? 0 : this.costs[from]) + metres;
    if (cost >= known) return;
    cost += fearAlong(this.placeOf(from), this.placeOf(to), this.avoided);
    if (cost >= known) return;
    this.seenIn[to] = this.searches;
    this.costs[to] = cost;
    this.scores[to] = cost + (to === this.target ? 0 : this.placeOf(to).distanceTo(this.ends[1]));
    this.before[to] = from;
    if (known < Infinity) this.open.update(to);
    else this.open.push(to);
  }

  private placeOf(corner: number): Vector3 {
    if (corner < 0) return this.ends[0];
    return corner === this.target ? this.ends[1] : this.places[corner];
  }

  private trace(): number[] {
    const way: number[] = [];
    for (let corner = this.before[this.target]; corner >= 0; corner = this.before[corner]) way.push(corner);
    return way.reverse();
  }
}
