import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it has lost its prey, and hasn't searched for it yet. */
export class LostTrackCondition extends SelfConditionNode {
  override check(): boolean {
    return this.entity.hatredSystem.lostTrack !== undefined;
  }
}
