import { Vector3 } from "../../engine/space/Vector3.ts";
import { random } from "../../engine/time/random.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Where a point leads that names no other. */
const SECOND = 1;
/** Metres */
const HERE = 1;

/** Goes its rounds: to any of their points, and from there on as they lead. */
export class PatrolAction extends CatcherWalkAction {
  private readonly rounds = this.slot("PatrolPathCfg");
  private point = 0;

  override enter(): void {
    this.point = Math.floor(random.next() * this.points.length);
    // No way leads to where it stands.
    if (this.entity.transform.position.distanceTo(this.goal()) < HERE) this.point = this.next;
  }

  protected override goal(): Vector3 {
    return new Vector3(...this.points[this.point].position);
  }

  protected override arrive(): BTStatus {
    const { next } = this;
    if (next >= this.points.length) return BTStatus.Running;
    this.point = next;
    this.findWay();
    return BTStatus.Running;
  }

  private get next(): number {
    return this.points[this.point].nextPoint[0] || SECOND;
  }

  private get points() {
    return this.rounds.value!.PathPoint;
  }
}
