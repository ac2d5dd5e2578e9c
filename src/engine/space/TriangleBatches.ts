import { Box3, type BufferGeometry, type Matrix4, type Ray, Vector3 } from "three";

/** Numbers of each triangle. */
const TRIANGLE_SIZE = 9;
/** Triangles with a common bounding box: neighbours in the index are close to each other. */
const BATCH_SIZE = 16;

const a = new Vector3();
const b = new Vector3();
const c = new Vector3();
const hitPoint = new Vector3();

interface Batch {
  box: Box3;
  /** x, y and z of each vertex. */
  corners: Float32Array;
}

function hitsTriangle(ray: Ray, corners: Float32Array, length: number): boolean {
  for (let i = 0; i < corners.length; i += TRIANGLE_SIZE) {
    a.fromArray(corners, i);
    b.fromArray(corners, i + 3);
    c.fromArray(corners, i + 6);
    if (ray.intersectTriangle(a, b, c, false, hitPoint) && hitPoint.distanceTo(ray.origin) <= length) return true;
  }
  return false;
}

/** Tests whether a ray hits any of a body's triangles. Faster to build than a tree. */
export class TriangleBatches {
  private readonly batches: readonly Batch[];

  /** `first` and `count`: range in the index; `matrix`: applied to the vertices. */
  constructor(
    { attributes: { position }, index }: BufferGeometry,
    first = 0,
    count = (index ?? position).count,
    matrix?: Matrix4,
  ) {
    const all = new Float32Array(count * 3);
    for (let i = 0; i < count; i++) {
      a.fromBufferAttribute(position, index ? index.getX(first + i) : first + i);
      if (matrix) a.applyMatrix4(matrix);
      a.toArray(all, i * 3);
    }
    const size = BATCH_SIZE * TRIANGLE_SIZE;
    this.batches = Array.from({ length: Math.ceil(all.length / size) }, (_, i) => {
      const corners = all.subarray(i * size, (i + 1) * size);
      return { box: new Box3().setFromArray(corners), corners };
    });
  }

  /** Whether a ray hits a triangle from either side within a distance in metres. */
  isHit(ray: Ray, length: number): boolean {
    for (const { box, corners } of this.batches)
      if (ray.intersectsBox(box) && hitsTriangle(ray, corners, length)) return true;
    return false;
  }
}
