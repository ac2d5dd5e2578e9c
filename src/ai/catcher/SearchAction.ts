import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Angle to either side to which it looks, in degrees. */
const SEARCH_ANGLE = 75;
/** Distance to the place at which it stops, in metres. */
const STOP_DISTANCE = 2;

/** Walks to the place where it lost its prey, and looks around. */
export class SearchAction extends CatcherWalkAction {
  private start: number | undefined;
  private facing = 0;

  override enter(): void {
    this.start = undefined;
  }

  override execute(): BTStatus {
    if (this.start !== undefined) return this.look(this.start);
    const place = this.goal();
    return place && place.distanceTo(this.entity.transform.position) < STOP_DISTANCE ? this.arrive() : this.walk();
  }

  protected override goal(): Vector3 | undefined {
    return this.entity.hatredSystem.lostTrack;
  }

  protected override arrive(): BTStatus {
    this.start = matchTimer.now;
    this.facing = this.entity.transform.rotationEuler.y;
    return BTStatus.Running;
  }

  protected override lost(): BTStatus {
    return this.arrive();
  }

  private look(start: number): BTStatus {
    const { transform, stateSystem, hatredSystem } = this.entity;
    const share = (matchTimer.now - start) / ConfigMgr.instance.getGlobalCfg().catcherSearchTime.value;
    stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.monster.stand);
    transform.rotationEuler = { x: 0, y: this.facing + Math.sin(share * 2 * Math.PI) * SEARCH_ANGLE, z: 0 };
    if (share < 1) return BTStatus.Running;
    hatredSystem.lostTrack = undefined;
    return BTStatus.Success;
  }
}
