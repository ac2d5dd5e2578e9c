import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the gate is open. */
export class GateOpenCondition extends SelfConditionNode {
  override check(): boolean {
    const { doorOpen, doorOpenAniPlay } = this.match.mapMgr.curMap;
    return doorOpen && doorOpenAniPlay;
  }
}
