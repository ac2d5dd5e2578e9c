import type { Vector3 } from "../src/engine/space/Vector3.ts";
import { timer } from "../src/engine/time/timer.ts";
import { AnimationTable } from "../src/framework/entity/AnimationTable.ts";
import type { GameEntity } from "../src/framework/entity/GameEntity.ts";
import { faceAlong } from "../src/framework/geometry/faceAlong.ts";
import { NavMgr } from "../src/framework/navigation/NavMgr.ts";
import type { PathFollower } from "../src/framework/navigation/PathFollower.ts";
import { CollisionGroups } from "../src/framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../src/framework/rays/RayCastQueue.ts";
import { BTNode } from "../src/framework/tree/BTNode.ts";
import { BTStatus } from "../src/framework/tree/BTStatus.ts";

/** ms of one step, as speeds are given. */
const STEP = 16.66;
/** Metres above the feet from which the floor is looked for, and how far down. */
const PROBE = { above: 2, length: 4.5 };
/** Share of a turn that is made in one tick. */
const TURN = 0.18;

/** Walks to one place after the other. */
export class Wanderer extends BTNode {
  path: PathFollower | undefined;
  /** Places reached so far. */
  arrivals = 0;
  private asked = false;

  constructor(
    readonly entity: GameEntity,
    private readonly nextGoal: () => Vector3,
  ) {
    super();
  }

  get place(): Vector3 {
    return this.entity.sp!.transform.position;
  }

  override tick(): BTStatus {
    if (!this.path && !this.asked) void this.ask();
    if (this.path) this.walk(this.path);
    return BTStatus.Running;
  }

  override clear(): void {
    this.asked = false;
    this.path?.recover();
    this.path = undefined;
  }

  private async ask(): Promise<void> {
    this.asked = true;
    const path = await NavMgr.instance.findDynamicStartPathASync(this.entity.sp!, this.nextGoal());
    // Somebody may have cleared the tree while the answer was on its way.
    if (!this.asked) return path.recover();
    this.path = path;
  }

  private walk(path: PathFollower): void {
    const goal = path.curPathTargetPoint;
    if (!goal) {
      this.arrivals++;
      return this.clear();
    }
    const { transform } = this.entity.sp!;
    const speed = this.entity.getSpeed();
    const step = (-speed * timer.delta) / STEP;
    const way = goal.clone().sub(transform.position).setY(0);
    if (way.length() < step) return path.changeToNext();
    const place = transform.position.add(way.setLength(step));
    transform.position = place.setY(this.floorUnder(place));
    faceAlong(transform, way, TURN);
    this.entity.playAni(AnimationTable.role.run, true, 0, false, false, this.entity.getRoleActAnimatorSpeed(speed));
  }

  private floorUnder({ x, y, z }: Vector3): number {
    const { ray } = RayCastQueue.instance;
    ray.origin.set(x, y + PROBE.above, z);
    ray.direction.set(0, -1, 0);
    const hit = RayCastQueue.instance.rayCastSync(CollisionGroups.NavMesh, CollisionGroups.NavMesh, PROBE.length);
    return hit.succeeded ? hit.point.y : y;
  }
}
