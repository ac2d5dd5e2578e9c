import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CornerLegs } from "./CornerLegs.ts";
import { fearAlong } from "./fearAlong.ts";
import { FloorCorners } from "./FloorCorners.ts";
import type { FloorGraph } from "./FloorGraph.ts";
import { Landmarks } from "./Landmarks.ts";
import { NodeHeap } from "./NodeHeap.ts";
import { type FloorPlace, Outlook } from "./Outlook.ts";

/** What stands in a row between two of its members, the first one too. */
function between(row: readonly number[], from: number, to: number): readonly number[] {
  const [start, end] = [row.indexOf(from), row.indexOf(to)];
  return start < end ? row.slice(start, end) : row.slice(end + 1, start + 1).reverse();
}

/** Finds the shortest ways over a floor. They bend only at its corners, so it goes from corner to corner. */
export class ShortestWays {
  private readonly corners: FloorCorners;
  private readonly legs: CornerLegs;
  private readonly landmarks: Landmarks;
  private readonly fromStart: Outlook;
  private readonly fromTarget: Outlook;

  // What the present search knows of each corner, and last of the target.
  private readonly target: number;
  private readonly seenIn: Int32Array;
  private readonly closedIn: Int32Array;
  private readonly costs: Float64Array;
  private readonly scores: Float64Array;
  /** The corner before, and which of its legs led here; before the first corner -1, and which of those that the start sees. */
  private readonly before: Int32Array;
  private readonly arrivals: Int32Array;
  private readonly open: NodeHeap;
  private searches = 0;
  private ends: readonly Vector3[] = [];
  private avoided: readonly Vector3[] = [];

  constructor(private readonly graph: FloorGraph) {
    this.corners = new FloorCorners(graph);
    this.fromStart = new Outlook(graph, this.corners);
    this.fromTarget = new Outlook(graph, this.corners);
    this.legs = new CornerLegs(this.corners, this.fromStart);
    this.landmarks = new Landmarks(this.legs);

    this.target = this.corners.count;
    const count = this.target + 1;
    this.seenIn = new Int32Array(count);
    this.closedIn = new Int32Array(count);
    this.costs = new Float64Array(count);
    this.scores = new Float64Array(count);
    this.before = new Int32Array(count);
    this.arrivals = new Int32Array(count);
    this.open = new NodeHeap(this.scores);
  }

  /** The triangles to cross, the first and the last one too; none when no way leads there. Round those who are `avoided` it may be longer. */
  find(start: FloorPlace, target: FloorPlace, avoided: readonly Vector3[] = []): readonly number[] {
    const { fromStart, fromTarget, legs, open } = this;
    fromStart.lookFrom(start, target);
    const straight = fromStart.indexOf(this.target);
    if (straight >= 0 && !avoided.length) return fromStart.wayTo(straight);
    fromTarget.lookFrom(target);
    this.landmarks.setTarget(fromTarget);
    this.searches++;
    open.clear();
    this.ends = [start.point, target.point];
    this.avoided = avoided;
    for (let i = 0; i < fromStart.count; i++) this.follow(-1, i, fromStart.found[i], fromStart.metres[i]);
    while (!open.isEmpty) {
      const corner = open.pop();
      if (corner === this.target) return this.trace();
      this.closedIn[corner] = this.searches;
      const last = fromTarget.indexOf(corner);
      if (last >= 0) this.follow(corner, last, this.target, fromTarget.metres[last]);
      for (let leg = legs.first[corner]; leg < legs.first[corner + 1]; leg++) this.follow(corner, leg, legs.to[leg], legs.metres[leg]);
    }
    return [];
  }

  /** Notes where a leg leads, unless somebody came there at less cost. */
  private follow(from: number, leg: number, to: number, metres: number): void {
    if (this.closedIn[to] === this.searches) return;
    const known = this.seenIn[to] === this.searches ? this.costs[to] : Infinity;
    let cost = (from < 0 ? 0 : this.costs[from]) + metres;
    if (cost >= known) return;
    if (this.avoided.length) cost += fearAlong(this.placeOf(from), this.placeOf(to), this.avoided);
    if (cost >= known) return;
    this.seenIn[to] = this.searches;
    this.costs[to] = cost;
    this.scores[to] = cost + (to === this.target ? 0 : this.landmarks.metresFrom(to));
    this.before[to] = from;
    this.arrivals[to] = leg;
    if (known < Infinity) this.open.update(to);
    else this.open.push(to);
  }

  private placeOf(corner: number): Vector3 {
    if (corner < 0) return this.ends[0];
    return corner === this.target ? this.ends[1] : this.graph.vertices[this.corners.vertices[corner]];
  }

  /** Walks back from the target to the start. */
  private trace(): readonly number[] {
    const way: number[] = [];
    const enter = (node: number) => {
      // Who turns back at once needn't have gone there.
      if (way.at(-2) === node) way.pop();
      else if (way.at(-1) !== node) way.push(node);
    };
    let next = -1;
    for (let to = this.target; to >= 0; to = this.before[to]) {
      const leg = this.legTo(to);
      if (next >= 0) between(this.corners.nodes[to], next, leg.at(-1)!).forEach(enter);
      for (let i = leg.length - 1; i >= 0; i--) enter(leg[i]);
      next = leg[0];
    }
    return way.reverse();
  }

  /** The triangles on the last leg to a corner or the target. */
  private legTo(to: number): readonly number[] {
    const leg = this.arrivals[to];
    if (this.before[to] < 0) return this.fromStart.wayTo(leg);
    return to === this.target ? this.fromTarget.wayTo(leg).reverse() : this.legs.nodes[leg];
  }
}
