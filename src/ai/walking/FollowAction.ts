import type { Node3D } from "../../engine/space/Node3D.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "./WalkAction.ts";

const TURN = 0.2;

/** Follows somebody, stops some way short, and keeps looking there. */
export abstract class FollowAction extends WalkAction {
  protected override readonly renewal = 20;
  /** Metres at which it stops, and below which it doesn't turn either. */
  protected abstract readonly distance: { stop: number; turn: number };

  protected abstract leader(): GameEntity | undefined;

  override execute(): BTStatus {
    const { transform, stateSystem } = this.entity;
    const way = this.leader()?.transform.position.sub(transform.position);
    const distance = way?.length() ?? Infinity;
    if (distance >= this.distance.stop) return this.walk();
    if (way && distance > this.distance.turn) faceAlong(transform, way, TURN);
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
