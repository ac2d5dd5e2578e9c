/** The triangles of a mesh in its node's own space. */
export interface MeshData {
  /** Three numbers for each vertex. */
  readonly positions: readonly number[];
  /** Two numbers for each vertex; empty without a texture. */
  readonly uvs: readonly number[];
  /** Three for each triangle. */
  readonly indices: readonly number[];
}
