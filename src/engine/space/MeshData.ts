/** Triangles of a mesh in its node's local space. */
export interface MeshData {
  /** Three numbers for each vertex. */
  readonly positions: readonly number[];
  /** Two numbers for each vertex; empty without a texture. */
  readonly uvs: readonly number[];
  /** Three indices for each triangle. */
  readonly indices: readonly number[];
}
