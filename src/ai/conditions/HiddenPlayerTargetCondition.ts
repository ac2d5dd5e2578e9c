import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Hunts the player, who sits in a hide point, or is about to frighten the player there. */
export class HiddenPlayerTargetCondition extends SelfConditionNode {
  private readonly frightened = this.slot("ScareTarget");

  override check(): boolean {
    const target = this.entity.hatredSystem.target ?? this.frightened.value;
    if (!target?.isMainRole || target.stateSystem.isDead || !target.stateSystem.isHide) return false;
    return target.bttree?.database.getDataByName("TargetHidePoint") != null;
  }
}
