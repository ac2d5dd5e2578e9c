import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Has lost whom it hunted, and hasn't looked there yet. */
export class LostTrackCondition extends SelfConditionNode {
  override check(): boolean {
    return this.entity.hatredSystem.lostTrack !== undefined;
  }
}
