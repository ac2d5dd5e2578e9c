import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether its prey is within reach of a blow, or the blow has begun. */
export class LockedTargetCondition extends SelfConditionNode {
  private readonly locked = this.slot("lockAttkTarget");

  override check(): boolean {
    const { target, targets, visionHatreds } = this.entity.hatredSystem;
    return (
      this.locked.value !== undefined || (target !== undefined && visionHatreds.canStrike(targets.indexOf(target)))
    );
  }
}
