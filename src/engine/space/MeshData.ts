/** The triangles of a mesh in its node's own space. */
export interface MeshData {
  /** Three numbers for each vertex. */
  readonly positions: ArrayLike<number>;
  /** Two numbers for each vertex; empty without a texture. */
  readonly uvs: ArrayLike<number>;
  /** Three for each triangle. */
  readonly indices: ArrayLike<number>;
}
