/*
 * Copies a builder's positions and triangle indices into a new geometry and builds the tree over
 * that, so later changes to the builder don't reach it.
 */
import { BufferAttribute, BufferGeometry } from "three";
import { MeshBVH } from "three-mesh-bvh";
import type { MeshBuilder } from "./MeshBuilder.ts";

/** A bounding volume hierarchy of a mesh, for raycasts. */
export function buildBvh({ positions, indices }: Pick<MeshBuilder, "positions" | "indices">): MeshBVH {
  const geometry = new BufferGeometry();
  geometry.setAttribute("position", new BufferAttribute(new Float32Array(positions), 3));
  geometry.setIndex([...indices]);
  return new MeshBVH(geometry);
}
