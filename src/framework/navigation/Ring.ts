import { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";

/** Who passes nearly as far away needn't turn: metres. */
const GRAZE = 0.05;
const STEP = Math.PI / 4;

/** A way without its part inside a circle: the corners before and after, and where it goes in and comes out. */
interface CutWay {
  before: readonly Vector3[];
  enter: Vector3;
  leave: Vector3;
  after: readonly Vector3[];
}

/** The circle on which ways lead round something on the floor. */
export class Ring {
  /** In metres. */
  constructor(
    readonly middle: Vector3,
    readonly radius: number,
  ) {}

  /** Undefined for a way that stays outside. */
  cut(way: readonly Vector3[]): CutWay | undefined {
    const crossings = way.slice(1).map((to, i) => this.crossing(way[i], to));
    const first = crossings.findIndex(Boolean);
    if (first < 0) return undefined;
    const last = crossings.map(Boolean).lastIndexOf(true);
    return {
      before: way.slice(0, first + 1),
      enter: way[first].clone().lerp(way[first + 1], crossings[first]![0]),
      leave: way[last].clone().lerp(way[last + 1], crossings[last]![1]),
      after: way.slice(last + 1),
    };
  }

  /** Where a stretch enters and leaves the circle, as shares of it; undefined when it stays outside. */
  private crossing(from: Vector3, to: Vector3): [number, number] | undefined {
    const { radius, middle: { x, y, z } } = this;
    const dx = to.x - from.x;
    const dz = to.z - from.z;
    const px = from.x - x;
    const pz = from.z - z;
    const length = Math.hypot(dx, dz);
    if (length === 0) return isSameFloor(from.y, y) && Math.hypot(px, pz) < radius - GRAZE ? [0, 0] : undefined;
    const nearest = -(px * dx + pz * dz) / length;
    const height = from.y + (to.y - from.y) * Math.min(1, Math.max(0, nearest / length));
    if (!isSameFloor(height, y)) return undefined;
    const aside = Math.abs(px * dz - pz * dx) / length;
    if (aside > radius - GRAZE) return undefined;
    const half = Math.sqrt(radius ** 2 - aside ** 2);
    const [enter, leave] = [(nearest - half) / length, (nearest + half) / length];
    return leave <= 0 || enter >= 1 ? undefined : [Math.max(0, enter), Math.min(1, leave)];
  }

  /** Corners on the circle, the short way from beside one point to beside another, or the long one. */
  arc(from: Vector3, to: Vector3, isLong = false): Vector3[] {
    const { radius, middle: { x, y, z } } = this;
    const start = Math.atan2(from.z - z, from.x - x);
    let turn = Math.atan2(to.z - z, to.x - x) - start;
    if (Math.abs(turn) > Math.PI !== isLong) turn -= (Math.sign(turn) || 1) * 2 * Math.PI;
    const steps = Math.max(1, Math.ceil(Math.abs(turn) / STEP));
    return Array.from({ length: steps + 1 }, (_, i) => {
      const angle = start + (turn * i) / steps;
      return new Vector3(x + Math.cos(angle) * radius, y, z + Math.sin(angle) * radius);
    });
  }
}
