import { SelfConditionNode } from "../SelfConditionNode.ts";

/** The last hit came from this skill. */
export class LastHitSkillCondition extends SelfConditionNode {
  constructor(private readonly skillId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.skillSystem.lastBeAttkSkill?.skillCfg?.id === this.skillId;
  }
}
