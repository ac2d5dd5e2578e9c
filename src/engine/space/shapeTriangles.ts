import type { ColliderShape, MeshShape } from "./ColliderShape.ts";

/** Indices of the corners, which are numbered in the order x, y, z. Faces are anticlockwise from outside. */
const BOX_FACES = [
  0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5, 0, 1, 5, 0, 5, 4, 2, 6, 7, 2, 7, 3, 0, 2, 3, 0, 3, 1, 4, 5, 7, 4, 7, 6,
];

/** Surface of a shape as triangles. */
export function shapeTriangles(shape: ColliderShape): Pick<MeshShape, "positions" | "indices"> {
  if (shape.kind !== "box") return shape;
  const positions: number[] = [];
  for (let corner = 0; corner < 8; corner++) {
    for (let axis = 0; axis < 3; axis++) {
      const side = corner & (1 << axis) ? 0.5 : -0.5;
      positions.push((shape.centre?.[axis] ?? 0) + side * shape.size[axis]);
    }
  }
  return { positions, indices: BOX_FACES };
}
