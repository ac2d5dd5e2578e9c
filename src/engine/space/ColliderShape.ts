/** A closed body: rays that start inside don't meet it. */
export interface BoxShape {
  readonly kind: "box";
  /** Full width, height and depth. */
  readonly size: readonly [x: number, y: number, z: number];
  readonly centre?: readonly [x: number, y: number, z: number];
}

/** Triangles, hit from both sides, or only from that to which they look. */
export interface MeshShape {
  readonly kind: "mesh" | "front";
  /** Three numbers for each corner. */
  readonly positions: ArrayLike<number>;
  /** Three for each triangle. */
  readonly indices: ArrayLike<number>;
}

/** In the collider's own space, metres. */
export type ColliderShape = BoxShape | MeshShape;
