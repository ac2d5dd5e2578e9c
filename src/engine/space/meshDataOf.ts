import { type BufferGeometry, Vector3 } from "three";
import type { MeshData } from "./MeshData.ts";

const point = new Vector3();

/** Triangles of several geometries, joined. */
export function meshDataOf(geometries: readonly BufferGeometry[]): MeshData {
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const geometry of geometries) {
    const first = positions.length / 3;
    const position = geometry.getAttribute("position");
    const uv = geometry.getAttribute("uv");
    for (let i = 0; i < position.count; i++) {
      point.fromBufferAttribute(position, i);
      positions.push(point.x, point.y, point.z);
      if (uv) uvs.push(uv.getX(i), uv.getY(i));
    }
    const { index } = geometry;
    for (let i = 0; i < (index?.count ?? position.count); i++) indices.push(first + (index?.getX(i) ?? i));
  }
  return { positions, uvs, indices };
}
