import { RoleActionNode } from "../RoleActionNode.ts";

/** A called robot takes up its skill, whether it has cooled down or not. */
export class RobotUseSpecialSkillAction extends RoleActionNode {
  private readonly skill = this.slot("SelSkill");

  override enter(): void {
    const { skillSystem, roleData } = this.entity;
    this.skill.value = skillSystem.getSelfSkillByKey(roleData.roleSkin.SpecialSkill[0]);
    this.entity.resetAni();
  }
}
