import { propAhead } from "../props/propAhead.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it sees a prop that it can pick up, or is picking one up. */
export class PropInSightCondition extends SelfConditionNode {
  private readonly isPicking = this.slot("IsPickAni");

  override check(): boolean {
    if (this.isPicking.value) return true;
    const { propSystem, stateSystem } = this.entity;
    return !stateSystem.isDrink && propSystem.hasEmpityPos() && propAhead(this.entity) !== undefined;
  }
}
