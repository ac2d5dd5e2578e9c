import type { Vector3 } from "../../engine/space/Vector3.ts";

/** A triangle of a floor. */
export interface NavNode {
  /** Index in its group. */
  readonly id: number;
  /** Indices of its vertices, counter-clockwise from above. */
  readonly vertexIds: readonly [number, number, number];
  readonly centroid: Vector3;
  /** Ids of the nodes with a common edge. */
  readonly neighbours: number[];
  /** The common vertices with each neighbour. Left comes first, in walking direction. */
  readonly portals: [number, number][];
}

/** The floor of one map. */
export interface Zone {
  readonly vertices: readonly Vector3[];
  /** The nodes of each connected piece of floor. */
  readonly groups: readonly (readonly NavNode[])[];
}
