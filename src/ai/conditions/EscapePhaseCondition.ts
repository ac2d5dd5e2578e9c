import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether all machines are lit, and hiders can escape. */
export class EscapePhaseCondition extends SelfConditionNode {
  override check(): boolean {
    return this.match.mapMgr.curMap.endAniSp.active;
  }
}
