import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Distance at which it stops before its prey, in metres. */
const STOP_DISTANCE = 1.4;
/** Share of the turn to the prey that is made in a tick. */
const TURN_RATE = 0.2;

/** Follows its prey, and waits in front of it until a skill is ready. */
export class MonsterMoveAction extends CatcherWalkAction {
  protected override readonly renewal = 20;

  override execute(): BTStatus {
    const { transform, stateSystem, hatredSystem } = this.entity;
    const way = hatredSystem.target?.transform.position.sub(transform.position);
    if (!way || way.length() > STOP_DISTANCE) return this.walk();
    faceAlong(transform, way, TURN_RATE);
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
