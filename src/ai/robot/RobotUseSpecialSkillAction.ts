import { RoleActionNode } from "../RoleActionNode.ts";

/** A called robot chooses its skill, regardless of the cooldown. */
export class RobotUseSpecialSkillAction extends RoleActionNode {
  private readonly skill = this.slot("SelSkill");

  override enter(): void {
    const { skillSystem, roleData } = this.entity;
    this.skill.value = skillSystem.getSelfSkillByKey(roleData.roleSkin.SpecialSkill[0]);
    this.entity.resetAni();
  }
}
