import { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatrolAction } from "./PatrolAction.ts";

/** How many of the nearest points are looked at. */
const NEAREST = 10;
/** The catcher of the guided match joins its way at a point ahead of it, and follows it to the end. */
export class PatrolPathAction extends PatrolAction {
  override enter(): void {
    this.point = this.findStartPatrolPoint();
  }

  protected override after(point: number): number {
    return this.points[point].nextPoint[0] || Infinity;
  }

  /** Of the nearest ones the half most ahead, and of those the half on the same height. */
  private findStartPatrolPoint(): number {
    const { position: place, forward } = this.entity.transform;
    const candidates = this.points.map(({ position }, index) => {
      const point = new Vector3(...position);
      const dot = VectorMath.getFacingDot(forward, place, point);
      return { index, dis: place.distanceToSquared(point), dot, diff: Math.abs(point.y - place.y) };
    });
    const half = (list: typeof candidates) => list.slice(0, Math.max(1, Math.floor(list.length / 2)));
    const near = candidates.sort((a, b) => a.dis - b.dis).slice(0, NEAREST);
    const ahead = half(near.sort((a, b) => b.dot - a.dot));
    return half(ahead.sort((a, b) => a.diff - b.diff))[0].index;
  }
}
