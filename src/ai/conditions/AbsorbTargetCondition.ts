import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Knows of a hider who lies on the floor, and has no circle yet. @agreed */
export class AbsorbTargetCondition extends SelfConditionNode {
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    const state = this.fallen.value?.stateSystem;
    if (!state || state.isDead || !state.isFall || state.isAbsorb) return false;
    return this.match.absorb.getTransPos() === undefined;
  }
}
