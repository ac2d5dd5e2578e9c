/** A solid box. Rays that start inside don't hit it. */
interface BoxShape {
  readonly kind: "box";
  /** Full width, height and depth. */
  readonly size: readonly [x: number, y: number, z: number];
  readonly centre?: readonly [x: number, y: number, z: number];
}

/** Triangles that rays hit from both sides ("mesh") or only from their front. */
export interface MeshShape {
  readonly kind: "mesh" | "front";
  /** Three numbers for each vertex. */
  readonly positions: ArrayLike<number>;
  /** Three indices for each triangle. */
  readonly indices: ArrayLike<number>;
}

/** In the collider's local space, in metres. */
export type ColliderShape = BoxShape | MeshShape;
