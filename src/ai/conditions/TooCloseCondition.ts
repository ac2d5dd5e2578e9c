import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/**
 * Base class of conditions for a step back: whether the target is too close for a skill. Towed catchers can't step
 * back.
 */
export abstract class TooCloseCondition extends SelfConditionNode {
  protected abstract target(): GameEntity | undefined;
  protected abstract skill(): BuffRecord | undefined;
  /** Distance below which the target is too close, and distance at which the step ends, in metres. */
  protected abstract bounds(reach: number): [near: number, far: number];

  override check(): boolean {
    const [target, skill] = [this.target(), this.skill()];
    if (!target || !skill || this.entity.stateSystem.beTraction) return false;
    const [near, far] = this.bounds(skill.skillCfg!.predictionHitDistance);
    const distance = target.transform.position.distanceTo(this.entity.transform.position);
    return this.entity.skillSystem.stepBack.update(distance < near, distance > far);
  }
}
