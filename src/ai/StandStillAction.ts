import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import { RoleActionNode } from "./RoleActionNode.ts";

/** Stands still. */
export class StandStillAction extends RoleActionNode {
  override enter(): void {
    this.entity.restartAni(AnimationTable.role.stand);
  }
}
