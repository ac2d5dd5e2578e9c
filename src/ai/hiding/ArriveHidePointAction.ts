import { RoleActionNode } from "../RoleActionNode.ts";
import { setHidden } from "./setHidden.ts";

/** Sits in its hide point for as long as somebody hunts it. */
export class ArriveHidePointAction extends RoleActionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override enter(): void {
    this.hidePoint.value = this.target.value;
    setHidden(this.entity, true);
    // Else it would run from the same catcher again as soon as it comes out.
    this.entity.memorySystem.beHatredOriginMonster = undefined;
  }

  /** Who stays on hides again in the same tick. */
  override exit(): void {
    setHidden(this.entity, false);
    this.target.value = undefined;
    this.isThere.value = false;
  }
}
