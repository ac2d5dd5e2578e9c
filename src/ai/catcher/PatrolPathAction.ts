import { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { PatrolAction } from "./PatrolAction.ts";

/** Number of nearest points among which the first one is chosen. */
const MAX_CANDIDATES = 10;
/** Patrol of the catcher in the guided match. It begins at a near point ahead, and ends at the last one. */
export class PatrolPathAction extends PatrolAction {
  override enter(): void {
    this.point = this.findStartPatrolPoint();
  }

  protected override after(point: number): number {
    return this.points[point].nextPoint[0] || Infinity;
  }

  /** Takes the half of the nearest points that is most ahead, and of these the half that is most on the same height. */
  private findStartPatrolPoint(): number {
    const { position: place, forward } = this.entity.transform;
    const candidates = this.points.map(({ position }, index) => {
      const point = new Vector3(...position);
      const dot = VectorMath.getFacingDot(forward, place, point);
      return { index, dis: place.distanceToSquared(point), dot, diff: Math.abs(point.y - place.y) };
    });
    const half = (list: typeof candidates) => list.slice(0, Math.max(1, Math.floor(list.length / 2)));
    const near = candidates.sort((a, b) => a.dis - b.dis).slice(0, MAX_CANDIDATES);
    const ahead = half(near.sort((a, b) => b.dot - a.dot));
    return half(ahead.sort((a, b) => a.diff - b.diff))[0].index;
  }
}
