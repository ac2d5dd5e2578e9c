import { SelfConditionNode } from "../SelfConditionNode.ts";

/** A buff works on it. */
export class HasBuffCondition extends SelfConditionNode {
  constructor(private readonly buffId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.attrSystem.hasBuff(this.buffId);
  }
}
