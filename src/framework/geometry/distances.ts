import { chance } from "../../core/common/chance.ts";
import { numbers } from "../../core/common/numbers.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

const [ab, ac, ap] = [new Vector3(), new Vector3(), new Vector3()];

const groundDistance = (a: Vector3, b: Vector3): number => Math.hypot(a.x - b.x, a.z - b.z);

/** Distances, angles and transforms. The ground is the plane of x and z. */
export const distances = {
  RandomNum: chance.RandomNum,

  /** @agreed */
  getM(v: Vector3): number {
    return v.length();
  },

  /** From 0 to 180 degrees; 90 if a vector has the length 0. */
  angleBetween(u: Vector3, v: Vector3): number {
    return numbers.radToDeg(u.angleTo(v));
  },

  /** Position of a point along an axis of any length, in metres from `origin`. */
  projectOnAxis(p: Vector3, origin: Vector3, axis: Vector3): number {
    return ap.copy(p).sub(origin).dot(axis) / (axis.length() || 1);
  },

  /** Converts a point from world to local coordinates of a node. Ignores its scale. */
  InverseTransformPoint(transform: Transform, p: Vector3): Vector3 {
    return new Vector3().copy(p).sub(transform.position).applyQuaternion(transform.rotation.invert());
  },

  /** Converts a point from local to world coordinates. Ignores the scale. */
  TransformPoint(transform: Transform, p: Vector3): Vector3 {
    return new Vector3().copy(p).applyQuaternion(transform.rotation).add(transform.position);
  },

  /** @agreed */
  distanceSquared2D(a: { x: number; y: number }, b: { x: number; y: number }): number {
    return (a.x - b.x) ** 2 + (a.y - b.y) ** 2;
  },

  /** Squared distance on the ground. */
  distancePointXZ(a: Vector3, b: Vector3): number {
    return (a.x - b.x) ** 2 + (a.z - b.z) ** 2;
  },

  isNearGround(a: Vector3, b: Vector3, r: number): boolean {
    return groundDistance(a, b) < r;
  },

  /** Whether a, b or c lies less than `r` from `p`. @agreed */
  isAnyNearGround(a: Vector3, b: Vector3, c: Vector3, p: Vector3, r: number): boolean {
    return [a, b, c].some((corner) => groundDistance(corner, p) < r);
  },

  getCentroid(a: Vector3, b: Vector3, c: Vector3): Vector3 {
    return new Vector3().copy(a).add(b).add(c).divideScalar(3);
  },

  /** Writes the normal to `out`. Its length is twice the triangle's area. */
  triangleNormal(a: Vector3, b: Vector3, c: Vector3, out: Vector3): void {
    ab.copy(b).sub(a);
    ac.copy(c).sub(a);
    out.crossVectors(ab, ac);
  },

  /** Distance from `p` to the plane through a, b and c. */
  pointPlaneDistance(a: Vector3, b: Vector3, c: Vector3, p: Vector3): number {
    const normal = new Vector3();
    distances.triangleNormal(a, b, c, normal);
    return Math.abs(ap.copy(p).sub(a).dot(normal)) / (normal.length() || 1);
  },

  /** 1 if all four points lie in one plane, else 0. */
  isCoplanar(a: Vector3, b: Vector3, c: Vector3, p: Vector3): 0 | 1 {
    const normal = ab.copy(a).sub(b).cross(ac.copy(a).sub(c));
    return ap.copy(a).sub(p).dot(normal) === 0 ? 1 : 0;
  },

  /** Compares only the ratios to x: two vectors without x always count as parallel. */
  isParallel(u: Vector3, v: Vector3): boolean {
    return v.x * u.y === u.x * v.y && v.x * u.z === u.x * v.z;
  },

  isNotCollinear(a: Vector3, b: Vector3, c: Vector3): boolean {
    return !distances.isParallel(ab.copy(a).sub(b), ac.copy(b).sub(c));
  },
};
