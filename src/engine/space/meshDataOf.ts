import { type BufferGeometry, Vector3 } from "three";
import type { MeshData } from "./MeshData.ts";

const point = new Vector3();

/** The triangles of the library's geometries, one after the other. */
export function meshDataOf(geometries: readonly BufferGeometry[]): MeshData {
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const geometry of geometries) {
    const first = positions.length / 3;
    const places = geometry.getAttribute("position");
    const picture = geometry.getAttribute("uv");
    for (let i = 0; i < places.count; i++) {
      point.fromBufferAttribute(places, i);
      positions.push(point.x, point.y, point.z);
      if (picture) uvs.push(picture.getX(i), picture.getY(i));
    }
    const { index } = geometry;
    for (let i = 0; i < (index?.count ?? places.count); i++) indices.push(first + (index?.getX(i) ?? i));
  }
  return { positions, uvs, indices };
}
