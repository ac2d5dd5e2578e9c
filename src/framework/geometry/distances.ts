import { chance } from "../../core/common/chance.ts";
import { numbers } from "../../core/common/numbers.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

const [ab, ac, ap] = [new Vector3(), new Vector3(), new Vector3()];

const groundDistance = (a: Vector3, b: Vector3): number => Math.hypot(a.x - b.x, a.z - b.z);

/** Lengths, angles and places. The ground is the plane of x and z. */
export const distances = {
  RandomNum: chance.RandomNum,

  /** @agreed */
  getM(v: Vector3): number {
    return v.length();
  },

  /** Degrees from 0 to 180; 90 when a vector has no length. */
  angleBetween(u: Vector3, v: Vector3): number {
    return numbers.radToDeg(u.angleTo(v));
  },

  /** How far the point lies along the axis, whatever the axis's length. */
  projectOnAxis(p: Vector3, origin: Vector3, axis: Vector3): number {
    return ap.copy(p).sub(origin).dot(axis) / (axis.length() || 1);
  },

  /** A point of the world as seen from a node: to its right, above it, behind its `forward`. Knows no scale. */
  InverseTransformPoint(transform: Transform, p: Vector3): Vector3 {
    return new Vector3().copy(p).sub(transform.position).applyQuaternion(transform.rotation.invert());
  },

  /** The way back. */
  TransformPoint(transform: Transform, p: Vector3): Vector3 {
    return new Vector3().copy(p).applyQuaternion(transform.rotation).add(transform.position);
  },

  /** @agreed */
  distanceSquared2D(a: { x: number; y: number }, b: { x: number; y: number }): number {
    return (a.x - b.x) ** 2 + (a.y - b.y) ** 2;
  },

  /** Squared, on the ground. */
  distancePointXZ(a: Vector3, b: Vector3): number {
    return (a.x - b.x) ** 2 + (a.z - b.z) ** 2;
  },

  isNearGround(a: Vector3, b: Vector3, r: number): boolean {
    return groundDistance(a, b) < r;
  },

  /** Whether one of the three lies near the last. @agreed */
  isAnyNearGround(a: Vector3, b: Vector3, c: Vector3, p: Vector3, r: number): boolean {
    return [a, b, c].some((corner) => groundDistance(corner, p) < r);
  },

  getCentroid(a: Vector3, b: Vector3, c: Vector3): Vector3 {
    return new Vector3().copy(a).add(b).add(c).divideScalar(3);
  },

  /** Its length is twice the triangle's area. */
  triangleNormal(a: Vector3, b: Vector3, c: Vector3, out: Vector3): void {
    ab.copy(b).sub(a);
    ac.copy(c).sub(a);
    out.crossVectors(ab, ac);
  },

  /** From the plane through three points. */
  pointPlaneDistance(a: Vector3, b: Vector3, c: Vector3, p: Vector3): number {
    const normal = new Vector3();
    distances.triangleNormal(a, b, c, normal);
    return Math.abs(ap.copy(p).sub(a).dot(normal)) / (normal.length() || 1);
  },

  /** 1 when all four lie in one plane, else 0. */
  isCoplanar(a: Vector3, b: Vector3, c: Vector3, p: Vector3): 0 | 1 {
    const normal = ab.copy(a).sub(b).cross(ac.copy(a).sub(c));
    return ap.copy(a).sub(p).dot(normal) === 0 ? 1 : 0;
  },

  /** Seen from above and from the side along z: two vectors without x always count as parallel. */
  isParallel(u: Vector3, v: Vector3): boolean {
    return v.x * u.y === u.x * v.y && v.x * u.z === u.x * v.z;
  },

  isNotCollinear(a: Vector3, b: Vector3, c: Vector3): boolean {
    return !distances.isParallel(ab.copy(a).sub(b), ac.copy(b).sub(c));
  },
};
