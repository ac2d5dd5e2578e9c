import { Vector3 } from "../../engine/space/Vector3.ts";
import { NodeHeap } from "./NodeHeap.ts";
import type { VisibilityGraph } from "./VisibilityGraph.ts";
import type { VisibilitySearch } from "./VisibilitySearch.ts";

/** Distance from an avoided place at which paths begin to cost more, in metres. */
const DANGER_RADIUS = 6;
/** Detour that is accepted for each metre right beside an avoided place, in metres. */
const DANGER_COST = 30;
/** Factor on heights, so that places on other floors count as farther away. */
const HEIGHT_WEIGHT = 2;
/** Length of the pieces of a leg that are rated one by one, in metres. */
const PIECE_LENGTH = 1;

/** Distance from a place to a line segment, in metres. */
function distanceToSegment(from: Vector3, to: Vector3, { x, y, z }: Vector3): number {
  const [ax, ay, az] = [from.x - x, (from.y - y) * HEIGHT_WEIGHT, from.z - z];
  const [dx, dy, dz] = [to.x - from.x, (to.y - from.y) * HEIGHT_WEIGHT, to.z - from.z];
  const share = Math.min(1, Math.max(0, -(ax * dx + ay * dy + az * dz) / (dx * dx + dy * dy + dz * dz || 1)));
  return Math.hypot(ax + dx * share, ay + dy * share, az + dz * share);
}

/** Additional cost of a leg near avoided places, in metres. */
function dangerCost(from: Vector3, to: Vector3, avoided: readonly Vector3[]): number {
  const length = from.distanceTo(to);
  const pieces = Math.ceil(length / PIECE_LENGTH);
  const middle = new Vector3();
  let danger = 0;
  for (const place of avoided) {
    if (distanceToSegment(from, to, place) >= DANGER_RADIUS) continue;
    for (let i = 0; i < pieces; i++) {
      middle.lerpVectors(from, to, (i + 0.5) / pieces);
      danger += Math.max(0, 1 - distanceToSegment(middle, middle, place) / DANGER_RADIUS);
    }
  }
  return (danger / (pieces || 1)) * length * DANGER_COST;
}

/** A* over the corners of a floor, with the straight distance as heuristic. */
export class CornerSearch {
  /** Number of the target, after those of the corners. */
  private readonly target: number;
  /** The last search that reached each corner, and the last that closed it. */
  private readonly reachedIn: Int32Array;
  private readonly closedIn: Int32Array;
  /** Cost from the start to each corner. */
  private readonly costs: Float64Array;
  /** Cost with the heuristic. */
  private readonly scores: Float64Array;
  /** The corner before each one; -1 for the start. */
  private readonly previous: Int32Array;
  private readonly open: NodeHeap;
  private searches = 0;
  private ends: readonly Vector3[] = [];
  private avoided: readonly Vector3[] = [];

  constructor(
    private readonly places: readonly Vector3[],
    private readonly legs: VisibilityGraph,
  ) {
    this.target = places.length;
    const count = this.target + 1;
    this.reachedIn = new Int32Array(count);
    this.closedIn = new Int32Array(count);
    this.costs = new Float64Array(count);
    this.scores = new Float64Array(count);
    this.previous = new Int32Array(count);
    this.open = new NodeHeap(this.scores);
  }

  /** The corners at which the path bends; undefined when there is no path. */
  find(start: VisibilitySearch, target: VisibilitySearch, avoided: readonly Vector3[]): number[] | undefined {
    const { legs, open } = this;
    this.searches++;
    open.clear();
    this.ends = [start.eye, target.eye];
    this.avoided = avoided;
    for (let i = 0; i < start.count; i++) this.relax(-1, start.found[i], start.distances[i]);
    while (!open.isEmpty) {
      const corner = open.pop();
      if (corner === this.target) return this.trace();
      this.closedIn[corner] = this.searches;
      const last = target.indexOf(corner);
      if (last >= 0) this.relax(corner, this.target, target.distances[last]);
      for (let leg = legs.first[corner]; leg < legs.first[corner + 1]; leg++)
        this.relax(corner, legs.to[leg], legs.lengths[leg]);
    }
    return undefined;
  }

  /** Keeps a leg if it leads to its end at less cost than before. */
  private relax(from: number, to: number, length: number): void {
    if (this.closedIn[to] === this.searches) return;
    const known = this.reachedIn[to] === this.searches ? this.costs[to] : Infinity;
    let cost = (from < 0 ? 0 : this.costs[from]) + length;
    if (cost >= known) return;
    cost += dangerCost(this.placeOf(from), this.placeOf(to), this.avoided);
    if (cost >= known) return;
    this.reachedIn[to] = this.searches;
    this.costs[to] = cost;
    this.scores[to] = cost + (to === this.target ? 0 : this.placeOf(to).distanceTo(this.ends[1]));
    this.previous[to] = from;
    if (known < Infinity) this.open.update(to);
    else this.open.push(to);
  }

  private placeOf(corner: number): Vector3 {
    if (corner < 0) return this.ends[0];
    return corner === this.target ? this.ends[1] : this.places[corner];
  }

  private trace(): number[] {
    const path: number[] = [];
    for (let corner = this.previous[this.target]; corner >= 0; corner = this.previous[corner]) path.push(corner);
    return path.reverse();
  }
}
