import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Crouches invisibly while its own skill hides it. */
export class ConcealPoseAction extends RoleActionNode {
  override execute(): BTStatus {
    const { entity } = this;
    entity.stateSystem.isMove = entity.stateSystem.isBeHit = false;
    entity.playAni(AnimationTable.role.squat);
    entity.setStealthLook(true);
    return BTStatus.Running;
  }

  /** An interruption before the skill works makes the hider visible again. */
  override exit(): void {
    if (!this.entity.stateSystem.isTransparent) this.entity.setStealthLook(false);
  }
}
