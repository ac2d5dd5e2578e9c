import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Crouches, unseen, for as long as the concealing skill lasts. */
export class ConcealPoseAction extends RoleActionNode {
  override execute(): BTStatus {
    const { entity } = this;
    entity.stateSystem.isMove = entity.stateSystem.isBeHit = false;
    entity.playAni(AnimationTable.role.squat);
    entity.setStealthLook(true);
    return BTStatus.Running;
  }

  /** Who is disturbed before the skill works is seen again. */
  override exit(): void {
    if (!this.entity.stateSystem.isTransparent) this.entity.setStealthLook(false);
  }
}
