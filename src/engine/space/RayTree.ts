import { BufferAttribute, BufferGeometry, type Ray, type Vector3, type Vector3Like } from "three";
import { MeshBVH, SAH } from "three-mesh-bvh";

/** Numbers of each box: minimum and maximum. */
const BOX_SIZE = 6;
/** Numbers of each triangle: a vertex, and the vectors from it to the other two. */
const TRIANGLE_SIZE = 9;
/** Makes sure that rays along a common edge hit one of the two triangles. */
const EDGE_TOLERANCE = 1e-7;
const MAX_DEPTH = 64;

const stack = new Int32Array(MAX_DEPTH);

/** Bounding volume hierarchy for ray casts. `MeshBVH` builds it; this flat copy is searched without allocations. */
export class RayTree {
  /** Distance of the last hit in metres. */
  distance = 0;
  /** Index of the first vertex of each triangle. */
  readonly firstVertices: Uint32Array;

  private readonly boxes: Float32Array;
  /** Second child of a branch (the first one follows it); end of a leaf's triangles. */
  private readonly next: Int32Array;
  /** Split axis of a branch, 0 to 2; -1 minus the first triangle of a leaf. */
  private readonly axes: Int32Array;
  private readonly triangles: Float64Array;

  constructor(positions: ArrayLike<number>, indices: ArrayLike<number>) {
    const geometry = new BufferGeometry();
    geometry.setAttribute("position", new BufferAttribute(Float32Array.from(positions), 3));
    geometry.setIndex(new BufferAttribute(Uint32Array.from(indices), 1));
    const tree = new MeshBVH(geometry, { strategy: SAH, maxDepth: MAX_DEPTH - 2, targetLeafSize: 3 });
    const boxes: number[] = [];
    const next: number[] = [];
    const axes: number[] = [];
    const parents: number[] = [];
    tree.traverse((depth, isLeaf, box, offsetOrAxis, count) => {
      const node = next.length;
      // The second child follows all descendants of the first one.
      if (depth > 0) next[parents[depth - 1]] = node;
      parents[depth] = node;
      for (let side = 0; side < BOX_SIZE; side++) boxes.push(box[side]);
      next.push(isLeaf ? offsetOrAxis + count : 0);
      axes.push(isLeaf ? -1 - offsetOrAxis : offsetOrAxis);
    });
    this.boxes = Float32Array.from(boxes);
    this.next = Int32Array.from(next);
    this.axes = Int32Array.from(axes);
    const order = geometry.index!.array;
    this.firstVertices = new Uint32Array(order.length / 3).map((_, i) => order[i * 3]);
    this.triangles = new Float64Array(order.length * 3);
    for (let i = 0; i < this.triangles.length; i++) {
      const part = i % TRIANGLE_SIZE;
      const triangle = (i - part) / 3;
      const axis = part % 3;
      const first = positions[order[triangle] * 3 + axis];
      this.triangles[i] = part < 3 ? first : positions[order[triangle + (part - axis) / 3] * 3 + axis] - first;
    }
  }

  /** Index of the first triangle that a ray hits within `length`, or -1. `solid`: ignores back faces. */
  cast({ origin, direction }: Ray, length: number, solid: boolean): number {
    const { boxes, next, axes } = this;
    const { x, y, z } = origin;
    const inverseX = 1 / direction.x;
    const inverseY = 1 / direction.y;
    const inverseZ = 1 / direction.z;
    // Offsets of the box sides that the ray reaches first.
    const nearX = inverseX < 0 ? 3 : 0;
    const nearY = inverseY < 0 ? 4 : 1;
    const nearZ = inverseZ < 0 ? 5 : 2;
    let found = -1;
    let size = 1;
    stack[0] = 0;
    this.distance = length;
    while (size > 0) {
      const node = stack[--size];
      const box = node * BOX_SIZE;
      // Rays along a side give NaN; the comparison is false then and keeps the bound.
      let near = 0;
      let far = this.distance;
      let at = (boxes[box + nearX] - x) * inverseX;
      if (at > near) near = at;
      at = (boxes[box + 3 - nearX] - x) * inverseX;
      if (at < far) far = at;
      at = (boxes[box + nearY] - y) * inverseY;
      if (at > near) near = at;
      at = (boxes[box + 5 - nearY] - y) * inverseY;
      if (at < far) far = at;
      at = (boxes[box + nearZ] - z) * inverseZ;
      if (at > near) near = at;
      at = (boxes[box + 7 - nearZ] - z) * inverseZ;
      if (at < far) far = at;
      if (near > far) continue;
      const kind = axes[node];
      if (kind < 0) {
        for (let triangle = -1 - kind; triangle < next[node]; triangle++) {
          if (this.intersects(triangle, origin, direction, solid)) found = triangle;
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

  /** Whether horizontal rays from a point surely hit nothing within a distance. Cheaper than one ray cast. */
  isClear({ x, y, z }: Vector3Like, metres: number): boolean {
    const { boxes, next, axes } = this;
    let size = 1;
    stack[0] = 0;
    while (size > 0) {
      const node = stack[--size];
      const box = node * BOX_SIZE;
      if (boxes[box + 1] > y || boxes[box + 4] < y) continue;
      if (
        boxes[box] > x + metres ||
        boxes[box + 3] < x - metres ||
        boxes[box + 2] > z + metres ||
        boxes[box + 5] < z - metres
      )
        continue;
      if (axes[node] < 0) return false;
      stack[size++] = next[node];
      stack[size++] = node + 1;
    }
    return true;
  }

  /** Front side of a triangle, not normalised. */
  normal(triangle: number, out: Vector3): Vector3 {
    const all = this.triangles;
    const at = triangle * TRIANGLE_SIZE;
    const ax = all[at + 3];
    const ay = all[at + 4];
    const az = all[at + 5];
    const bx = all[at + 6];
    const by = all[at + 7];
    const bz = all[at + 8];
    return out.set(ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx);
  }

  /** Möller–Trumbore intersection. Shortens `distance` on a hit. */
  private intersects(triangle: number, origin: Vector3, way: Vector3, solid: boolean): boolean {
    const all = this.triangles;
    const at = triangle * TRIANGLE_SIZE;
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
    if (u < -EDGE_TOLERANCE || u > 1 + EDGE_TOLERANCE) return false;
    const qx = ty * az - tz * ay;
    const qy = tz * ax - tx * az;
    const qz = tx * ay - ty * ax;
    const v = (way.x * qx + way.y * qy + way.z * qz) * scale;
    if (v < -EDGE_TOLERANCE || u + v > 1 + EDGE_TOLERANCE) return false;
    const distance = (bx * qx + by * qy + bz * qz) * scale;
    if (distance < 0 || distance > this.distance) return false;
    this.distance = distance;
    return true;
  }
}
