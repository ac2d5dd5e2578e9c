import { BufferAttribute, BufferGeometry, DoubleSide, FrontSide, type Ray, Vector3 } from "three";
import { MeshBVH, SAH } from "three-mesh-bvh";
import type { Collider3D } from "./Collider3D.ts";
import type { RayHit } from "./RayHit.ts";
import { shapeTriangles } from "./shapeTriangles.ts";

const corner = new Vector3();

/** The triangles of colliders with the same bits, in one search tree. */
export class ColliderBatch {
  readonly group: number;
  readonly mask: number;
  private readonly solid: boolean;
  private tree: MeshBVH | undefined;
  /** The collider of each corner, as its place in `colliders`. */
  private owners = new Uint16Array();

  constructor(private readonly colliders: readonly Collider3D[]) {
    const [first] = colliders;
    this.group = first.group;
    this.mask = first.mask;
    this.solid = first.shape?.kind === "box";
  }

  /** Fills `out` if something is nearer than `length`, and returns its distance; else returns `length`. */
  rayCast(ray: Ray, length: number, out: RayHit): number {
    this.tree ??= this.build();
    const hit = this.tree.raycastFirst(ray, this.solid ? FrontSide : DoubleSide, 0, length);
    if (!hit?.face) return length;
    out.succeeded = true;
    out.point.copy(hit.point);
    out.normal.copy(hit.face.normal);
    if (out.normal.dot(ray.direction) > 0) out.normal.negate();
    out.node = this.colliders[this.owners[hit.face.a]].node;
    return hit.distance;
  }

  private build(): MeshBVH {
    const positions: number[] = [];
    const indices: number[] = [];
    const owners: number[] = [];
    this.colliders.forEach((collider, owner) => {
      if (!collider.shape) return;
      const triangles = shapeTriangles(collider.shape);
      const matrix = collider.node.transform.worldMatrix;
      const first = owners.length;
      for (let i = 0; i < triangles.positions.length; i += 3) {
        positions.push(...corner.fromArray(triangles.positions, i).applyMatrix4(matrix).toArray());
        owners.push(owner);
      }
      for (let i = 0; i < triangles.indices.length; i++) indices.push(first + triangles.indices[i]);
    });
    this.owners = Uint16Array.from(owners);
    const geometry = new BufferGeometry().setAttribute("position", new BufferAttribute(Float32Array.from(positions), 3));
    geometry.setIndex(new BufferAttribute(Uint32Array.from(indices), 1));
    return new MeshBVH(geometry, { strategy: SAH });
  }
}
