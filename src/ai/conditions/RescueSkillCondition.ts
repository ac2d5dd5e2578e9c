import { readySkill } from "../ownSkills/readySkill.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Their skills help who lies on the floor, or keep the catcher away. */
const HELPFUL = new Set(["乐瑶", "阿武", "汉娜", "墨菲斯", "珍妮", "苏禾", "玛蒂"]);

/** Has a skill of its own to use before it helps a team-mate up. */
export class RescueSkillCondition extends SelfConditionNode {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return HELPFUL.has(attrSystem.attrCfg.name) && readySkill(this.entity) !== undefined && skillSystem.checkSkillTarget();
  }
}
