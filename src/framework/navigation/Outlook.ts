import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { FloorCorners } from "./FloorCorners.ts";
import { after, before, type FloorGraph, nodeOf } from "./FloorGraph.ts";

/** Square metres that count as none: walls in one line don't hide each other. */
const NONE = 1e-9;

/** A place on a triangle, and never on its border. */
export interface FloorPlace {
  point: Vector3;
  node: number;
}

/** Finds the corners to which somebody can walk straight on, and turn there. It looks through edge after edge. */
export class Outlook {
  /** How many the last look found; their numbers, and the metres to them. */
  count = 0;
  readonly found: number[] = [];
  readonly metres: number[] = [];
  /** The step that ended at each. */
  private readonly ends: number[] = [];

  /** Each step of the look leads into a triangle, from another step or from none: -1. */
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

  /** A goal in sight is found like a corner; its number is the one after the last corner's. */
  lookFrom({ point, node }: FloorPlace, goal?: FloorPlace): void {
    this.begin(point, goal);
    const step = this.enter(node, -1);
    if (goal?.node === node) this.add(this.corners.count, goal.point, step);
    for (let edge = node * 3; edge < node * 3 + 3; edge++) {
      this.meet(edge, step);
      this.lookThrough(edge, this.graph.from[edge], this.graph.from[after(edge)], step);
    }
  }

  /** Finds only corners to which one gets round this one. */
  lookFromCorner(corner: number): void {
    const { from, vertices } = this.graph;
    const vertex = this.corners.vertices[corner];
    this.begin(vertices[vertex]);
    const fan = this.corners.nodes[corner];
    for (const node of fan) {
      const step = this.enter(node, -1);
      let edge = node * 3;
      while (from[edge] !== vertex) edge++;
      const [right, left] = [after(edge), before(edge)];
      this.meet(right, step, corner);
      if (node === fan.at(-1)) this.meet(left, step, corner);
      this.lookThrough(right, from[right], from[left], step, corner);
    }
  }

  /** Where a corner stands in the lists; -1 when it wasn't found. */
  indexOf(corner: number): number {
    const index = this.found.indexOf(corner);
    return index < this.count ? index : -1;
  }

  /** The triangles on the way to one that was found, the first and the last one too. */
  wayTo(index: number): number[] {
    const way: number[] = [];
    for (let step = this.ends[index]; step >= 0; step = this.previous[step]) way.push(this.nodes[step]);
    return way.reverse();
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

  /** Looks over an edge, between two vertices beside which something hides the rest. `round`: the corner at the eye. */
  private lookThrough(edge: number, right: number, left: number, previous: number, round = -1): void {
    const { xs, zs, goal, graph: { behind, from } } = this;
    const entry = behind[edge];
    if (entry < 0) return;
    const tip = before(entry);
    const vertex = from[tip];
    const node = nodeOf(entry);
    const step = this.enter(node, previous);
    const fromRight = this.turn(right, xs[vertex], zs[vertex]);
    const fromLeft = this.turn(left, xs[vertex], zs[vertex]);
    if (fromRight >= -NONE && fromLeft <= NONE) this.meet(tip, step, round);
    if (goal?.node === node) this.meetGoal(goal.point, right, left, step);
    if (fromRight > 0) this.lookThrough(after(entry), right, fromLeft < 0 ? vertex : left, step, round);
    if (fromLeft < 0) this.lookThrough(tip, fromRight > 0 ? vertex : right, left, step, round);
  }

  /** An edge begins in sight. */
  private meet(edge: number, step: number, round = -1): void {
    const corner = this.corners.at[edge];
    if (corner < 0) return;
    const vertex = this.corners.vertices[corner];
    if (this.passes(corner, vertex) && (round < 0 || this.passes(round, vertex))) this.add(corner, this.graph.vertices[vertex], step);
  }

  private meetGoal(point: Vector3, right: number, left: number, step: number): void {
    if (this.turn(right, point.x, point.z) >= -NONE && this.turn(left, point.x, point.z) <= NONE) this.add(this.corners.count, point, step);
  }

  private add(found: number, place: Vector3, step: number): void {
    this.found[this.count] = found;
    this.metres[this.count] = this.eye.distanceTo(place);
    this.ends[this.count++] = step;
  }

  /** Whether the straight way to a vertex doesn't run into the walls of a corner on it. */
  private passes(corner: number, vertex: number): boolean {
    const { xs, zs, corners: { firstWalls, secondWalls } } = this;
    const first = this.turn(vertex, xs[firstWalls[corner]], zs[firstWalls[corner]]);
    const second = this.turn(vertex, xs[secondWalls[corner]], zs[secondWalls[corner]]);
    return first > NONE ? second >= -NONE : first >= -NONE || second <= NONE;
  }

  /** Above 0 when a place lies to the left of a vertex, as the eye sees them. */
  private turn(vertex: number, x: number, z: number): number {
    const { eye, xs, zs } = this;
    return (x - eye.x) * (zs[vertex] - eye.z) - (xs[vertex] - eye.x) * (z - eye.z);
  }
}
