import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { random } from "../../engine/time/random.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

type PatrolPoint = PatrolRow["PathPoint"][number];

/** Where a point leads that names no other. */
const SECOND = 1;
/** Metres */
const HERE = 1;

const placeOf = ({ position }: PatrolPoint): Vector3 => new Vector3(...position);

/** Goes its rounds: to any of their points, and from there on as they lead. */
export class PatrolAction extends CatcherWalkAction {
  private readonly patrolPathCfg = this.slot("PatrolPathCfg");
  /** The one that it walks to. */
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

  /** Where it begins: not where it stands, since no way leads there. */
  private getSuitAnglePoint(): number {
    const point = Math.floor(random.next() * this.points.length);
    return this.entity.transform.position.distanceTo(placeOf(this.points[point])) < HERE ? this.after(point) : point;
  }

  /** The point to which another one leads. */
  protected after(point: number): number {
    return this.points[point].nextPoint[0] || SECOND;
  }

  /** Goes on to the next point; without one it stays. */
  private addPatrolPoint(): void {
    const next = this.after(this.point);
    if (next >= this.points.length) return;
    this.point = next;
    this.checkPath();
  }
}
