import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Chooses a hide point, and marks it for the other hiders. Without a choice it tries again in the next tick. */
export class ReleaseHidePointAction extends RoleActionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");

  override execute(): BTStatus {
    const { memorySystem, _index } = this.entity;
    const states = this.match.gameMgr.hidePointMStates;
    const last = this.target.value;
    if (last) {
      states[last._index].removeAimedBy(_index);
      memorySystem.selfHidePointMState[last._index].removeAimedBy(_index);
    }
    const next = memorySystem.chooseHidePoint();
    if (next) states[next._index].addAimedBy(_index);
    this.target.value = next;
    // It isn't at the new hide point yet.
    this.isThere.value = false;
    return BTStatus.Running;
  }
}
