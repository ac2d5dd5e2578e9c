import type { Node3D } from "../../engine/space/Node3D.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "./WalkAction.ts";

/** Share of the turn to the leader that is made in a tick. */
const TURN_RATE = 0.2;

/** Base class for following a character. It stops at a distance, and keeps looking at the leader. */
export abstract class FollowAction extends WalkAction {
  protected override readonly renewal = 20;
  /** Distance at which it stops, and distance below which it doesn't turn, in metres. */
  protected abstract readonly distance: { stop: number; turn: number };

  protected abstract leader(): GameEntity | undefined;

  override execute(): BTStatus {
    const { transform, stateSystem } = this.entity;
    const way = this.leader()?.transform.position.sub(transform.position);
    const distance = way?.length() ?? Infinity;
    if (distance >= this.distance.stop) return this.walk();
    if (way && distance > this.distance.turn) faceAlong(transform, way, TURN_RATE);
    stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.stand);
    return BTStatus.Running;
  }

  protected override goal(): Node3D | undefined {
    return this.leader()?.sp;
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }
}
