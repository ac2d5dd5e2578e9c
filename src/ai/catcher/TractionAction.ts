import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Speed of the towing animation, as a share of the catcher's speed. */
const ANIMATION_SPEED = 0.7;
/** Distance to the circle's centre at which it stops, in metres. Other hiders may lie there. */
const STOP_DISTANCE = 1.1;

/** Tows a hider to the circle. The speed depends on whether the hider crawls along. */
export class TractionAction extends WalkAction {
  private readonly towed = this.slot("tracTarget");

  override execute(): BTStatus {
    const { transform, stateSystem } = this.entity;
    if ((this.goal()?.distanceTo(transform.position) ?? Infinity) > STOP_DISTANCE) return super.execute();
    stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.monster.stand);
    return BTStatus.Running;
  }

  protected override goal(): Vector3 | undefined {
    return this.match.absorb.getTransPos();
  }

  protected override style(): WalkStyle {
    const towed = this.towed.value;
    const own = towed?.stateSystem.isMove ? towed.getSpeed() : 0;
    const speed = Math.min(0, -(towed?.stateSystem.pullSpeed ?? 0) - own);
    const aniSpeed = this.entity.getBossActAnimatorSpeed(this.entity.getSpeed() * ANIMATION_SPEED);
    return { speed, clip: AnimationTable.monster.walk_qianyin, aniSpeed };
  }
}
