import { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";

/** Depth to which a path may enter the circle without a detour, in metres. */
const TOLERANCE = 0.05;
/** Angle between two corners of a detour, in radians. */
const ARC_STEP = Math.PI / 4;

/** A path without its part inside a circle. */
interface CutPath {
  before: readonly Vector3[];
  enter: Vector3;
  leave: Vector3;
  after: readonly Vector3[];
}

/** A circle on the floor that paths go round. */
export class DetourCircle {
  /** `radius`: in metres. */
  constructor(
    readonly middle: Vector3,
    readonly radius: number,
  ) {}

  /** Undefined for a path that stays outside. */
  cut(path: readonly Vector3[]): CutPath | undefined {
    const crossings = path.slice(1).map((to, i) => this.crossing(path[i], to));
    const first = crossings.findIndex(Boolean);
    if (first < 0) return undefined;
    const last = crossings.map(Boolean).lastIndexOf(true);
    return {
      before: path.slice(0, first + 1),
      enter: path[first].clone().lerp(path[first + 1], crossings[first]![0]),
      leave: path[last].clone().lerp(path[last + 1], crossings[last]![1]),
      after: path.slice(last + 1),
    };
  }

  /** Where a segment enters and leaves the circle, from 0 to 1; undefined when it stays outside. */
  private crossing(from: Vector3, to: Vector3): [enter: number, leave: number] | undefined {
    const { radius } = this;
    const { x, y, z } = this.middle;
    const dx = to.x - from.x;
    const dz = to.z - from.z;
    const px = from.x - x;
    const pz = from.z - z;
    const length = Math.hypot(dx, dz);
    if (length === 0) return isSameFloor(from.y, y) && Math.hypot(px, pz) < radius - TOLERANCE ? [0, 0] : undefined;
    const nearest = -(px * dx + pz * dz) / length;
    const height = from.y + (to.y - from.y) * Math.min(1, Math.max(0, nearest / length));
    if (!isSameFloor(height, y)) return undefined;
    const distance = Math.abs(px * dz - pz * dx) / length;
    if (distance > radius - TOLERANCE) return undefined;
    const halfChord = Math.sqrt(radius ** 2 - distance ** 2);
    const [enter, leave] = [(nearest - halfChord) / length, (nearest + halfChord) / length];
    return leave <= 0 || enter >= 1 ? undefined : [Math.max(0, enter), Math.min(1, leave)];
  }

  /** Corners on the circle from beside one point to beside another, the short way or the long one. */
  arc(from: Vector3, to: Vector3, isLong = false): Vector3[] {
    const { radius } = this;
    const { x, y, z } = this.middle;
    const start = Math.atan2(from.z - z, from.x - x);
    let turn = Math.atan2(to.z - z, to.x - x) - start;
    if (Math.abs(turn) > Math.PI !== isLong) turn -= (Math.sign(turn) || 1) * 2 * Math.PI;
    const steps = Math.max(1, Math.ceil(Math.abs(turn) / ARC_STEP));
    return Array.from({ length: steps + 1 }, (_, i) => {
      const angle = start + (turn * i) / steps;
      return new Vector3(x + Math.cos(angle) * radius, y, z + Math.sin(angle) * radius);
    });
  }
}
