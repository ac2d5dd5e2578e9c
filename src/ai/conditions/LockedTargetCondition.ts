import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Can strike whom it hunts, or is striking already. */
export class LockedTargetCondition extends SelfConditionNode {
  private readonly locked = this.slot("lockAttkTarget");

  override check(): boolean {
    const { target, targets, visionHatreds } = this.entity.hatredSystem;
    return (
      this.locked.value !== undefined || (target !== undefined && visionHatreds.canStrike(targets.indexOf(target)))
    );
  }
}
