import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { FloorCorners } from "./FloorCorners.ts";
import { edgeAfter, edgeBefore, type FloorGraph, nodeOf } from "./FloorGraph.ts";

/** Area that counts as none, in square metres, so that walls in one line don't hide each other. */
const EPSILON = 1e-9;

/** A place inside a triangle, not on its border. */
export interface FloorPlace {
  point: Vector3;
  node: number;
}

/**
 * Finds the corners that are visible from a place, by triangle expansion: the view passes from triangle to triangle
 * through their common edges. Corners round which no shortest path can bend are left out.
 */
export class VisibilitySearch {
  /** Number of corners found by the last search. The lists may be longer. */
  count = 0;
  /** Numbers of the corners found. */
  readonly found: number[] = [];
  /** Distance to each of them, in metres. */
  readonly distances: number[] = [];
  /** The step that found each of them. */
  private readonly ends: number[] = [];

  /** Number of steps. Each leads into a triangle, from a previous step or from none: -1. */
  private steps = 0;
  private readonly nodes: number[] = [];
  private readonly previous: number[] = [];

  eye: Vector3;
  private goal: FloorPlace | undefined;
  private readonly xs: Float64Array;
  private readonly zs: Float64Array;

  constructor(
    private readonly graph: FloorGraph,
    private readonly corners: FloorCorners,
  ) {
    this.eye = graph.vertices[0];
    this.xs = Float64Array.from(graph.vertices, ({ x }) => x);
    this.zs = Float64Array.from(graph.vertices, ({ z }) => z);
  }

  /** A visible goal is found like a corner. Its number is the count of corners. */
  searchFrom({ point, node }: FloorPlace, goal?: FloorPlace): void {
    this.begin(point, goal);
    const step = this.enter(node, -1);
    if (goal?.node === node) this.add(this.corners.count, goal.point, step);
    for (let edge = node * 3; edge < node * 3 + 3; edge++) {
      this.meetCorner(edge, step);
      this.lookThrough(edge, this.graph.from[edge], this.graph.from[edgeAfter(edge)], step);
    }
  }

  /** Leaves out corners to which no path bends round this one. */
  searchFromCorner(corner: number): void {
    const { from, vertices } = this.graph;
    const vertex = this.corners.vertices[corner];
    this.begin(vertices[vertex]);
    const fan = this.corners.nodes[corner];
    for (const node of fan) {
      const step = this.enter(node, -1);
      let edge = node * 3;
      while (from[edge] !== vertex) edge++;
      const [right, left] = [edgeAfter(edge), edgeBefore(edge)];
      this.meetCorner(right, step, corner);
      if (node === fan.at(-1)) this.meetCorner(left, step, corner);
      this.lookThrough(right, from[right], from[left], step, corner);
    }
  }

  /** Index of a corner in the lists; -1 if it wasn't found. */
  indexOf(corner: number): number {
    const index = this.found.indexOf(corner);
    return index < this.count ? index : -1;
  }

  /** Triangles on the way to a found corner, by its index, with the first and the last one. */
  nodesTo(index: number): number[] {
    const path: number[] = [];
    for (let step = this.ends[index]; step >= 0; step = this.previous[step]) path.push(this.nodes[step]);
    return path.reverse();
  }

  private begin(eye: Vector3, goal?: FloorPlace): void {
    this.eye = eye;
    this.goal = goal;
    this.count = 0;
    this.steps = 0;
  }

  private enter(node: number, previous: number): number {
    this.nodes[this.steps] = node;
    this.previous[this.steps] = previous;
    return this.steps++;
  }

  /** Looks through an edge. `right` and `left`: vertices that limit the view. `origin`: the corner at the eye, or -1. */
  private lookThrough(edge: number, right: number, left: number, previous: number, origin = -1): void {
    const { xs, zs, goal, graph } = this;
    const entry = graph.behind[edge];
    if (entry < 0) return;
    const tip = edgeBefore(entry);
    const vertex = graph.from[tip];
    const node = nodeOf(entry);
    const step = this.enter(node, previous);
    const fromRight = this.turn(right, xs[vertex], zs[vertex]);
    const fromLeft = this.turn(left, xs[vertex], zs[vertex]);
    if (fromRight >= -EPSILON && fromLeft <= EPSILON) this.meetCorner(tip, step, origin);
    if (goal?.node === node) this.meetGoal(goal.point, right, left, step);
    if (fromRight > 0) this.lookThrough(edgeAfter(entry), right, fromLeft < 0 ? vertex : left, step, origin);
    if (fromLeft < 0) this.lookThrough(tip, fromRight > 0 ? vertex : right, left, step, origin);
  }

  /** Adds the corner where an edge begins, if there is one and a path can bend there. */
  private meetCorner(edge: number, step: number, origin = -1): void {
    const corner = this.corners.at[edge];
    if (corner < 0) return;
    const vertex = this.corners.vertices[corner];
    const isReached = this.passes(corner, vertex) && (origin < 0 || this.passes(origin, vertex));
    if (isReached) this.add(corner, this.graph.vertices[vertex], step);
  }

  private meetGoal(point: Vector3, right: number, left: number, step: number): void {
    const isInView = this.turn(right, point.x, point.z) >= -EPSILON && this.turn(left, point.x, point.z) <= EPSILON;
    if (isInView) this.add(this.corners.count, point, step);
  }

  private add(found: number, place: Vector3, step: number): void {
    this.found[this.count] = found;
    this.distances[this.count] = this.eye.distanceTo(place);
    this.ends[this.count++] = step;
  }

  /** Whether the line from the eye to a vertex passes a corner without entering its walls. */
  private passes(corner: number, vertex: number): boolean {
    const { xs, zs } = this;
    const { firstWalls, secondWalls } = this.corners;
    const first = this.turn(vertex, xs[firstWalls[corner]], zs[firstWalls[corner]]);
    const second = this.turn(vertex, xs[secondWalls[corner]], zs[secondWalls[corner]]);
    return first > EPSILON ? second >= -EPSILON : first >= -EPSILON || second <= EPSILON;
  }

  /** Above 0 when a place lies to the left of a vertex, as seen from the eye. */
  private turn(vertex: number, x: number, z: number): number {
    const { eye, xs, zs } = this;
    return (x - eye.x) * (zs[vertex] - eye.z) - (xs[vertex] - eye.x) * (z - eye.z);
  }
}
