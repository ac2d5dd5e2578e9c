import { RoleActionNode } from "../RoleActionNode.ts";
import { setHidden } from "./setHidden.ts";

/** Stays in the hide point while it is hunted. */
export class ArriveHidePointAction extends RoleActionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");
  private readonly hidePoint = this.slot("ExTargetHidePoint");

  override enter(): void {
    this.hidePoint.value = this.target.value;
    setHidden(this.entity, true);
    // It must not flee from the same catcher again when it comes out.
    this.entity.memorySystem.beHatredOriginMonster = undefined;
  }

  /** Called in any case; if the hider stays, it hides again in the same tick. */
  override exit(): void {
    setHidden(this.entity, false);
    this.target.value = undefined;
    this.isThere.value = false;
  }
}
