import { assign } from "../../engine/base/assign.ts";
import { timer } from "../../engine/time/timer.ts";

interface Point {
  x: number;
  y: number;
  z: number;
}

/** Smaller differences count as equal. */
const TOLERANCE = 0.001;
/** Longest step of a character in a tick, in ms. */
const MAX_DELTA = 33.33;

/** Comparisons with tolerance, bits, angles and vectors. @agreed */
export const numbers = {
  /** Length of the last tick in ms, limited to 33.33. */
  getTimeDelta(): number {
    return Math.min(timer.delta, MAX_DELTA);
  },

  Clamp01(value: number): number {
    return Math.min(1, Math.max(0, value));
  },

  isZero(value: number): boolean {
    return Math.abs(value) <= TOLERANCE;
  },

  isEqual(a: number, b: number): boolean {
    return numbers.isZero(a - b);
  },

  isEqualVec3(a: Readonly<Point>, b: Readonly<Point>): boolean {
    return numbers.isEqual(a.x, b.x) && numbers.isEqual(a.y, b.y) && numbers.isEqual(a.z, b.z);
  },

  isZeroVec3(vector: Readonly<Point>): boolean {
    return numbers.isZero(vector.x) && numbers.isZero(vector.y) && numbers.isZero(vector.z);
  },

  /** 1 or 0; -1 for bit 31. */
  getBit(value: number, bit: number): number {
    return (value & (1 << bit)) >> bit;
  },

  setBit(value: number, bit: number): number {
    return value | (1 << bit);
  },

  degToRad(degrees: number): number {
    return (degrees * Math.PI) / 180;
  },

  radToDeg(radians: number): number {
    return (radians * 180) / Math.PI;
  },

  sin(degrees: number): number {
    return Math.sin(numbers.degToRad(degrees));
  },

  /** Exactly 0 for 90, 270, 450 … */
  cos(degrees: number): number {
    return degrees % 180 === 90 ? 0 : Math.cos(numbers.degToRad(degrees));
  },

  /** Angle of a direction in degrees, from -90 to 270. */
  angleOf(x: number, y: number): number {
    if (x === 0) return y > 0 ? 90 : 270;
    return numbers.radToDeg(Math.atan(y / x)) + (x < 0 ? 180 : 0);
  },

  /** Rotates a position about a centre on the ground plane. 180 keeps it. */
  RotatePos(position: Readonly<Point>, centre: Readonly<Point>, degrees: number, output: Point): void {
    const angle = numbers.degToRad(degrees - 180);
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [x, z] = [position.x - centre.x, position.z - centre.z];
    output.x = x * cos + z * sin + centre.x;
    output.y = 0;
    output.z = -x * sin + z * cos + centre.z;
  },

  /** Acceleration that covers a height from rest in a time. */
  getGravity(height: number, time: number): number {
    return (2 * height) / time ** 2;
  },

  /** Limits the length of a vector in place. */
  clampMagnitude(vector: Point, max: number): void {
    const length = Math.hypot(vector.x, vector.y, vector.z);
    if (length <= max) return;
    vector.x *= max / length;
    vector.y *= max / length;
    vector.z *= max / length;
  },

  /**
   * Critically damped spring towards a target. Writes the position to `output` and updates `velocity`. `maxSpeed`: -1
   * for no limit.
   */
  SmoothDamp(
    current: Readonly<Point>,
    target: Readonly<Point>,
    velocity: Point,
    smoothTime: number,
    maxSpeed = -1,
    deltaTime: number,
    output: Point,
  ): void {
    const time = Math.max(0.0001, smoothTime);
    const omega = 2 / time;
    const x = omega * deltaTime;
    const decay = 1 / (1 + x + 0.48 * x ** 2 + 0.235 * x ** 3);
    const distance = Math.hypot(current.x - target.x, current.y - target.y, current.z - target.z);
    const limit = maxSpeed === -1 ? Infinity : maxSpeed * time;
    const kept = distance > limit ? limit / distance : 1;

    const goal = { x: target.x, y: target.y, z: target.z };
    const from = { x: current.x, y: current.y, z: current.z };
    let overshoot = 0;
    for (const axis of ["x", "y", "z"] as const) {
      const change = (from[axis] - goal[axis]) * kept;
      const step = (velocity[axis] + omega * change) * deltaTime;
      velocity[axis] = (velocity[axis] - omega * step) * decay;
      output[axis] = from[axis] - change + (change + step) * decay;
      overshoot += (goal[axis] - from[axis]) * (output[axis] - goal[axis]);
    }
    if (overshoot <= 0) return;
    assign(output, goal);
    velocity.x = velocity.y = velocity.z = 0;
  },
};
