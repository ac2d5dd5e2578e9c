import type { Point } from "../../gltf/MeshBuilder.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import type { Corner } from "../clipOutline.ts";

/** A board with a convex outline, anticlockwise as seen from +z. It stands across the z axis. */
export function addBoard(mesh: CastleMesh, outline: readonly Corner[], thick: number, z = 0): void {
  const half = thick / 2;
  mesh.polygon([0, 0, z + half], [1, 0, 0], [0, 1, 0], outline);
  mesh.polygon([0, 0, z - half], [-1, 0, 0], [0, 1, 0], outline.map(([x, y]): Corner => [-x, y]).reverse());
  outline.forEach(([x0, y0], i) => {
    const [x1, y1] = outline[(i + 1) % outline.length] ?? [x0, y0];
    if (y0 === 0 && y1 === 0) return;
    const at = (x: number, y: number, side: number): Point => [x, y, z + side * half];
    mesh.block(at(x0, y0, 1), at(x0, y0, -1), at(x1, y1, -1), at(x1, y1, 1));
  });
}
