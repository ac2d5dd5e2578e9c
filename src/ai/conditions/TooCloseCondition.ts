import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Stands too close to somebody to strike, and can back off: nobody holds it. */
export abstract class TooCloseCondition extends SelfConditionNode {
  protected abstract target(): GameEntity | undefined;
  protected abstract skill(): BuffRecord | undefined;
  /** Metres below which it is too close, and above which it no longer is. */
  protected abstract bounds(reach: number): [near: number, far: number];

  override check(): boolean {
    const [target, skill] = [this.target(), this.skill()];
    if (!target || !skill || this.entity.stateSystem.beTraction) return false;
    const [near, far] = this.bounds(skill.skillCfg!.predictionHitDistance);
    const distance = target.transform.position.distanceTo(this.entity.transform.position);
    return this.entity.skillSystem.stepBack.update(distance < near, distance > far);
  }
}
