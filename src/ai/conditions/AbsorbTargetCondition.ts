import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it knows a fallen hider, and there is no circle yet. @agreed */
export class AbsorbTargetCondition extends SelfConditionNode {
  private readonly fallen = this.slot("fallTarget");

  override check(): boolean {
    const state = this.fallen.value?.stateSystem;
    if (!state?.isFall || state.isAbsorb) return false;
    return this.match.absorb.getTransPos() === undefined;
  }
}
