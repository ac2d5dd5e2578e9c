import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it has a buff. */
export class HasBuffCondition extends SelfConditionNode {
  constructor(private readonly buffId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.attrSystem.hasBuff(this.buffId);
  }
}
