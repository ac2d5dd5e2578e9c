import { soughtInHiding } from "../../systems/soughtInHiding.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Hunts the player, who sits in a hide point or is being driven out of it, or is about to frighten the player there. */
export class HiddenPlayerTargetCondition extends SelfConditionNode {
  private readonly frightened = this.slot("ScareTarget");

  override check(): boolean {
    const target = soughtInHiding(this.entity, this.frightened.value);
    if (!target?.isMainRole || target.stateSystem.isDead || !target.stateSystem.isHide) return false;
    const slots = target.bttree?.database;
    return (slots?.getDataByName("TargetHidePoint") ?? slots?.getDataByName("ExTargetHidePoint")) != null;
  }
}
