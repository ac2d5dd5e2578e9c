import { BufferAttribute, BufferGeometry } from "three";
import { MeshBVH } from "three-mesh-bvh";
import type { MeshBuilder } from "./MeshBuilder.ts";

/** Sorts a body's triangles, so that rays find them quickly. */
export function treeOf({ positions, indices }: Pick<MeshBuilder, "positions" | "indices">): MeshBVH {
  const geometry = new BufferGeometry();
  geometry.setAttribute("position", new BufferAttribute(new Float32Array(positions), 3));
  geometry.setIndex([...indices]);
  return new MeshBVH(geometry);
}
