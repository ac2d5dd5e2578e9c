import { numbers } from "../../core/common/numbers.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

const away = new Vector3();
const apex = new Vector3();

/** The level direction from the target to the position: models look against their `forward`. */
function fromTarget(position: Vector3, target: Vector3): Vector3 {
  return away.set(position.x - target.x, 0, position.z - target.z).normalize();
}

/**
 * What a character sees of a target. `facing` is the `forward` of its model, so that a target before its eyes has
 * the angle 0. Heights count for ranges, not for angles.
 */
export const VectorMath = {
  /** @agreed */
  DegToRad: numbers.degToRad,
  RadToDeg: numbers.radToDeg,

  inRange(a: Vector3, b: Vector3, range: number): boolean {
    return a.distanceToSquared(b) <= range * range;
  },

  /** Cosine of the angle, when `facing` has the length 1. */
  getFacingDot(facing: Vector3, position: Vector3, target: Vector3): number {
    return Math.min(1, facing.dot(fromTarget(position, target)));
  },

  /** Degrees. Gives `facing` the length 1. */
  getFacingAngle(facing: Vector3, position: Vector3, target: Vector3): number {
    const cosine = VectorMath.getFacingDot(facing.normalize(), position, target);
    return VectorMath.RadToDeg(Math.acos(Math.max(-1, cosine)));
  },

  isInFront(facing: Vector3, position: Vector3, target: Vector3): boolean {
    return VectorMath.getFacingDot(facing, position, target) > 0;
  },

  /** In range and in front. @agreed */
  scRangeDectect(facing: Vector3, position: Vector3, target: Vector3, range: number): boolean {
    return VectorMath.inRange(position, target, range) && VectorMath.isInFront(facing, position, target);
  },

  /** `angle` is half of the sector's, in degrees; `backOffset` moves its tip, in lengths of `facing`. */
  sectorRangeDectect(facing: Vector3, position: Vector3, target: Vector3, range: number, angle: number, backOffset = 0): boolean {
    apex.copy(position).addScaledVector(facing, -backOffset);
    return VectorMath.inRange(apex, target, range) && VectorMath.getFacingAngle(facing, apex, target) <= angle;
  },
};
