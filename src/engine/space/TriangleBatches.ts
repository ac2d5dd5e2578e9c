import { Box3, type BufferGeometry, type Matrix4, type Ray, Vector3 } from "three";

const met = new Vector3();

/** Triangles that follow each other stand close together: so many are looked for at once. */
const BATCH = 16;

/** Finds out whether a ray meets some triangles of a body. Quickly made, unlike a tree. */
export class TriangleBatches {
  private readonly batches: readonly { box: Box3; corners: readonly Vector3[] }[];

  /** `first` and `count`: their run of corners in the index; `place`: where the body stands, if it isn't to be left as it is. */
  constructor({ attributes: { position }, index }: BufferGeometry, first = 0, count = (index ?? position).count, place?: Matrix4) {
    const corner = (i: number): Vector3 => {
      const at = new Vector3().fromBufferAttribute(position, index ? index.getX(first + i) : first + i);
      return place ? at.applyMatrix4(place) : at;
    };
    this.batches = Array.from({ length: Math.ceil(count / 3 / BATCH) }, (_, batch) => {
      const from = batch * BATCH * 3;
      const corners = Array.from({ length: Math.min(BATCH * 3, count - from) }, (_, i) => corner(from + i));
      return { box: new Box3().setFromPoints(corners), corners };
    });
  }

  /** From whichever side, within so many metres. */
  isOn(ray: Ray, length: number): boolean {
    return this.batches.some(({ box, corners }) => {
      if (!ray.intersectsBox(box)) return false;
      for (let i = 0; i < corners.length; i += 3) {
        const point = ray.intersectTriangle(corners[i], corners[i + 1], corners[i + 2], false, met);
        if (point && point.distanceTo(ray.origin) <= length) return true;
      }
      return false;
    });
  }
}
