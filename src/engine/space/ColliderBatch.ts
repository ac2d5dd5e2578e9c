import { type Ray, Vector3 } from "three";
import type { Collider3D } from "./Collider3D.ts";
import type { ColliderShape, MeshShape } from "./ColliderShape.ts";
import type { RayHit } from "./RayHit.ts";
import { RayTree } from "./RayTree.ts";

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

const corner = new Vector3();

/** Colliders with equal bits, in one search tree. */
export class ColliderBatch {
  private readonly group: number;
  private readonly mask: number;
  private readonly solid: boolean;
  private tree: RayTree | undefined;
  /** Index of the collider that each vertex belongs to. */
  private readonly owners: number[] = [];

  constructor(private readonly colliders: readonly Collider3D[]) {
    const [first] = colliders;
    this.group = first.group;
    this.mask = first.mask;
    this.solid = first.shape?.kind !== "mesh";
  }

  /** Whether rays of these groups hit it. */
  isHitBy(group: number, mask: number): boolean {
    return (this.group & mask) !== 0 && (this.mask & group) !== 0;
  }

  /** Builds the search tree, which takes several frames for a castle. Else the first ray cast does it. */
  prepare(): RayTree {
    return (this.tree ??= this.build());
  }

  /** Fills `out` and returns the distance of a hit nearer than `length`; else returns `length`. */
  rayCast(ray: Ray, length: number, out: RayHit): number {
    const tree = this.prepare();
    const triangle = tree.cast(ray, length, this.solid);
    if (triangle < 0) return length;
    out.succeeded = true;
    ray.at(tree.distance, out.point);
    tree.normal(triangle, out.normal).normalize();
    if (out.normal.dot(ray.direction) > 0) out.normal.negate();
    out.node = this.colliders[this.owners[tree.firstVertices[triangle]]].node;
    return tree.distance;
  }

  private build(): RayTree {
    const shapes = this.colliders.map(({ shape }) => shapeTriangles(shape!));
    const positions = new Float64Array(shapes.reduce((sum, shape) => sum + shape.positions.length, 0));
    const indices = new Uint32Array(shapes.reduce((sum, shape) => sum + shape.indices.length, 0));
    let at = 0;
    shapes.forEach((shape, owner) => {
      const matrix = this.colliders[owner].node.transform.worldMatrix;
      const first = this.owners.length;
      for (let i = 0; i < shape.positions.length; i += 3) {
        corner
          .fromArray(shape.positions, i)
          .applyMatrix4(matrix)
          .toArray(positions, this.owners.length * 3);
        this.owners.push(owner);
      }
      for (let i = 0; i < shape.indices.length; i++) indices[at++] = first + shape.indices[i];
    });
    return new RayTree(positions, indices);
  }
}
