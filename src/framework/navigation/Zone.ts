import type { Vector3 } from "../../engine/space/Vector3.ts";

/** One triangle of a floor. */
export interface NavNode {
  /** Its place in its group. */
  readonly id: number;
  /** The three corners, counter-clockwise from above. */
  readonly vertexIds: readonly [number, number, number];
  readonly centroid: Vector3;
  /** Ids of the nodes that share an edge with it. */
  readonly neighbours: number[];
  /** For each neighbour the shared vertices, the right-hand one second for who walks through. */
  readonly portals: [number, number][];
}

/** The floor of one map. */
export interface Zone {
  readonly vertices: readonly Vector3[];
  /** The nodes of each piece of floor that hangs together. */
  readonly groups: readonly (readonly NavNode[])[];
}
