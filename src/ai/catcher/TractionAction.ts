import type { Vector3 } from "../../engine/space/Vector3.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Share of its own speed at which its feet move. */
const EFFORT = 0.7;
/** Metres from the middle of the circle at which it stops: others may lie there. */
const BESIDE = 1.1;

/** Tows a hider to the circle. Who crawls along of its own makes it easier, who stays behind sets the pace. */
export class TractionAction extends WalkAction {
  private readonly towed = this.slot("tracTarget");

  override execute(): BTStatus {
    const { transform, stateSystem } = this.entity;
    if ((this.goal()?.distanceTo(transform.position) ?? Infinity) > BESIDE) return super.execute();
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
    const aniSpeed = this.entity.getBossActAnimatorSpeed(this.entity.getSpeed() * EFFORT);
    return { speed, clip: AnimationTable.monster.walk_qianyin, aniSpeed };
  }
}
