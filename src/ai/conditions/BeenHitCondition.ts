import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Reels from a hit. */
export class BeenHitCondition extends SelfConditionNode {
  override check(): boolean {
    const { beAttkSkills, lastBeAttkSkill } = this.entity.skillSystem;
    return beAttkSkills.length > 0 && lastBeAttkSkill !== undefined;
  }
}
