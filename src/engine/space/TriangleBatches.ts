import { Box3, type BufferGeometry, type Matrix4, type Ray, Vector3 } from "three";

/** Numbers of a triangle. */
const TRIANGLE = 9;
/** Triangles that follow each other stand close together: so many are looked for at once. */
const BATCH = 16;

const a = new Vector3();
const b = new Vector3();
const c = new Vector3();
const met = new Vector3();

interface Batch {
  box: Box3;
  /** x, y and z of each corner. */
  corners: Float32Array;
}

function meets(ray: Ray, corners: Float32Array, length: number): boolean {
  for (let i = 0; i < corners.length; i += TRIANGLE) {
    a.fromArray(corners, i);
    b.fromArray(corners, i + 3);
    c.fromArray(corners, i + 6);
    if (ray.intersectTriangle(a, b, c, false, met) && met.distanceTo(ray.origin) <= length) return true;
  }
  return false;
}

/** Finds out whether a ray meets some triangles of a body. Quickly made, unlike a tree. */
export class TriangleBatches {
  private readonly batches: readonly Batch[];

  /** `first` and `count`: their run of corners in the index; `place`: where the body stands, if it isn't to be left as it is. */
  constructor(
    { attributes: { position }, index }: BufferGeometry,
    first = 0,
    count = (index ?? position).count,
    place?: Matrix4,
  ) {
    const all = new Float32Array(count * 3);
    for (let i = 0; i < count; i++) {
      a.fromBufferAttribute(position, index ? index.getX(first + i) : first + i);
      if (place) a.applyMatrix4(place);
      a.toArray(all, i * 3);
    }
    const size = BATCH * TRIANGLE;
    this.batches = Array.from({ length: Math.ceil(all.length / size) }, (_, i) => {
      const corners = all.subarray(i * size, (i + 1) * size);
      return { box: new Box3().setFromArray(corners), corners };
    });
  }

  /** From whichever side, within so many metres. */
  isOn(ray: Ray, length: number): boolean {
    for (const { box, corners } of this.batches) if (ray.intersectsBox(box) && meets(ray, corners, length)) return true;
    return false;
  }
}
