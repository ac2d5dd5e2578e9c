import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether its prey is the hidden player, or it has begun to scare the player. */
export class HiddenPlayerTargetCondition extends SelfConditionNode {
  private readonly scared = this.slot("ScareTarget");

  override check(): boolean {
    const target = this.entity.hatredSystem.target ?? this.scared.value;
    if (!target?.isMainRole || !target.stateSystem.isHide) return false;
    return target.bttree?.database.getDataByName("TargetHidePoint") != null;
  }
}
