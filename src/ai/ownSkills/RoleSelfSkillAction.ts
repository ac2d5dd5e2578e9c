import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { readySkill } from "./readySkill.ts";

/** Chooses its own skill, which is used from the next tick on. */
export class RoleSelfSkillAction extends RoleActionNode {
  private readonly skill = this.slot("roleSelfSkill");

  override execute(): BTStatus {
    const skill = readySkill(this.entity);
    if (skill) this.skill.value = skill;
    return BTStatus.Running;
  }
}
