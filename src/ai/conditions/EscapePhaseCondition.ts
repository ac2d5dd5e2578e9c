import { SelfConditionNode } from "../SelfConditionNode.ts";

/** All machines are lit: it is time to escape. */
export class EscapePhaseCondition extends SelfConditionNode {
  override check(): boolean {
    return this.match.mapMgr.curMap.endAniSp.active;
  }
}
