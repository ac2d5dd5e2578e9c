import { BufferAttribute, BufferGeometry, type Ray, type Vector3, type Vector3Like } from "three";
import { MeshBVH, SAH } from "three-mesh-bvh";

/** Numbers for each box: lowest and highest corner. */
const BOX = 6;
/** Numbers for each triangle: a corner, and the ways from it to the two others. */
const TRIANGLE = 9;
/** Rays that graze the common edge of two triangles still meet one of them. */
const EDGE = 1e-7;
const DEEPEST = 64;

const stack = new Int32Array(DEEPEST);

/**
 * Finds the first triangle on a ray. The library builds the search tree; it is laid out flat here, since the
 * library's own search makes a dozen objects for each ray.
 */
export class RayTree {
  /** Of the last hit. */
  distance = 0;
  /** First corner of each triangle, as its place in `positions`. */
  readonly corners: Uint32Array;

  private readonly boxes: Float32Array;
  /** A parent's second child (the first one comes next); of a leaf, the first triangle after its own. */
  private readonly next: Int32Array;
  /** A parent's axis, 0 to 2; of a leaf, -1 - its first triangle. */
  private readonly kinds: Int32Array;
  private readonly triangles: Float64Array;

  constructor(positions: ArrayLike<number>, indices: ArrayLike<number>) {
    const geometry = new BufferGeometry();
    geometry.setAttribute("position", new BufferAttribute(Float32Array.from(positions), 3));
    geometry.setIndex(new BufferAttribute(Uint32Array.from(indices), 1));
    const tree = new MeshBVH(geometry, { strategy: SAH, maxDepth: DEEPEST - 2, targetLeafSize: 3 });
    const boxes: number[] = [];
    const next: number[] = [];
    const kinds: number[] = [];
    const parents: number[] = [];
    tree.traverse((depth, isLeaf, box, offsetOrAxis, count) => {
      const node = next.length;
      // A parent's second child comes after all that stands below the first one.
      if (depth > 0) next[parents[depth - 1]] = node;
      parents[depth] = node;
      for (let side = 0; side < BOX; side++) boxes.push(box[side]);
      next.push(isLeaf ? offsetOrAxis + count : 0);
      kinds.push(isLeaf ? -1 - offsetOrAxis : offsetOrAxis);
    });
    this.boxes = Float32Array.from(boxes);
    this.next = Int32Array.from(next);
    this.kinds = Int32Array.from(kinds);
    const order = geometry.index!.array;
    this.corners = new Uint32Array(order.length / 3).map((_, i) => order[i * 3]);
    this.triangles = new Float64Array(order.length * 3);
    for (let i = 0; i < this.triangles.length; i++) {
      const part = i % TRIANGLE;
      const triangle = (i - part) / 3;
      const axis = part % 3;
      const first = positions[order[triangle] * 3 + axis];
      this.triangles[i] = part < 3 ? first : positions[order[triangle + (part - axis) / 3] * 3 + axis] - first;
    }
  }

  /** The triangle that is met first within `length`; -1 for none. `solid`: only from outside. */
  cast({ origin, direction }: Ray, length: number, solid: boolean): number {
    const { boxes, next, kinds } = this;
    const { x, y, z } = origin;
    const byX = 1 / direction.x;
    const byY = 1 / direction.y;
    const byZ = 1 / direction.z;
    // Where a box keeps the sides that the ray comes to first.
    const nearX = byX < 0 ? 3 : 0;
    const nearY = byY < 0 ? 4 : 1;
    const nearZ = byZ < 0 ? 5 : 2;
    let found = -1;
    let size = 1;
    stack[0] = 0;
    this.distance = length;
    while (size > 0) {
      const node = stack[--size];
      const box = node * BOX;
      // A ray along a side gives no number there; the comparison is false then, and leaves the bound as it is.
      let near = 0;
      let far = this.distance;
      let at = (boxes[box + nearX] - x) * byX;
      if (at > near) near = at;
      at = (boxes[box + 3 - nearX] - x) * byX;
      if (at < far) far = at;
      at = (boxes[box + nearY] - y) * byY;
      if (at > near) near = at;
      at = (boxes[box + 5 - nearY] - y) * byY;
      if (at < far) far = at;
      at = (boxes[box + nearZ] - z) * byZ;
      if (at > near) near = at;
      at = (boxes[box + 7 - nearZ] - z) * byZ;
      if (at < far) far = at;
      if (near > far) continue;
      const kind = kinds[node];
      if (kind < 0) {
        for (let triangle = -1 - kind; triangle < next[node]; triangle++) {
          if (this.meets(triangle, origin, direction, solid)) found = triangle;
        }
      } else if ((kind === 0 ? nearX : kind === 1 ? nearY : nearZ) > 2) {
        stack[size++] = node + 1;
        stack[size++] = next[node];
      } else {
        stack[size++] = next[node];
        stack[size++] = node + 1;
      }
    }
    return found;
  }

  /** Whether level rays from a point surely meet nothing within so many metres to each side. It costs less than one ray. */
  isClear({ x, y, z }: Vector3Like, metres: number): boolean {
    const { boxes, next, kinds } = this;
    let size = 1;
    stack[0] = 0;
    while (size > 0) {
      const node = stack[--size];
      const box = node * BOX;
      if (boxes[box + 1] > y || boxes[box + 4] < y) continue;
      if (
        boxes[box] > x + metres ||
        boxes[box + 3] < x - metres ||
        boxes[box + 2] > z + metres ||
        boxes[box + 5] < z - metres
      )
        continue;
      if (kinds[node] < 0) return false;
      stack[size++] = next[node];
      stack[size++] = node + 1;
    }
    return true;
  }

  /** The side from which its corners run anticlockwise; not of length 1. */
  normal(triangle: number, out: Vector3): Vector3 {
    const all = this.triangles;
    const at = triangle * TRIANGLE;
    const ax = all[at + 3];
    const ay = all[at + 4];
    const az = all[at + 5];
    const bx = all[at + 6];
    const by = all[at + 7];
    const bz = all[at + 8];
    return out.set(ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx);
  }

  /** Shortens `distance` when the triangle is met before it. */
  private meets(triangle: number, origin: Vector3, way: Vector3, solid: boolean): boolean {
    const all = this.triangles;
    const at = triangle * TRIANGLE;
    const ax = all[at + 3];
    const ay = all[at + 4];
    const az = all[at + 5];
    const bx = all[at + 6];
    const by = all[at + 7];
    const bz = all[at + 8];
    const px = way.y * bz - way.z * by;
    const py = way.z * bx - way.x * bz;
    const pz = way.x * by - way.y * bx;
    const facing = ax * px + ay * py + az * pz;
    if (facing === 0 || (solid && facing < 0)) return false;
    const scale = 1 / facing;
    const tx = origin.x - all[at];
    const ty = origin.y - all[at + 1];
    const tz = origin.z - all[at + 2];
    const u = (tx * px + ty * py + tz * pz) * scale;
    if (u < -EDGE || u > 1 + EDGE) return false;
    const qx = ty * az - tz * ay;
    const qy = tz * ax - tx * az;
    const qz = tx * ay - ty * ax;
    const v = (way.x * qx + way.y * qy + way.z * qz) * scale;
    if (v < -EDGE || u + v > 1 + EDGE) return false;
    const distance = (bx * qx + by * qy + bz * qz) * scale;
    if (distance < 0 || distance > this.distance) return false;
    this.distance = distance;
    return true;
  }
}
