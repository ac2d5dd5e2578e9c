import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** How many of the nearest points are looked at. */
const NEAREST = 10;

/** The catcher of the guided match joins its way at a point ahead of it, and follows it to the end. */
export class PatrolPathAction extends CatcherWalkAction {
  private readonly way = this.slot("PatrolPathCfg");
  private point = 0;

  override enter(): void {
    this.point = this.findStartPatrolPoint(this.points);
  }

  protected override goal(): Vector3 {
    return new Vector3(...this.points[this.point].position);
  }

  protected override arrive(): BTStatus {
    const next = this.points[this.point].nextPoint[0] ?? 0;
    if (next === 0 || next >= this.points.length) return BTStatus.Running;
    this.point = next;
    this.findWay();
    return BTStatus.Running;
  }

  private get points() {
    return this.way.value!.PathPoint;
  }

  /** Of the nearest ones the half most ahead, and of those the half on the same height. */
  private findStartPatrolPoint(points: PatrolRow["PathPoint"]): number {
    const { position: place, forward } = this.entity.transform;
    const candidates = points.map(({ position }, index) => {
      const point = new Vector3(...position);
      const dot = VectorMath.getFacingDot(forward, place, point);
      return { index, dis: place.distanceToSquared(point), dot, diff: Math.abs(point.y - place.y) };
    });
    const half = (list: typeof candidates) => list.slice(0, Math.max(1, Math.floor(list.length / 2)));
    const near = candidates.toSorted((a, b) => a.dis - b.dis).slice(0, NEAREST);
    const ahead = half(near.toSorted((a, b) => b.dot - a.dot));
    return half(ahead.toSorted((a, b) => a.diff - b.diff))[0].index;
  }
}
