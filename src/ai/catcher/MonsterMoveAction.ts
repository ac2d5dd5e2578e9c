import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Metres: near enough to strike, also for the guided match's catcher, and not yet in its prey. */
const ARM = 1.4;
const TURN = 0.2;

/** Comes closer to whom it hunts, and waits before that one until it can strike. */
export class MonsterMoveAction extends CatcherWalkAction {
  protected override readonly renewal = 20;

  override execute(): BTStatus {
    const { transform, stateSystem, hatredSystem } = this.entity;
    const way = hatredSystem.target?.transform.position.sub(transform.position);
    if (!way || way.length() > ARM) return this.walk();
    faceAlong(transform, way, TURN);
    stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.stand);
    return BTStatus.Running;
  }

  protected override goal(): Vector3 | Node3D | undefined {
    return this.entity.hatredSystem.target?.transform.position;
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }
}
