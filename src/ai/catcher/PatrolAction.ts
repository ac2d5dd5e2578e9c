import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { random } from "../../engine/time/random.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

type PatrolPoint = PatrolRow["PathPoint"][number];

/** Next point after a point without a successor. */
const DEFAULT_NEXT_POINT = 1;
/** Distance at which the catcher is already at a point, in metres. */
const POINT_DISTANCE = 1;

const placeOf = ({ position }: PatrolPoint): Vector3 => new Vector3(...position);

/** Patrol of a catcher. It begins at a random point, and follows the order in the table. */
export class PatrolAction extends CatcherWalkAction {
  private readonly patrolPathCfg = this.slot("PatrolPathCfg");
  /** Index of the point to which it walks. */
  protected point = 0;

  override enter(): void {
    this.point = this.getSuitAnglePoint();
  }

  protected override goal(): Vector3 {
    return placeOf(this.points[this.point]);
  }

  protected override arrive(): BTStatus {
    this.addPatrolPoint();
    return BTStatus.Running;
  }

  protected get points(): readonly PatrolPoint[] {
    return this.patrolPathCfg.value!.PathPoint;
  }

  /** A random first point. The next one is taken if it is already there. */
  private getSuitAnglePoint(): number {
    const point = Math.floor(random.next() * this.points.length);
    return this.entity.transform.position.distanceTo(placeOf(this.points[point])) < POINT_DISTANCE
      ? this.after(point)
      : point;
  }

  /** Index of the next point. */
  protected after(point: number): number {
    return this.points[point].nextPoint[0] || DEFAULT_NEXT_POINT;
  }

  /** Continues to the next point, or stays at the end of the patrol. */
  private addPatrolPoint(): void {
    const next = this.after(this.point);
    if (next >= this.points.length) return;
    this.point = next;
    this.checkPath();
  }
}
