import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Lets the player's character stand or crouch. */
export class InputStanceAction extends RoleActionNode {
  private readonly input = this.slot("KeyBoradInput");

  override execute(): BTStatus {
    const { entity } = this;
    const isSneak = this.input.value?.click_SneakBtn ?? false;
    entity.stateSystem.isSneak = isSneak;
    entity.playAni(isSneak ? AnimationTable.role.squat : AnimationTable.role.stand);
    return BTStatus.Running;
  }
}
