import { BufferAttribute, BufferGeometry } from "three";
import { MeshBVH } from "three-mesh-bvh";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";

/** Sorts a body's triangles, so that rays find them quickly. */
export function treeOf(shape: MeshBuilder): MeshBVH {
  const geometry = new BufferGeometry();
  geometry.setAttribute("position", new BufferAttribute(new Float32Array(shape.positions), 3));
  geometry.setIndex([...shape.indices]);
  return new MeshBVH(geometry);
}
