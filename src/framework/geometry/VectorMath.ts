import { numbers } from "../../core/common/numbers.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";

const away = new Vector3();
const apex = new Vector3();

/** Horizontal direction from the target to the position. */
function fromTarget(position: Vector3, target: Vector3): Vector3 {
  return away.set(position.x - target.x, 0, position.z - target.z).normalize();
}

/**
 * Ranges and angles between characters. `facing`: the `forward` of a model, which looks against it; a target straight
 * ahead has the angle 0. Heights count for ranges, not for angles.
 */
export const VectorMath = {
  /** @agreed */
  DegToRad: numbers.degToRad,
  RadToDeg: numbers.radToDeg,

  inRange(a: Vector3, b: Vector3, range: number): boolean {
    return a.distanceToSquared(b) <= range * range;
  },

  /** Cosine of the angle to the target. `facing` must have the length 1. */
  getFacingDot(facing: Vector3, position: Vector3, target: Vector3): number {
    return Math.min(1, facing.dot(fromTarget(position, target)));
  },

  /** Angle to the target in degrees. Normalises `facing`. */
  getFacingAngle(facing: Vector3, position: Vector3, target: Vector3): number {
    const cosine = VectorMath.getFacingDot(facing.normalize(), position, target);
    return VectorMath.RadToDeg(Math.acos(Math.max(-1, cosine)));
  },

  isInFront(facing: Vector3, position: Vector3, target: Vector3): boolean {
    return VectorMath.getFacingDot(facing, position, target) > 0;
  },

  /** Whether the target is in range and in front. @agreed */
  scRangeDectect(facing: Vector3, position: Vector3, target: Vector3, range: number): boolean {
    return VectorMath.inRange(position, target, range) && VectorMath.isInFront(facing, position, target);
  },

  /**
   * Whether the target is in a sector. `angle`: half of the sector's, in degrees. `backOffset`: moves its apex against
   * `facing`, in metres if `facing` has the length 1.
   */
  sectorRangeDectect(
    facing: Vector3,
    position: Vector3,
    target: Vector3,
    range: number,
    angle: number,
    backOffset = 0,
  ): boolean {
    apex.copy(position).addScaledVector(facing, -backOffset);
    return VectorMath.inRange(apex, target, range) && VectorMath.getFacingAngle(facing, apex, target) <= angle;
  },
};
