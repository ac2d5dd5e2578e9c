import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Whether the last hit came from a skill. */
export class LastHitSkillCondition extends SelfConditionNode {
  constructor(private readonly skillId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.skillSystem.lastBeAttkSkill?.skillCfg?.id === this.skillId;
  }
}
