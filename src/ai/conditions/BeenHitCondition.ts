import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether it reels from a hit. */
export class BeenHitCondition extends SelfConditionNode {
  override check(): boolean {
    const { beAttkSkills, lastBeAttkSkill } = this.entity.skillSystem;
    return beAttkSkills.length > 0 && lastBeAttkSkill !== undefined;
  }
}
