import { Triangle } from "../../engine/space/Triangle.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { FaceGrid } from "./FaceGrid.ts";
import { FloorGraph } from "./FloorGraph.ts";
import type { Portal } from "./PortalChannel.ts";
import { ShortestPaths } from "./ShortestPaths.ts";
import type { FloorPlace } from "./VisibilitySearch.ts";
import type { NavNode } from "./Zone.ts";

/** How far places on the border of a triangle are moved to its centre, as a share of the distance. */
const BORDER_SHIFT = 0.0001;

/** Finds triangles and paths on one connected piece of floor. */
export class FloorSearch {
  private readonly grid: FaceGrid;
  private readonly graph: FloorGraph;
  private readonly paths: ShortestPaths;
  /** x, y and z of the centre of each node. */
  private readonly centres: Float64Array;

  constructor(
    private readonly nodes: readonly NavNode[],
    vertices: readonly Vector3[],
  ) {
    this.grid = new FaceGrid(nodes, vertices);
    this.graph = new FloorGraph(nodes, vertices);
    this.paths = new ShortestPaths(this.graph);
    this.centres = Float64Array.from(nodes.flatMap(({ centroid }) => centroid.toArray()));
  }

  /** Squared distance from a node's centre. */
  distance(node: number, point: Vector3): number {
    const dx = this.centres[node * 3] - point.x;
    const dy = this.centres[node * 3 + 1] - point.y;
    const dz = this.centres[node * 3 + 2] - point.z;
    return dx * dx + dy * dy + dz * dz;
  }

  /** The node with the nearest centre; -1 without nodes. */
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

  /** The node under a point, or right beside it; -1 for a point away from the floor. */
  under(point: Vector3): number {
    return this.grid.find(point, (node) => this.distance(node, point));
  }

  /** Height of a node's plane at a point. */
  heightAt(node: number, point: Vector3): number {
    return this.grid.heightAt(node, point);
  }

  /** The portals of the shortest path. It takes detours round `avoided` places. */
  route(start: NavNode, target: NavNode, from: Vector3, to: Vector3, avoided: readonly Vector3[] = []): Portal[] {
    return this.graph.portalsAlong(this.paths.find(this.placeOn(start, from), this.placeOn(target, to), avoided));
  }

  /** Moves points on the border of a node or beside it to its inside. */
  private placeOn(node: NavNode, point: Vector3): FloorPlace {
    const [a, b, c] = node.vertexIds.map((id) => this.graph.vertices[id]);
    const inside = new Triangle(a, b, c).closestPointToPoint(point, new Vector3()).lerp(node.centroid, BORDER_SHIFT);
    return { point: inside, node: node.id };
  }
}
