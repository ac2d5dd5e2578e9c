import { Triangle } from "../../engine/space/Triangle.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { FaceGrid } from "./FaceGrid.ts";
import { FloorGraph } from "./FloorGraph.ts";
import type { FloorPlace } from "./Outlook.ts";
import type { Portal } from "./PortalChannel.ts";
import { ShortestWays } from "./ShortestWays.ts";
import type { NavNode } from "./Zone.ts";

/** Share of the way to a triangle's centre by which its border is left. */
const INSIDE = 0.0001;

/** Finds triangles and ways on one connected piece of floor, which it keeps as plain numbers. */
export class FloorSearch {
  private readonly grid: FaceGrid;
  private readonly graph: FloorGraph;
  private readonly ways: ShortestWays;
  /** x, y, z of each node. */
  private readonly centres: Float64Array;

  constructor(
    private readonly nodes: readonly NavNode[],
    vertices: readonly Vector3[],
  ) {
    this.grid = new FaceGrid(nodes, vertices);
    this.graph = new FloorGraph(nodes, vertices);
    this.ways = new ShortestWays(this.graph);
    this.centres = Float64Array.from(nodes.flatMap(({ centroid }) => centroid.toArray()));
  }

  /** Squared, from the node's centre. */
  distance(node: number, point: Vector3): number {
    const dx = this.centres[node * 3] - point.x;
    const dy = this.centres[node * 3 + 1] - point.y;
    const dz = this.centres[node * 3 + 2] - point.z;
    return dx * dx + dy * dy + dz * dz;
  }

  /** The node whose centre is nearest; -1 without nodes. */
  nearest(point: Vector3): number {
    const count = this.nodes.length;
    let found = -1;
    let least = Infinity;
    for (let node = 0; node < count; node++) {
      const distance = this.distance(node, point);
      if (distance >= least) continue;
      least = distance;
      found = node;
    }
    return found;
  }

  /** The node that a point stands on or right beside; -1 when it is far from the floor. */
  under(point: Vector3): number {
    return this.grid.find(point, (node) => this.distance(node, point));
  }

  /** Height of a node's plane above or below a point. */
  heightAt(node: number, point: Vector3): number {
    return this.grid.heightAt(node, point);
  }

  /** The edges to cross on the way. Round those who are `avoided` it may be longer. */
  route(start: NavNode, target: NavNode, from: Vector3, to: Vector3, avoided: readonly Vector3[] = []): Portal[] {
    return this.graph.portalsAlong(this.ways.find(this.placeOn(start, from), this.placeOn(target, to), avoided));
  }

  /** A place beside the floor, or on its border, counts as one right inside. */
  private placeOn(node: NavNode, point: Vector3): FloorPlace {
    const [a, b, c] = node.vertexIds.map((id) => this.graph.vertices[id]);
    const inside = new Triangle(a, b, c).closestPointToPoint(point, new Vector3()).lerp(node.centroid, INSIDE);
    return { point: inside, node: node.id };
  }
}
