/** In the collider's own space, metres. */
export type ColliderShape =
  | { kind: "box"; size: readonly [x: number, y: number, z: number]; centre?: readonly [x: number, y: number, z: number] }
  /** Triangles: three numbers for each position, three indices for each face. */
  | { kind: "mesh"; positions: ArrayLike<number>; indices: ArrayLike<number> };
